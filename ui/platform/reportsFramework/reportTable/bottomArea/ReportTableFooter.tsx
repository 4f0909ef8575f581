/*
 * Lays out the pager and, if `onShowTotals` is passed, a button before it. It holds no state: page
 * changes go straight to `onPaginationChange`, and the parent passes the new paging back.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { InlineButton } from '../../../components/buttons/InlineButton';
import { Pagination } from '../../../components/pagination/Pagination';
import type { ReportPaging } from '../../model/reportRecords';
import './ReportTableBottomArea.css';
import './texts';

export interface ReportTableFooterProps {
  pagingSettings?: ReportPaging;
  onPaginationChange?: (page: Pick<ReportPaging, 'pageNumber' | 'rowsOnPage'>) => void;
  /** Scrolls to the totals below the last row. */
  onShowTotals?: () => void;
}

/** The pager, and a button that leads to the totals. */
export const ReportTableFooter = memo(function ReportTableFooter({
  pagingSettings,
  onPaginationChange,
  onShowTotals,
}: ReportTableFooterProps) {
  // Without paging there is no footer at all, not even the totals button.
  if (!pagingSettings) return null;
  // Takes out `hasTotalData`, so that the spread below doesn't pass it to `Pagination`, and
  // `rowOptions`, which has another name there.
  const { hasTotalData: _, rowOptions, ...paging } = pagingSettings;
  return (
    <div className="c-report-table-footer">
      {onShowTotals && (
        <InlineButton onClick={onShowTotals}>{localize('core.totals')}</InlineButton>
      )}
      <Pagination
        {...paging}
        rowsOnPageOptions={rowOptions}
        trackingId="81ffa9e4-4377-464c-952a-3dd7af4e3e3e"
        onChange={onPaginationChange}
      />
    </div>
  );
});
