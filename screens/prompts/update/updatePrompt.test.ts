import { compareVersions, decideUpdatePrompt, SOFT_UPDATE_DISMISS_MS } from './updatePrompt'

test.each([
  ['1.2', '1.2.0', 0],
  ['1.9', '1.10', -1],
  ['2.0-beta', '2.0', 0],
  ['2.0.1', '2.0', 1],
  ['next', '0.1', -1],
] as const)('%s against %s is %d', (a, b, order) => {
  expect(compareVersions(a, b)).toBe(order)
  expect(compareVersions(b, a) + order).toBe(0)
})

const CLOSED_AT = 1_000_000
const dismissed = (version: string) => ({ version, at: CLOSED_AT })

test.each([
  { case: 'nothing is wanted', installed: '0.1', prompt: undefined },
  { case: 'nothing is installed', installed: '', required: '2.0', prompt: undefined },
  { case: 'the required version is there', installed: '2.0', required: '2.0.0', prompt: undefined },
  { case: 'below the required one', installed: '1.9.5', required: '1.10', prompt: 'forced 1.10' },
  {
    case: 'forced in spite of a close',
    installed: '1.0',
    required: '1.1',
    recommended: '1.3',
    closed: dismissed('1.3'),
    prompt: 'forced 1.1',
  },
  { case: 'below the recommended one', installed: '1.2', recommended: '1.3', prompt: 'soft 1.3' },
  {
    case: 'closed, and seven days are not over',
    installed: '1.2',
    recommended: '1.3',
    closed: dismissed('1.3'),
    after: SOFT_UPDATE_DISMISS_MS - 1,
    prompt: undefined,
  },
  {
    case: 'closed seven days ago',
    installed: '1.2',
    recommended: '1.3',
    closed: dismissed('1.3'),
    after: SOFT_UPDATE_DISMISS_MS,
    prompt: 'soft 1.3',
  },
  {
    case: 'a later version than the closed one',
    installed: '1.2',
    recommended: '1.4',
    closed: dismissed('1.3'),
    prompt: 'soft 1.4',
  },
  {
    case: 'an earlier version than the closed one',
    installed: '1.2',
    recommended: '1.3',
    closed: dismissed('1.4'),
    prompt: undefined,
  },
])('$case', ({ installed, required = '', recommended = '', closed = null, after = 0, prompt }) => {
  const decision = decideUpdatePrompt({
    appVersion: installed,
    requiredVersion: required,
    recommendedVersion: recommended,
    dismissed: closed,
    now: CLOSED_AT + after,
  })
  expect(decision ? `${decision.type} ${decision.targetVersion}` : undefined).toBe(prompt)
})
