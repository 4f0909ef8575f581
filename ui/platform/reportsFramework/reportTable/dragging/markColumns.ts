/** Adds classes to all cells of the columns without rendering them. Returns a function that undoes it. */
export function markColumns(
  table: HTMLElement | null,
  names: readonly string[],
  classes: readonly string[],
) {
  if (!table || names.length === 0) return undefined;
  const selector = names.map((name) => `[data-column-name="${CSS.escape(name)}"]`).join();
  const cells = [...table.querySelectorAll(selector)];
  for (const cell of cells) cell.classList.add(...classes);
  return () => {
    for (const cell of cells) cell.classList.remove(...classes);
  };
}
