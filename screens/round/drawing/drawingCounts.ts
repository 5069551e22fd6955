/** How the group draws, for the event that ends the drawing. Undone lines count too. */
export function countDrawing() {
  const counts = { strokes_drawn: 0, undo_count: 0, clear_count: 0 }
  const usedColors = new Set<string>()
  return {
    addStroke(color: string) {
      counts.strokes_drawn++
      usedColors.add(color)
    },
    addUndo() {
      counts.undo_count++
    },
    addClear() {
      counts.clear_count++
    },
    describe: () => ({ ...counts, colors_used: usedColors.size }),
  }
}

export type DrawingCounts = ReturnType<typeof countDrawing>
