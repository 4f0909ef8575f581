import type { ReportGroup } from '../../../services/reports/reportViewRecords';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportColumn } from '../../model/reportRecords';
import type { EditedPopupProps } from '../../widgets/useEditedPopup';

export interface GroupSettingsPopupProps extends EditedPopupProps {
  /** Those by which the report can be grouped. */
  columns: readonly ReportColumn[];
  groups?: readonly ReportGroup[] | null;
  onReplaceGroups: ReportApiHandlers['onReplaceGroups'];
}

/** Groups a report by several columns. */
export function GroupSettingsPopupContainer(_: GroupSettingsPopupProps) {
  return null;
}
