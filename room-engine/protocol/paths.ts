const room = (code: string) => `rooms/${code}`
const inRoom = (path: string) => (code: string) => `${room(code)}/${path}`
const inDrawing = (path: string) => (code: string, round: number) =>
  `${room(code)}/drawing/${round}/${path}`

/** Where every node lies in the database. */
export const paths = {
  room,
  meta: inRoom('meta'),
  metaSettings: inRoom('meta/settings'),
  hostDisconnectedAt: inRoom('meta/hostDisconnectedAt'),
  players: inRoom('players'),
  player: (code: string, uid: string) => `${room(code)}/players/${uid}`,
  phase: inRoom('phase'),
  rounds: inRoom('rounds'),
  revealAck: (code: string, round: number, uid: string) =>
    `${room(code)}/rounds/${round}/revealAcks/${uid}`,
  votes: inRoom('votes'),
  privateRoles: inRoom('private'),
  myPrivateRoles: (code: string, uid: string) => `${room(code)}/private/${uid}`,
  drawingTurn: inDrawing('turn'),
  drawingOrder: inDrawing('order'),
  drawingStrokes: inDrawing('strokes'),
  drawingLive: inDrawing('live'),
  drawingLivePath: (code: string, round: number, index: number) =>
    `${room(code)}/drawing/${round}/live/paths/${index}`,
  drawingLiveCurrent: inDrawing('live/current'),
} as const

/** The same places as seen from the room's node: the keys of updates that change several at once. */
export const roomKeys = {
  playerCharacterImage: (uid: string) => `players/${uid}/characterImageName`,
  playerCharacterColor: (uid: string) => `players/${uid}/characterColor`,
  startingPlayerUid: (round: number) => `rounds/${round}/startingPlayerUid`,
  participantUids: (round: number) => `rounds/${round}/participantUids`,
  votedUid: (round: number, uid: string) => `rounds/${round}/votedUids/${uid}`,
  roundResults: (round: number) => `rounds/${round}/results`,
  vote: (round: number, uid: string) => `votes/${round}/${uid}`,
  privateRole: (uid: string, round: number) => `private/${uid}/rounds/${round}`,
  drawingRound: (round: number) => `drawing/${round}`,
  drawingTurn: (round: number) => `drawing/${round}/turn`,
  drawingLive: (round: number) => `drawing/${round}/live`,
  turnStrokes: (round: number, turnIndex: number) => `drawing/${round}/strokes/${turnIndex}`,
} as const
