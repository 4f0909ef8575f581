/**
 * Copies a long table as it looks in its scrolling box: without invisible rows and columns, and with sticky
 * elements at their current positions, as an image can't scroll. To look the same, the copy is added to the
 * page next to the box. The caller has to remove it.
 */
export function copyInSight(box: HTMLElement, table: HTMLTableElement) {
  const sight = box.getBoundingClientRect();
  const isInSight = (element: Element) => {
    const { top, right, bottom, left } = element.getBoundingClientRect();
    return bottom > sight.top && top < sight.bottom && right > sight.left && left < sight.right;
  };
  const rows = [...table.tBodies]
    .filter(isInSight)
    .flatMap((body) => [...body.rows].filter(isInSight));
  const body = document.createElement('tbody');
  body.append(...rows.map((row) => copyRow(row, isInSight)));
  const headEnd = table.tHead?.getBoundingClientRect().bottom ?? sight.top;
  const firstStart = rows[0]?.getBoundingClientRect().top ?? headEnd;
  Object.assign(body.style, {
    contentVisibility: 'visible',
    marginTop: `${firstStart - headEnd}px`,
  });

  const copy = box.cloneNode() as HTMLElement;
  const tableCopy = table.cloneNode() as HTMLTableElement;
  const head = table.tHead?.cloneNode(true);
  const foot = table.tFoot?.cloneNode() as HTMLElement | undefined;
  foot?.append(...[...(table.tFoot?.rows ?? [])].map((row) => copyRow(row, isInSight)));
  tableCopy.append(...[head, body, foot].filter((part) => part !== undefined));
  copy.append(tableCopy);
  copy.inert = true;
  copy.removeAttribute('id');
  Object.assign(copy.style, {
    position: 'fixed',
    inset: '0 auto auto -9999px',
    width: `${sight.width}px`,
    height: `${sight.height}px`,
    maxHeight: 'none',
    overflow: 'hidden',
  });
  box.after(copy);
  copy.scrollLeft = box.scrollLeft;
  holdStuck(copy, tableCopy);
  return copy;
}

/** Copies the visible cells of a row. They stay in their columns, and the row keeps its full height. */
function copyRow(row: HTMLTableRowElement, isInSight: (element: Element) => boolean) {
  const copy = row.cloneNode() as HTMLTableRowElement;
  const height = `${row.getBoundingClientRect().height}px`;
  Object.assign(copy.style, { contentVisibility: 'visible', boxSizing: 'border-box', height });
  let column = 1;
  for (const cell of row.cells) {
    if (isInSight(cell)) {
      const cellCopy = cell.cloneNode(true) as HTMLTableCellElement;
      cellCopy.style.gridArea = `1 / ${column} / auto / span ${cell.colSpan}`;
      copy.append(cellCopy);
    }
    column += cell.colSpan;
  }
  return copy;
}

/**
 * Prepares the copy of a table for an image, which can't scroll: moves the table by the scrolled distance,
 * and sticky elements to where the user sees them.
 */
function holdStuck(box: HTMLElement, table: HTMLElement) {
  const stuck = [...box.querySelectorAll<HTMLElement>('*')]
    .filter((element) => getComputedStyle(element).position === 'sticky')
    .map((element) => ({ element, seen: element.getBoundingClientRect() }));
  const { scrollLeft } = box;
  box.scrollLeft = 0;
  Object.assign(table.style, { position: 'relative', left: `${-scrollLeft}px` });
  // Outer elements are moved first, as they also move the sticky elements inside them.
  for (const { element, seen } of stuck) {
    Object.assign(element.style, { position: 'relative', inset: 'auto' });
    const { left, top } = element.getBoundingClientRect();
    Object.assign(element.style, { left: `${seen.left - left}px`, top: `${seen.top - top}px` });
  }
}
