import { isSafeAddress } from '../../core/dom/safeAddress';
import { maskSecrets } from '../../core/errors/maskSecrets';
import { ClassicNavigator, SpaNavigator } from '../../core/navigators/navigators';
import type { HistoryState } from '../../core/router/Router';
import { pureWrapper } from '../wrappers/pureWrapper';

interface NavigationOptions {
  /** Whether the page's state is stored, to be restored when the user comes back. */
  isSavePageStateBeforeNavigate?: boolean;
}

/** Provides a component with callbacks that open pages of the client and of the classic site. */
export const WithNavigation = () =>
  pureWrapper('WithNavigation', ({ isSavePageStateBeforeNavigate }: NavigationOptions) => {
    const method = isSavePageStateBeforeNavigate ? 'navigateWithSavedState' : 'navigate';
    return {
      onNavigate({ url, nextPageState }: { url: string; nextPageState?: HistoryState }) {
        SpaNavigator[method]({ spaUrl: url, nextPageState });
      },
      onNavigateClassic({ url }: { url: string }) {
        if (isSafeAddress(url)) ClassicNavigator[method]({ classicUrl: url });
        else console.error(`This address may not be opened: ${maskSecrets(url)}`);
      },
    };
  });
