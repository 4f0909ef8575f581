import { type Dispatch, type SetStateAction, useState } from 'react';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportColumn } from '../../model/reportRecords';
import { ExportExtraSettingsPopup } from './ExportExtraSettingsPopup';
import {
  type ChangeExtraSetting,
  type ExportExtraSettingsState,
  ExportExtraSettingsStateService as steps,
} from './ExportExtraSettingsStateService';
import type { ColumnExportRow } from './exportColumnsUtils';

export interface ExportExtraSettingsPopupProps extends EditedPopupProps {
  columns: readonly ReportColumn[];
  extraExportSettings?: Record<string, unknown>;
  isExtraFontSizeAllowed?: boolean;
  onApplyExtraSettings: ReportApiHandlers['onApplyExtraSettings'];
  /** Called with the view's export settings after the user has applied changes. */
  onAfterApplyExtraSettings?: (applied: Record<string, unknown>) => void;
  /** Closes the popup. By default, the popup's `close` prop does that. */
  onClose?: () => void;
}

/** Edits the settings with which a view is exported: those of its pages, and those of each column. */
export function ExportExtraSettingsPopupContainer({
  columns,
  extraExportSettings,
  isExtraFontSizeAllowed,
  onApplyExtraSettings,
  onAfterApplyExtraSettings,
  onClose,
  close,
  ref,
}: ExportExtraSettingsPopupProps) {
  const [opened] = useState(() => steps.buildInitialState({ columns, extraExportSettings }));
  const [state, setState] = useState(opened);
  const [on] = useState(() => createHandlers(setState));
  const popup = useEditedPopup({ ref, close: onClose ?? close }, isChanged(opened, state));

  async function apply() {
    const checked = steps.setValidationErrors(state);
    setState(checked);
    if (!steps.isEverythingValid(checked)) return;
    let applied: Record<string, unknown> | undefined;
    await popup.apply(async () => {
      applied = await onApplyExtraSettings(steps.convertToExternalFormat(checked));
    });
    if (applied) onAfterApplyExtraSettings?.(applied);
  }

  return (
    <ExportExtraSettingsPopup
      popup={popup}
      isExtraFontSizeAllowed={isExtraFontSizeAllowed}
      extraExportSettings={state.extraExportSettings}
      columnsTableData={state.columnsTableData}
      selectedRows={state.selectedRows}
      onApply={() => void apply()}
      {...on}
    />
  );
}

/** The handlers stay the same functions, so that typing in one tab doesn't render the other. */
const createHandlers = (setState: Dispatch<SetStateAction<ExportExtraSettingsState>>) => ({
  onChangeExtraSettings: ((value, name) =>
    setState((old) => steps.changeSetting(old, value, name))) as ChangeExtraSetting,
  onRowSelectionChange: (names: string[]) =>
    setState((old) => steps.changeRowSelection(old, names)),
  onFilteringChange: (filteredRows: string[]) => setState((old) => ({ ...old, filteredRows })),
  onColumnsTableDataChange: (row: string, column: keyof ColumnExportRow, value: unknown) =>
    setState((old) => steps.changeColumn(old, row, column, value)),
});

/** Whether the user has changed anything. Runs with each key, so unchanged objects aren't compared. */
const isChanged = (opened: ExportExtraSettingsState, state: ExportExtraSettingsState) =>
  isOther(opened.extraExportSettings, state.extraExportSettings, steps.convertUISettingsToInput) ||
  // The order in which the user selected the rows doesn't count as a change.
  isOther(opened.selectedRows, state.selectedRows, (names) => names.toSorted()) ||
  state.columnsTableData.some((row, index) => isOther(opened.columnsTableData[index], row));

const isOther = <Value,>(
  before: Value,
  after: Value,
  toComparable: (value: Value) => unknown = (value) => value,
) => before !== after && !deepEqual(toComparable(before), toComparable(after));
