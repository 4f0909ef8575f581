import { openPart } from '../../components/popups/openPart';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { explainFailure } from '../../core/http/explainFailure';
import type { OwnedReport } from '../api/useReport';
import type { ReportColumn, ReportSortItem } from '../model/reportRecords';
import { findSortingIndex, sortUpdaterFor } from '../model/sortingUtils';

export interface SortItemChange {
  /** Without a sort item, the report is no longer sorted by the column. */
  newSortItem?: ReportSortItem | null;
  column: Pick<ReportColumn, 'name'>;
  /** Whether the report stays sorted by its other sorted columns as well. */
  isMultiSort?: boolean;
}

export function sortByColumn(
  { getState, actions }: OwnedReport,
  { newSortItem, column, isMultiSort }: SortItemChange,
) {
  const { sorting } = getState();
  const index = findSortingIndex(sorting, column);
  const sortingIndex = index < 0 ? sorting.length : index;
  actions.onSortChange(sortUpdaterFor(isMultiSort)({ sorting, newSortItem, sortingIndex }));
}

export const showColumnSettings = (
  { actions }: OwnedReport,
  reportId: string,
  column: ReportColumn,
) =>
  openPart(import('./settings/ColumnSettingsPopupContainer'), ({ ColumnSettingsPopupContainer }) =>
    ViewPopupService.showPopup({
      id: 'columnSettings',
      componentElement: (
        <ColumnSettingsPopupContainer
          column={column}
          reportId={reportId}
          onSettingsChange={actions.onColumnSettingsChange}
        />
      ),
    }),
  );

/** Says above the table why a column hasn't changed. */
export function showColumnFailure({ actions }: OwnedReport, error: unknown) {
  // Shows no message if the change was aborted because another view has opened.
  if (Object(error).isHttpRequestAborted) return;
  for (const reason of explainFailure(error)) actions.onAddPartialFreezeMessage(reason);
}
