/*
 * Gives a table the handler `onShowSettings`, which opens a popup with the settings of the column
 * it is called with. The popup's code is imported when the handler runs, so a table whose settings
 * nobody opens doesn't load it from here. Once the import is done, the popup gets the column along
 * with the table's report id and change handler.
 */
import { openPart } from '../../components/popups/openPart';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { pureWrapper } from '../../components/wrappers/pureWrapper';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import type { ReportColumn } from '../model/reportRecords';

interface TableWithSettings {
  reportId: string;
  onColumnSettingsChange: ReportApiHandlers['onColumnSettingsChange'];
}

/** Lets a table open the settings of a column. */
export const withColumnSettings = () =>
  pureWrapper('withColumnSettings', (table: TableWithSettings) => ({
    onShowSettings: useEvent((column: ReportColumn) =>
      openPart(
        import('./settings/ColumnSettingsPopupContainer'),
        ({ ColumnSettingsPopupContainer }) => {
          // Both come from the `table` that the handler closed over, so they belong to one render
          // even if the import takes long.
          const { reportId, onColumnSettingsChange: onSettingsChange } = table;
          ViewPopupService.showPopup({
            id: 'columnSettings',
            componentElement: (
              <ColumnSettingsPopupContainer {...{ column, reportId, onSettingsChange }} />
            ),
          });
        },
      ),
    ),
  }));
