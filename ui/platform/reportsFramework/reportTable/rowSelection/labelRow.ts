import type { MouseEvent } from 'react';
import { isForRow } from '../../../components/table/isForRow';
import { type ReportDataRow, RowSelectionMode } from '../../model/reportRecords';

/** Whether a click anywhere in the row selects it, as where only one row can be selected. */
export const isLabelOfButton = (
  mode: RowSelectionMode,
  { _groupInfo, __rowSelectionParams }: ReportDataRow,
) =>
  mode === RowSelectionMode.SINGLE_SELECT &&
  !_groupInfo &&
  Boolean(__rowSelectionParams?.isRowSelectionEnabled);

const BUTTON = 'input[type="radio"]';

/** Clicks the row's radio button, unless the user is selecting text in the row to copy it. */
export function pressButtonOfRow(event: MouseEvent<HTMLElement>) {
  if (!isForRow(event) || getSelection()?.isCollapsed === false) return;
  // A tap that has just missed another control doesn't select the row.
  const controls = (event.target as Element).closest('[data-of-controls]');
  if (controls && !controls.querySelector(BUTTON)) return;
  const button = event.currentTarget.querySelector<HTMLInputElement>(BUTTON);
  button?.focus({ preventScroll: true });
  button?.click();
}
