/** Picks the rows that hold the longest values of their columns, by what a cell's text is reckoned to take. */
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
