/*
 * Turns a report's props into table props: most pass through, some get another name, and flags are
 * derived from the loading state, the toggles and the rows.
 */
import type { ReportDataTableProps } from '../../api/ReportDataTableProps';
import { isFrozenLeft } from '../../model/columns/columnFreeze';
import { isLoading, ReportLoadingState } from '../../model/ReportState';
import { reportToggles } from '../../model/reportToggles';
import type { ReportProps } from '../ReportProps';

/**
 * Left out of the result's type, so the caller has to supply both.
 */
type ComputedProps = 'onPaginationChange' | 'gridTableTopRef';

/** What the tables get of a report, but for what belongs to its drawing. */
export function toTableProps(props: ReportProps): Omit<ReportDataTableProps, ComputedProps> {
  const { loadingState, columns, frozenColumnsLimit } = props;
  // Needs the toggle, the prop and at least one row with actions, so a report without rows has
  // none.
  const hasActions =
    reportToggles.hasRowActions() &&
    props.isRowActionsEnabled === true &&
    props.data.some(({ rowActions }) => rowActions);
  // The spread comes first so that the values below win. With a limit of 2 and two columns frozen
  // left, 2 >= 2 reports the limit as reached.
  return {
    ...props,
    settings: props.dataTableSettings,
    allColumns: columns,
    reportId: props.reportKey,
    onApplyFilters: props.onApplyGlobalFilters,
    isLoading: isLoading(loadingState),
    isLoadingVisuallyHidden: props.isDataSpinnerHidden,
    isLoadingPrevented: loadingState === ReportLoadingState.LOADING_PREVENTED,
    isBackgroundExportInProcess: loadingState === ReportLoadingState.BACKGROUND_EXPORT,
    isRowActionsAvailable: hasActions,
    isFreezeLimitReached:
      !reportToggles.hasFrozenFormats() ||
      columns.filter(isFrozenLeft).length >= (frozenColumnsLimit ?? Number.POSITIVE_INFINITY),
  };
}
