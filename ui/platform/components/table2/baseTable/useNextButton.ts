import { type FocusEvent, useLayoutEffect, useRef } from 'react';

/**
 * When the user deletes a row by a button in it, the same button of the next row gets the focus. Returns the
 * listener for the table's focus events.
 */
export function useNextButton() {
  const last = useRef<{ button: Element; table: HTMLTableElement; row: number; cell: number }>(
    null,
  );
  useLayoutEffect(() => {
    const { button, table, row = 0, cell = 0 } = last.current ?? {};
    if (!button || button.isConnected) return;
    last.current = null;
    if (document.activeElement !== document.body) return;
    const find = (index: number) =>
      table?.rows[index]?.cells[cell]?.querySelector<HTMLElement>('button:enabled');
    (find(row) ?? find(row - 1))?.focus();
  });
  return ({ currentTarget: table, target }: FocusEvent<HTMLTableElement>) => {
    const cell = target.closest('td');
    const row = cell?.closest('tr');
    const isButton = target instanceof HTMLButtonElement && cell && row;
    last.current = isButton
      ? { button: target, table, row: row.rowIndex, cell: cell.cellIndex }
      : null;
  };
}
