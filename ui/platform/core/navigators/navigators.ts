import { classicHost } from '../navigation/classicHost';
import { PageStateService } from '../pageState/PageStateService';
import { type HistoryState, Router } from '../router/Router';
import { resolveRoute } from '../router/routes';
import { DirtyStateService } from '../unsavedChanges/DirtyStateService';
import { LeaveGuard } from '../unsavedChanges/LeaveGuard';

interface SavedStateOptions {
  /** The keys of those parts of the page whose state isn't saved. */
  excludeSavedStateKeys?: readonly string[];
}

/** Access to the popups above the page, which close when the user leaves the page. */
export const pagePopups = {
  /** Asks about unsaved changes in the popups, then in the page. The shell sets the real function at start. */
  askWith: (askPage: () => Promise<void>): Promise<void> => askPage(),
};

/** Asks the user about unsaved changes, except for those that the saved state of the page restores. */
function mayLeave() {
  const askPage = async () => {
    const plugins = [...DirtyStateService.pageScope.plugins].filter(
      (plugin) => plugin.isDirty() && !PageStateService.holdsChangesOf(plugin),
    );
    if (plugins.length) await LeaveGuard.leavePage({ plugins });
  };
  return pagePopups.askWith(askPage).then(
    () => true,
    () => false,
  );
}

/** Saves the state of the page for the user's return, then navigates, also when saving has failed. */
export async function saveStateAndProceed({
  onProceedNavigate,
  excludeSavedStateKeys,
}: SavedStateOptions & { onProceedNavigate: () => void }) {
  await PageStateService.saveState({ excludeSavedStateKeys });
  onProceedNavigate();
}

/** Goes to pages of the client. */
export const SpaNavigator = {
  navigate({
    spaUrl,
    nextPageState,
    isSkipDirtyChecking = false,
  }: {
    spaUrl: string;
    nextPageState?: HistoryState;
    isSkipDirtyChecking?: boolean;
  }) {
    Router.navigate(spaUrl, nextPageState, isSkipDirtyChecking);
  },

  /** Asks about unsaved changes before it saves the page's state, so that navigating doesn't ask again. */
  async navigateWithSavedState({
    spaUrl,
    nextPageState,
    excludeSavedStateKeys,
  }: SavedStateOptions & { spaUrl: string; nextPageState?: HistoryState }) {
    const isStaying = resolveRoute(spaUrl.replace(/^#/, '')).path === Router.path;
    if (!isStaying && !(await mayLeave())) return;
    const move = { spaUrl, nextPageState, isSkipDirtyChecking: true };
    const onProceedNavigate = () => SpaNavigator.navigate(move);
    await saveStateAndProceed({ onProceedNavigate, excludeSavedStateKeys });
  },
};

/** Opens pages of the classic site in place of the classic page that contains the client. */
export const ClassicNavigator = {
  navigate({
    classicUrl,
    isSkipDirtyChecking = false,
  }: {
    classicUrl: string;
    isSkipDirtyChecking?: boolean;
  }) {
    classicHost.changeClassicLocation(classicUrl, isSkipDirtyChecking);
  },

  /** Asks about unsaved changes before it saves the page's state, so the classic site doesn't ask again. */
  async navigateWithSavedState({
    classicUrl,
    excludeSavedStateKeys,
  }: SavedStateOptions & { classicUrl: string }) {
    if (!(await mayLeave())) return;
    const onProceedNavigate = () =>
      ClassicNavigator.navigate({ classicUrl, isSkipDirtyChecking: true });
    await saveStateAndProceed({ onProceedNavigate, excludeSavedStateKeys });
  },
};
