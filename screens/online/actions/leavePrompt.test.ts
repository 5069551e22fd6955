import type { PhaseName } from '@/core/onlineRoom'
import { players, round } from '@/room-engine/testing/sampleRoom'
import { leavePromptTexts } from './leavePrompt'

const guest = { isHost: false, myUid: 'b', players: players('abc'), round: round('abc') }
const four = { ...guest, players: players('abcd'), round: round('abcd') }

test.each<[string, PhaseName, typeof guest, string]>([
  ['the host', 'voting', { ...guest, isHost: true }, 'host_leave_message'],
  ['one of three players', 'voting', guest, 'leave_breaks_room_message'],
  ['one of four players', 'voting', four, 'leave_midgame_message'],
  [
    'one of three who are left of four',
    'discussion',
    { ...four, players: players('abcd', { d: { left: true } }) },
    'leave_breaks_room_message',
  ],
  [
    'one of three players while a fourth waits for the next round',
    'drawing',
    { ...four, round: round('abc') },
    'leave_breaks_room_message',
  ],
  [
    'who waits for the next round',
    'drawing',
    { ...four, round: round('acd') },
    'leave_midgame_message',
  ],
  ['a guest in the lobby', 'lobby', guest, 'leave_room_message'],
  ['a guest at the results', 'results', guest, 'leave_room_message'],
])('%s is told what leaving means', (_who, phase, room, message) => {
  expect(leavePromptTexts(room, phase).message).toBe(`online.${message}`)
})
