import { createElement } from 'react';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { pureWrapper } from '../../components/wrappers/pureWrapper';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportColumn } from '../model/reportRecords';
import { type ColumnSettingsPopupProps, columnSettingsPopup } from './columnSettingsPopup';

interface TableWithSettings {
  reportId: string;
  onColumnSettingsChange: ColumnSettingsPopupProps['onSettingsChange'];
}

/** Lets a table open the settings of a column. */
export const withColumnSettings = () =>
  pureWrapper('withColumnSettings', (table: TableWithSettings) => {
    const onShowSettings = useEvent(async (column: ReportColumn) => {
      const Popup = await columnSettingsPopup.load?.();
      if (!Popup) return;
      const { reportId, onColumnSettingsChange: onSettingsChange } = table;
      ViewPopupService.showPopup({
        id: 'columnSettings',
        componentElement: createElement(Popup, { column, reportId, onSettingsChange }),
      });
    });
    return { onShowSettings: columnSettingsPopup.load && onShowSettings };
  });
