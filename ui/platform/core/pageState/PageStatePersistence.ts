import { BaseService } from '../http/BaseService';
import { classicHost } from '../navigation/classicHost';
import { Router } from '../router/Router';

/** The parameters of the screen on top of the host's stack. */
const HOST_PARAMETERS = '/ui/screen/stack/top/parameters';

/** By key. */
export type PageState = Record<string, unknown>;

/** Where the state of a page waits for the user to return. */
export interface PageStatePersistence {
  /** Null when the page has nothing to keep. */
  saveState(state: PageState | null): unknown;
  /** Nothing when the key has no state. */
  getSavedStateFragmentAndClear(key: string): unknown;
}

/** Keeps it in the page's history entry. */
export const RouterPageStatePersistence: PageStatePersistence = {
  saveState(state) {
    try {
      Router.update(null, { _savedState: state });
    } catch (error) {
      console.warn('The state of the page does not fit into its history entry whole.', error);
      saveWhatFits(state ?? {});
    }
  },

  getSavedStateFragmentAndClear(key) {
    const { [key]: fragment, ...rest } = Router.getStateProperty('_savedState') ?? {};
    if (fragment !== undefined) Router.update(null, { _savedState: rest });
    return fragment;
  },
};

/** Browsers refuse an entry that is too big, or that holds a function or an element. */
function saveWhatFits(state: PageState) {
  let kept: PageState = {};
  Router.update(null, { _savedState: kept });
  for (const [key, fragment] of Object.entries(state)) {
    const next = { ...kept, [key]: fragment };
    try {
      Router.update(null, { _savedState: next });
      kept = next;
    } catch {
      console.warn(`The page will forget its "${key}".`);
    }
  }
}

const service = new BaseService();

/** Keeps it with the classic page around the client, as texts. */
export const HostPageStatePersistence: PageStatePersistence = {
  saveState(state) {
    const texts = Object.entries(state ?? {}).map(([key, value]) => [key, JSON.stringify(value)]);
    const parameters = Object.fromEntries(texts);
    return service.post(HOST_PARAMETERS, parameters, undefined, { isBackground: true });
  },

  getSavedStateFragmentAndClear(key) {
    const text = classicHost.getScreenParam(key, undefined, true);
    if (!text) return undefined;
    try {
      return JSON.parse(text);
    } catch (error) {
      console.error(`The saved state of "${key}" can't be read.`, error);
      return undefined;
    }
  },
};
