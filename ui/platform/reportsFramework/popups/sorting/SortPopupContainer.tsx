import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportColumn, ReportSortItem } from '../../model/reportRecords';
import type { EditedPopupProps } from '../../widgets/useEditedPopup';

export interface SortPopupProps extends EditedPopupProps {
  columns: readonly ReportColumn[];
  sorting?: readonly ReportSortItem[] | null;
  onSortChange: ReportApiHandlers['onSortChange'];
}

/** Sorts a report by several columns. */
export function SortPopupContainer(_: SortPopupProps) {
  return null;
}
