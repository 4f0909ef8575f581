import { Pagination } from '../../../components/pagination/Pagination';
import type { ReportPaging } from '../../model/reportRecords';
import './ReportTableBottomArea.css';

export interface ReportTableFooterProps {
  pagingSettings?: ReportPaging;
  onPaginationChange?: (page: Pick<ReportPaging, 'pageNumber' | 'rowsOnPage'>) => void;
}

export function ReportTableFooter({ pagingSettings, onPaginationChange }: ReportTableFooterProps) {
  if (!pagingSettings) return null;
  const { hasTotalData: _, rowOptions, ...paging } = pagingSettings;
  return (
    <div className="c-report-table-footer">
      <Pagination
        {...paging}
        rowsOnPageOptions={rowOptions}
        trackingId="81ffa9e4-4377-464c-952a-3dd7af4e3e3e"
        onChange={onPaginationChange}
      />
    </div>
  );
}
