export {
  DrawingCanvas,
  type DrawingCanvasHandle,
  type DrawingCanvasProps,
  type ShownStroke,
} from './DrawingCanvas'
export { EMPTY_PATH } from './line'
export { pathLength } from './pathLength'
