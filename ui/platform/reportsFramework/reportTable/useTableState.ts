import { useReport } from '../api/useReport';
import { isBackgroundExportInProcess, isLoading, isLoadingPrevented } from '../model/ReportState';
import { findSearch, readSearchText } from '../selectors/headerSearch/searchSelectors';

/** The state that `OverflowDataTable` and `ScrollableGridDataTable` need besides rows and columns. */
export const useTableState = () =>
  useReport((state) => ({
    isLoading: isLoading(state.loadingState),
    isLoadingPrevented: isLoadingPrevented(state),
    isBackgroundExportInProcess: isBackgroundExportInProcess(state),
    isDataSpinnerHidden: state.isDataSpinnerHidden,
    isRunFailed: state.isRunFailed,
    paging: state.paging,
    searchText: readSearchText(findSearch(state.selectors, 'TextSearch')?.parameters),
    totals: state.totals,
  }));
