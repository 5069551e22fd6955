import * as role from './roleMotion'
import * as vote from './voteMotion'

type Style = {
  readonly opacity?: number
  readonly transform?: readonly Readonly<Record<string, unknown>>[]
}

const { LEFT_CARD: left, RIGHT_CARD: right } = role

/** A picture at a moment: opacity and movement of its parts, rounded to what the eye can tell. */
function picture(parts: Readonly<Record<string, Style>>) {
  const rounded = (value: unknown) =>
    typeof value === 'number' ? Math.round(value * 100) / 100 + 0 : value
  return Object.fromEntries(
    Object.entries(parts).map(([name, { opacity, transform = [] }]) => [
      name,
      [opacity, ...transform.flatMap(Object.values)].filter((v) => v !== undefined).map(rounded),
    ]),
  )
}

const roleAt = (ms: number) => {
  const p = ms / role.ROLE_LOOP_MS
  return picture({
    leftFace: role.faceAt(p, left),
    rightFace: role.faceAt(p, right),
    leftGlow: role.faceGlowAt(p, left),
    leftCursor: role.cursorAt(p, left),
    rightCursor: role.cursorAt(p, right),
    leftRipple: role.rippleAt(p, left.ripples[0]),
  })
}

const voteAt = (ms: number) => {
  const p = ms / vote.VOTE_LOOP_MS
  return picture({
    cursor: vote.cursorAt(p),
    suspect: vote.suspectAt(p),
    others: vote.sideCardAt(p),
    name: vote.nameBubbleAt(p),
    outline: vote.selectionAt(p),
    check: vote.checkAt(p),
    glow: vote.suspectGlowAt(p),
    badge: vote.roleBadgeAt(p),
    win: vote.winTextAt(p),
  })
}

test('two cards are lifted one after the other', () => {
  const rest = {
    leftFace: [0],
    rightFace: [0],
    leftGlow: [0],
    leftCursor: [0, 0],
    rightCursor: [0, 0],
    leftRipple: [1, 0],
  }
  expect(roleAt(0)).toEqual(rest)
  expect(roleAt(700)).toMatchObject({ leftFace: [-63], leftGlow: [1], leftCursor: [1, -63] })
  expect(roleAt(2100)).toEqual({ ...rest, leftCursor: [0, -63], leftRipple: [0, 2.9] })
  expect(roleAt(3000)).toMatchObject({ leftFace: [0], rightFace: [-63], rightCursor: [1, -63] })
  expect(roleAt(4300)).toMatchObject({ leftFace: [0], rightFace: [0], rightCursor: [0, -63] })
})

test('a vote unmasks the imposter', () => {
  const start = {
    cursor: [0, 0, 1],
    suspect: [0, 1],
    others: [1],
    name: [1],
    outline: [0],
    check: [0],
    glow: [0],
    badge: [0, 0.96],
    win: [0, 0.97],
  }
  expect(voteAt(0)).toEqual(start)
  expect(voteAt(650)).toMatchObject({ cursor: [1, -28, 0.96], outline: [0], others: [1] })
  expect(voteAt(1320)).toMatchObject({ outline: [1], check: [1], others: [0], badge: [0, 0.96] })
  expect(voteAt(1820)).toMatchObject({ outline: [1], check: [0], glow: [1], badge: [1, 1.15] })
  const end = { suspect: [-68, 1], badge: [1, 1], win: [1, 1], name: [0] }
  expect(voteAt(2600)).toMatchObject(end)
  expect(voteAt(5200)).toMatchObject(end)
})

test.each(vote.STARS)('the star at $left, $top pops up and turns until the loop ends', (star) => {
  const before = vote.starAt(star.appearAt, star)
  expect(before.opacity).toBe(0)
  const popped = vote.starAt(star.appearAt + 0.0289, star)
  expect(popped).toMatchObject({ opacity: 1, transform: [{}, { scale: 1.3 }] })
  expect(vote.starAt(1, star).transform).toEqual([
    { rotate: `${star.baseRotation + star.rotationDelta}deg` },
    { scale: 1 },
  ])
})
