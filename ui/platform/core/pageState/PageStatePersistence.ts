import { BaseService } from '../http/BaseService';
import { classicHost } from '../navigation/classicHost';
import { Router } from '../router/Router';

/** The endpoint for parameters of the classic site's top screen, which store the page's state. */
const HOST_PARAMETERS = '/ui/screen/stack/top/parameters';

/** The saved state of a page: a value for each of its parts, by the part's key. */
export type PageState = Record<string, unknown>;

/** Stores the state of a page until the user returns. */
export interface PageStatePersistence {
  /** Stores the state of a page; null when no part of the page has a state. */
  saveState(state: PageState | null): unknown;
  /** Returns the saved state of a part of the page and removes it; `undefined` when there is none. */
  getSavedStateFragmentAndClear(key: string): unknown;
}

/** Stores a page's state in its history entry. */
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

/** Saves what the browser accepts: no state that is too big, or contains a function or an element. */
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

/** Stores a page's state with the classic page around the client, as JSON texts. */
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
