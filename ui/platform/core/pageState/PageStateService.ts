import { classicHost } from '../navigation/classicHost';
import type { DirtyStatePlugin } from '../unsavedChanges/DirtyStatePlugin';
import { DirtyStateService } from '../unsavedChanges/DirtyStateService';
import {
  HostPageStatePersistence,
  type PageState,
  type PageStatePersistence,
  RouterPageStatePersistence,
} from './PageStatePersistence';
import { PAGE_STATE_KEYS } from './pageStateKeys';

const REPORT_PATTERN = DirtyStateService.POSITIVE_CHEK_PATTERN.PRIMARY_DISCARD;

interface SaveOptions {
  /** Keys of the parts of the page whose state isn't saved. */
  excludeSavedStateKeys?: readonly string[];
}

/** Makes a service that stores the state of pages through the given functions. */
export function PageStateServiceBuilder({
  persistenceApi,
}: {
  persistenceApi: PageStatePersistence;
}) {
  const callbacks = new Map<string, () => unknown>();

  const service = {
    KEYS: PAGE_STATE_KEYS,

    /** The callback returns the state to restore when the user comes back, or a promise of it. */
    onSaveState({ key, onSaveState }: { key: string; onSaveState: () => unknown }) {
      checkKey(key);
      callbacks.set(key, onSaveState);
    },

    offSaveState(key: string) {
      checkKey(key);
      callbacks.delete(key);
    },

    /**
     * Whether the page's saved state includes the unsaved changes that the plugin reports. Only reports save
     * these: other pages save how they looked, but not what the user typed.
     */
    holdsChangesOf(plugin: DirtyStatePlugin) {
      const isReport = plugin.getPositiveCheckPattern() === REPORT_PATTERN;
      return isReport && callbacks.has(PAGE_STATE_KEYS.WITH_REPORT_API);
    },

    /** The state saved under the key. Only the first call gets it; later ones get an empty record. */
    getSavedStateOnce(key: string): unknown {
      checkKey(key);
      return persistenceApi.getSavedStateFragmentAndClear(key) ?? {};
    },

    /** Never rejects, since a state that can't be saved must not keep the user on the page. */
    async saveState(options?: SaveOptions) {
      try {
        await persistenceApi.saveState(await service.getStateToSave(options));
      } catch (error) {
        console.error('Unable to save state', error);
      }
    },

    async getStateToSave({ excludeSavedStateKeys = [] }: SaveOptions = {}) {
      const asked = [...callbacks].filter(([key]) => !excludeSavedStateKeys.includes(key));
      const states = asked.map(async ([key, getState]) => [key, await getState()] as const);
      const entries = await Promise.all(states);
      return entries.length ? (Object.fromEntries(entries) satisfies PageState) : null;
    },
  };
  return service;
}

function checkKey(key: string) {
  if (Object.values<string>(PAGE_STATE_KEYS).includes(key)) return;
  throw new Error(`[PageStateServiceBuilder] Unknown key ${key}`);
}

function getPersistence() {
  return classicHost.isInClassicHost() ? HostPageStatePersistence : RouterPageStatePersistence;
}

/** Saves a page's state when the user leaves it, and returns that state once when the user comes back. */
export const PageStateService = PageStateServiceBuilder({
  persistenceApi: {
    saveState: (state) => getPersistence().saveState(state),
    getSavedStateFragmentAndClear: (key) => getPersistence().getSavedStateFragmentAndClear(key),
  },
});
