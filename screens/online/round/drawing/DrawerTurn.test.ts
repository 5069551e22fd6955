import type { DrawingPath } from '@/core/onlineRoom'
import { DrawerTurn, type Submitted } from './DrawerTurn'

const path = (svg: string): DrawingPath => ({ svg, color: 'red', width: 12 })

/** A turn whose submissions are answered by hand. */
function startTurn(drawn: readonly DrawingPath[] = []) {
  const answers: ((committed: boolean) => void)[] = []
  const reports: Submitted[] = []
  const submitTurn = jest.fn(
    (_paths: readonly DrawingPath[]) =>
      new Promise<boolean>((resolve) => {
        answers.push(resolve)
      }),
  )
  const room = {
    submitTurn,
    drawnInTurn: () => drawn,
    commitLiveStroke: jest.fn(),
    undoLiveStroke: jest.fn(),
    clearLiveStrokes: jest.fn(),
  }
  const turn = new DrawerTurn(room, (report) => reports.push(report))
  const answer = async (committed: boolean) => {
    answers.shift()?.(committed)
    await new Promise(process.nextTick)
  }
  return { turn, room, reports, answer }
}

const noLine = () => null

test('the line under the finger belongs to the drawing', async () => {
  const { turn, room, answer } = startTurn()
  turn.add(path('M1 1'))
  turn.submit('time_up', () => path('M2 2'))
  expect(room.submitTurn).toHaveBeenCalledWith([path('M1 1'), path('M2 2')])
  await answer(true)
  expect(turn.getState().submission).toBe('done')
})

test('a turn is handed in once, however often it is asked for', async () => {
  const { turn, room, answer } = startTurn()
  turn.submit('done', noLine)
  turn.submit('time_up', noLine)
  await answer(true)
  turn.submit('time_up', noLine)
  expect(room.submitTurn).toHaveBeenCalledTimes(1)
})

test('when the time runs out during a submission that fails, the drawing is sent again', async () => {
  const { turn, reports, answer } = startTurn()
  turn.submit('done', noLine)
  turn.submit('time_up', noLine)
  await answer(false)
  expect(turn.getState().submission).toBe('pending')
  await answer(true)
  expect(turn.getState().submission).toBe('done')
  expect(reports.map(({ trigger, committed }) => [trigger, committed])).toEqual([
    ['done', false],
    ['time_up', true],
  ])
})

test('after a failure one can draw on and try again', async () => {
  const { turn, room, answer } = startTurn()
  turn.submit('done', noLine)
  await answer(false)
  expect(turn.getState().submission).toBe('open')
  turn.add(path('M3 3'))
  turn.submit('done', noLine)
  expect(room.submitTurn).toHaveBeenLastCalledWith([path('M3 3')])
})

test('who loads the page again in their turn goes on from their lines', () => {
  const { turn, room } = startTurn([path('M1 1'), path('M2 2')])
  turn.add(path('M3 3'))
  expect(turn.getState()).toMatchObject({ restored: 2, paths: { length: 3 } })
  turn.undo()
  turn.undo()
  expect(turn.getState()).toMatchObject({ restored: 1, paths: [path('M1 1')] })
  turn.submit('done', noLine)
  expect(room.submitTurn).toHaveBeenCalledWith([path('M1 1')])
})
