/*
 * Connects a report with the popup that edits its custom columns. Columns without
 * `format.custom_column` are left out before the popup opens, and saved columns get their final
 * names before they reach the report's update action.
 */
import type { OwnedReport } from '../../api/useReport';
import type { ReportColumn } from '../../model/reportRecords';
import { renameByModes } from './customColumnNames';
import { showManageCustomColumnsPopup } from './showManageCustomColumnsPopup';

/** Opens a popup for the custom columns among `columns`, and expands the one called `name`, if given. */
export function editCustomColumns(
  { getState, actions }: OwnedReport,
  columns: readonly ReportColumn[],
  name?: string,
) {
  // Read once, when the popup opens. `onSave` runs later but still takes its limit from these
  // settings.
  const { customColumnsSettings, isAdvancedCustomColumnEnabled } = getState();
  return showManageCustomColumnsPopup({
    customColumns: columns.flatMap(({ name, format }) =>
      format?.custom_column ? { name, format, position: 1 } : [],
    ),
    initialFocusedColumnName: name,
    fieldsProvider: actions.fieldsProvider,
    customColumnsSettings,
    isAdvancedCustomColumnEnabled,
    onSave: (saved, modes) => {
      const limit = customColumnsSettings?.maxCustomColumnsPerReport ?? 0;
      const { columns, newNames } = renameByModes(saved, modes, limit);
      return actions.onCustomColumnsUpdate(columns, newNames);
    },
  });
}
