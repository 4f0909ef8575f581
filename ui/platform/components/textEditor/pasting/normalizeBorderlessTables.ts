const SIDES = ['Top', 'Right', 'Bottom', 'Left'] as const;

type Cell = HTMLTableCellElement;

/** Whether a cell has a line on one side. Colours alone draw none. */
const hasLine = ({ style }: Cell, side: (typeof SIDES)[number]) =>
  !['', 'none', 'hidden', 'initial'].includes(style[`border${side}Style`]) &&
  Number.parseFloat(style[`border${side}Width`]) !== 0;

/**
 * Word processors write tables without lines, and draw them cell by cell. Here the table says whether it
 * has lines; only where some cells differ do they keep their own.
 */
export function normalizeBorderlessTables(fragment: HTMLElement) {
  for (const table of fragment.querySelectorAll('table')) {
    // Also what "border: currentColor" comes to.
    const isBorderless = ['none', 'initial'].includes(table.style.borderTopStyle);
    if (isBorderless) normalize(table);
  }
}

function normalize(table: HTMLTableElement) {
  const cells = [...table.querySelectorAll<Cell>('td, th')].filter(
    (cell) => cell.closest('table') === table,
  );
  const isLined = cells.every((cell) => hasLine(cell, 'Right') && hasLine(cell, 'Bottom'));
  for (const cell of cells) {
    if (isLined) cell.style.removeProperty('border');
    for (const side of SIDES) {
      if (!hasLine(cell, side)) cell.style.removeProperty(`border-${side.toLowerCase()}`);
    }
    unwrapParagraph(cell);
  }
  table.removeAttribute('class');
  table.setAttribute('style', 'border-collapse: collapse; width: 100%;');
  table.setAttribute('border', isLined && cells.length ? '1' : '0');
}

/** A cell's only paragraph is the cell itself. */
function unwrapParagraph(cell: Cell) {
  const [paragraph, ...others] = cell.children;
  const isAlone = !others.length && paragraph?.textContent?.trim() === cell.textContent?.trim();
  if (!paragraph || !isAlone || !paragraph.matches('p, div')) return;
  const { style } = paragraph as HTMLElement;
  for (const name of style) {
    if (!/^(margin|padding)/.test(name)) cell.style.setProperty(name, style.getPropertyValue(name));
  }
  paragraph.replaceWith(...paragraph.childNodes);
}
