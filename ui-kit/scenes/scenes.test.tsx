import { act, render, screen } from '@testing-library/react-native'
import { Image, View } from 'react-native'
import { ScenePlayer } from './ScenePlayer'
import { createSceneControl } from './sceneControl'
import { valueAt } from './track'

describe('a track', () => {
  const track = [
    [100, 0],
    [200, 10, 'linear'],
    [300, 4],
  ] as const
  it.each([
    [0, 0],
    [100, 0],
    [150, 5],
    [200, 10],
    [250, 7],
    [999, 4],
  ])('is at its value after %i ms', (ms, value) => expect(valueAt(track, ms)).toBeCloseTo(value))

  it('stays at 0 without keys', () => expect(valueAt([], 500)).toBe(0))
})

describe('a control', () => {
  it('keeps the last trigger made before a scene is ready, and plays it once', () => {
    const control = createSceneControl<'Gift' | 'Clown'>()
    control.fire('Gift')
    control.fire('Clown')
    const first: string[] = []
    const letGo = control.connect((trigger) => first.push(trigger))
    expect(first).toEqual(['Clown'])

    letGo()
    control.fire('Gift')
    const second: string[] = []
    control.connect((trigger) => second.push(trigger))
    expect([first, second]).toEqual([['Clown'], ['Gift']])
  })
})

describe('the player', () => {
  const laidOut = { nativeEvent: { layout: { x: 0, y: 0, width: 217, height: 300 } } }
  const boxes = () => screen.UNSAFE_getAllByType(View).filter((view) => view.props.onLayout)
  const pictures = () => screen.UNSAFE_queryAllByType(Image)

  it.each(['swipe-hand', 'gift', 'drawing', 'suspense'] as const)(
    'leaves the box of %s empty when a picture is missing',
    (name) => {
      render(<ScenePlayer scene={name} style={{ width: 217, height: 300 }} />)
      act(() => boxes()[0]?.props.onLayout(laidOut))
      expect(pictures().length).toBeGreaterThan(1)
      act(() => pictures()[0]?.props.onError())
      expect(pictures()).toHaveLength(0)
    },
  )
})
