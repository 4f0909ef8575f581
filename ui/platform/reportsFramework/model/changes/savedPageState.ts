import { makePageStateKey, PAGE_STATE_KEYS } from '../../../core/pageState/pageStateKeys';
import { isViewShown, type ReportState } from '../ReportState';
import { CHANGE_KEYS, pickKeys } from './changeTracking';
import {
  type ExternalStateService,
  shareState,
  stopSharingState,
  takeSharedState,
} from './sharedPageState';

/** How far the table was scrolled, and which element scrolls it. */
export interface DataTableScrollPosition {
  dataTableScrollPositionY?: number;
  dataTableScrollSelector?: string;
}

/** What a page stores of a report: its changes, filter values not applied yet, and the scroll position. */
export type SavedReportState = DataTableScrollPosition & Partial<ReportState>;

const SAVED_KEYS = [...CHANGE_KEYS, 'filterEdits'] as const;

interface ReportPlace {
  reportKey: string;
  externalStateService: ExternalStateService;
  /** A suffix of the key for the state that a page's own service stores. `PageStateService` takes none. */
  externalStateSuffix?: string;
}

interface StateToSave extends ReportPlace {
  getStateFn: () => ReportState;
  getDataTableScrollPositionFn?: () => DataTableScrollPosition | null | undefined;
  /** The state that was stored earlier for a view that hasn't loaded yet. It is stored again. */
  getUnusedStateFn?: () => SavedReportState | undefined;
}

const toPlace = ({ reportKey, externalStateService, externalStateSuffix }: ReportPlace) => ({
  reportKey,
  externalStateService,
  key: makePageStateKey(PAGE_STATE_KEYS.WITH_REPORT_API, externalStateSuffix),
});

/** Stores the report's state whenever the user leaves the page. */
export function onSaveState({
  getStateFn,
  getDataTableScrollPositionFn,
  getUnusedStateFn,
  ...place
}: StateToSave) {
  shareState(toPlace(place), (): SavedReportState => {
    const state = getStateFn();
    // Doesn't store changes of a view that is being replaced, since they don't belong to the next view.
    if (!isViewShown(state)) return getUnusedStateFn?.() ?? {};
    return { ...pickKeys(state, SAVED_KEYS), ...getDataTableScrollPositionFn?.() };
  });
}

export const offSaveState = (place: ReportPlace) => stopSharingState(toPlace(place));

/** Returns the state that was stored when the user left the page, and removes it even if it isn't restored. */
export function retrieveSavedStateOnce({
  isIgnoreSavedStateRestore = false,
  ...place
}: ReportPlace & { isIgnoreSavedStateRestore?: boolean }): SavedReportState {
  const saved = takeSharedState(toPlace(place));
  return isIgnoreSavedStateRestore ? {} : saved;
}

interface Restored {
  currentState: ReportState;
  savedState?: SavedReportState | null;
}

export function applySavedState({ currentState, savedState }: Restored): ReportState {
  if (!savedState) return currentState;
  const { dataTableScrollPositionY: _, dataTableScrollSelector: __, ...saved } = savedState;
  return { ...currentState, ...saved };
}
