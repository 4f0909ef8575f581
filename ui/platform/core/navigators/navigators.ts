import { classicHost } from '../navigation/classicHost';
import { PageStateService } from '../pageState/PageStateService';
import { type HistoryState, Router } from '../router/Router';

interface SavedStateOptions {
  /** These parts of the page's state are not kept. */
  excludeSavedStateKeys?: readonly string[];
}

/** Keeps the state of the page for the user's return, then goes on, kept or not. */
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

  /** What is unsaved is part of the saved state, so nobody is asked about it. */
  navigateWithSavedState({
    spaUrl,
    nextPageState,
    excludeSavedStateKeys,
  }: SavedStateOptions & { spaUrl: string; nextPageState?: HistoryState }) {
    const move = { spaUrl, nextPageState, isSkipDirtyChecking: true };
    const onProceedNavigate = () => SpaNavigator.navigate(move);
    return saveStateAndProceed({ onProceedNavigate, excludeSavedStateKeys });
  },
};

/** Goes to pages of the older site, with the host around the client. */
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

  navigateWithSavedState({
    classicUrl,
    excludeSavedStateKeys,
  }: SavedStateOptions & { classicUrl: string }) {
    const onProceedNavigate = () =>
      ClassicNavigator.navigate({ classicUrl, isSkipDirtyChecking: true });
    return saveStateAndProceed({ onProceedNavigate, excludeSavedStateKeys });
  },
};
