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

/** What a page keeps of a report: its changes, what is typed and doesn't apply yet, and the place. */
export type SavedReportState = DataTableScrollPosition & Partial<ReportState>;

const SAVED_KEYS = [...CHANGE_KEYS, 'filterEdits'] as const;

interface ReportPlace {
  reportKey: string;
  externalStateService: ExternalStateService;
  /** `PageStateService` takes none. */
  externalStateSuffix?: string;
}

interface StateToSave extends ReportPlace {
  getStateFn: () => ReportState;
  getDataTableScrollPositionFn?: () => DataTableScrollPosition | null | undefined;
  /** What was kept before of a view that hasn't come yet. */
  getUnusedStateFn?: () => SavedReportState | undefined;
}

const toPlace = ({ reportKey, externalStateService, externalStateSuffix }: ReportPlace) => ({
  reportKey,
  externalStateService,
  key: makePageStateKey(PAGE_STATE_KEYS.WITH_REPORT_API, externalStateSuffix),
});

/** Keeps the state of the report whenever the page is left for a while. */
export function onSaveState({
  getStateFn,
  getDataTableScrollPositionFn,
  getUnusedStateFn,
  ...place
}: StateToSave) {
  shareState(toPlace(place), (): SavedReportState => {
    const state = getStateFn();
    // Changes of a view that is about to go don't belong to the next.
    if (!isViewShown(state)) return getUnusedStateFn?.() ?? {};
    return { ...pickKeys(state, SAVED_KEYS), ...getDataTableScrollPositionFn?.() };
  });
}

export const offSaveState = (place: ReportPlace) => stopSharingState(toPlace(place));

/** What the report had when the page was left. It is gone then, restored or not. */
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
