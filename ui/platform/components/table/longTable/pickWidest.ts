/** Picks the rows with the longest value of each column, by the estimated length of a cell's text. */
export function pickWidest<Row, Column>(
  rows: readonly Row[],
  columns: readonly Column[],
  getLength: (row: Row, column: Column) => number,
) {
  const widest = new Set<Row>();
  for (const column of columns) {
    let [found, greatest]: [Row | undefined, number] = [undefined, 0];
    for (const row of rows) {
      const length = getLength(row, column);
      if (length > greatest) [found, greatest] = [row, length];
    }
    if (found !== undefined) widest.add(found);
  }
  return [...widest];
}
