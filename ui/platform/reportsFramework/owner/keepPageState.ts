/*
 * Connects a report to the page's storage of states, under a place made of the report's key, a
 * suffix and a service. It registers getters for saving, then fetches an earlier state and passes
 * its scroll position to the keeper. The caller has to start the runner with the returned state,
 * and call stop in the end.
 */
import { PageStateService } from '../../core/pageState/PageStateService';
import type { ScrollPositionKeeper } from '../api/ReportApiProps';
import { offSaveState, onSaveState, retrieveSavedStateOnce } from '../model/changes/savedPageState';
import type { ReportOwner } from './createReportOwner';

interface ScrolledTable {
  keeper: ScrollPositionKeeper;
  getElement: () => Element | null;
}

/** Lets the page store the report's state until the user returns, and returns the state stored earlier. */
export function keepPageState(
  { store, runner }: ReportOwner,
  { keeper, getElement }: ScrolledTable,
) {
  const { isSaveStateEnabled = true, isIgnoreSavedStateRestore, ...props } = store.props;
  if (!isSaveStateEnabled) return { stop: () => {} };
  const { reportKey, externalStateSuffix, externalStateService = PageStateService } = props;
  const place = { reportKey, externalStateService, externalStateSuffix };
  onSaveState({
    ...place,
    // Read when the page saves, not now, so later changes are included.
    getStateFn: () => store.state,
    getDataTableScrollPositionFn: () => keeper.createParameters(getElement()),
    getUnusedStateFn: () => runner.unusedState,
  });
  const savedState = retrieveSavedStateOnce({ ...place, isIgnoreSavedStateRestore });
  keeper.setParameters(savedState.dataTableScrollPositionY, savedState.dataTableScrollSelector);
  return { savedState, stop: () => offSaveState(place) };
}
