import type { ComponentType } from 'react';
import type { ReportColumnFormat } from '../../services/reports/reportViewRecords';
import type { FormatAttribute } from '../model/columns/columnFormats';
import type { ReportColumn } from '../model/reportRecords';

export interface ColumnSettingsPopupProps {
  column: ReportColumn;
  reportId: string;
  onSettingsChange: (
    column: ReportColumn,
    newFormat: ReportColumnFormat,
    formatAttrs?: readonly FormatAttribute[],
    extraSettings?: ReportColumn['column_settings'],
  ) => void;
}

/** Where the settings of one column come from. Until there are any, no menu offers them. */
export const columnSettingsPopup: {
  load?: () => Promise<ComponentType<ColumnSettingsPopupProps>>;
} = {};
