import type { MouseEvent } from 'react';
import { isForRow } from '../../../components/table/isForRow';
import { type ReportDataRow, RowSelectionMode } from '../../model/reportRecords';

/** Where one row is chosen, all of it is the label of its button. */
export const isLabelOfButton = (
  mode: RowSelectionMode,
  { _groupInfo, __rowSelectionParams }: ReportDataRow,
) =>
  mode === RowSelectionMode.SINGLE_SELECT &&
  !_groupInfo &&
  Boolean(__rowSelectionParams?.isRowSelectionEnabled);

const BUTTON = 'input[type="radio"]';

/** Does what a browser does for a label. Whoever marks a text in the row wants to copy it. */
export function pressButtonOfRow(event: MouseEvent<HTMLElement>) {
  if (!isForRow(event) || getSelection()?.isCollapsed === false) return;
  // A finger has just missed another control.
  const controls = (event.target as Element).closest('[data-of-controls]');
  if (controls && !controls.querySelector(BUTTON)) return;
  const button = event.currentTarget.querySelector<HTMLInputElement>(BUTTON);
  button?.focus({ preventScroll: true });
  button?.click();
}
