const SIDES = ['Top', 'Right', 'Bottom', 'Left'] as const;

type Cell = HTMLTableCellElement;

/** Whether a cell has a border on one side. A colour alone shows no border. */
const hasLine = ({ style }: Cell, side: (typeof SIDES)[number]) =>
  !['', 'none', 'hidden', 'initial'].includes(style[`border${side}Style`]) &&
  Number.parseFloat(style[`border${side}Width`]) !== 0;

/**
 * Word processors define the borders of a table in its cells. Here, the table's `border` attribute shows all
 * borders, and the cells keep their own only if some of them differ.
 */
export function normalizeBorderlessTables(fragment: HTMLElement) {
  for (const table of fragment.querySelectorAll('table')) {
    // `border: currentColor` results in "none" or "initial" as well, so the table counts as borderless.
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

/** If a cell only contains a single paragraph, the paragraph's content moves into the cell. */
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
