import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportColumn } from '../../model/reportRecords';
import type { EditedPopupProps } from '../../widgets/useEditedPopup';

export interface ColumnSettingsPopupProps extends EditedPopupProps {
  column?: ReportColumn;
  reportId: string;
  onSettingsChange: ReportApiHandlers['onColumnSettingsChange'];
  /** For a choice of the column, where there is no head with a menu. */
  columns?: readonly ReportColumn[];
  isAllowSelectedColumnChange?: boolean;
  onSelectedColumnChange?: (name?: string) => void;
}

/** Changes how a column is shown. */
export function ColumnSettingsPopupContainer(_: ColumnSettingsPopupProps) {
  return null;
}
