import { useState } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportActionProps } from '../../api/ReportActionProps';
import type { ReportColumn } from '../../model/reportRecords';
import { type EditedPopupProps, useEditedPopup } from '../../widgets/useEditedPopup';
import { ExportExtraSettingsPopup } from './ExportExtraSettingsPopup';
import {
  type ExportExtraSettingsState,
  ExportExtraSettingsStateService as steps,
} from './ExportExtraSettingsStateService';

export interface ExportExtraSettingsPopupProps extends EditedPopupProps {
  columns: readonly ReportColumn[];
  extraExportSettings?: Record<string, unknown>;
  isExtraFontSizeAllowed?: boolean;
  onApplyExtraSettings: ReportActionProps['onApplyExtraSettings'];
  /** Gets what the view has now. */
  onAfterApplyExtraSettings?: (applied: Record<string, unknown>) => void;
  /** In place of `close`. */
  onClose?: () => void;
}

/** How a view is exported: its pages, and what becomes of each column. */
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
      {...{ popup, isExtraFontSizeAllowed }}
      extraExportSettings={state.extraExportSettings}
      columnsTableData={state.columnsTableData}
      selectedRows={state.selectedRows}
      onApply={() => void apply()}
      onChangeExtraSettings={(value, name) =>
        setState((old) => steps.changeSetting(old, value, name))
      }
      onRowSelectionChange={(names) => setState((old) => steps.changeRowSelection(old, names))}
      onFilteringChange={(filteredRows) => setState((old) => ({ ...old, filteredRows }))}
      onColumnsTableDataChange={(row, column, value) =>
        setState((old) => steps.changeColumn(old, row, column, value))
      }
    />
  );
}

const isChanged = (opened: ExportExtraSettingsState, state: ExportExtraSettingsState) =>
  !deepEqual(toComparable(opened), toComparable(state));

/** The order in which rows were chosen changes nothing. */
const toComparable = (state: ExportExtraSettingsState) => [
  state.columnsTableData,
  state.selectedRows.toSorted(),
  steps.convertUISettingsToInput(state.extraExportSettings),
];
