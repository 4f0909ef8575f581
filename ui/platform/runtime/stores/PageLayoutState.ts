/*
 * Keeps a page's layout changes in atoms for subscribers and mirrors them in session entries, from
 * which the atoms start when the module is loaded again. Each setter updates its atom before it
 * writes, and each reset goes through the setter first, so subscribers see the default before the
 * entries are cleared.
 */
import { atom } from 'nanostores';
import { isObject } from '../objects/objectUtils';
import { readEntry, writeEntry } from './sessionEntries';

const HIDDEN_KEY = 'isGlobalHeaderHidden';
const COMPONENT_KEY = 'customRenderer.componentKey';
const PROPS_KEY = 'customRenderer.componentProps';

export interface CustomRenderer {
  componentKey: string;
  componentProps: Record<string, unknown>;
}

/**
 * Only the exact text `true` hides the header; a missing entry or `false` shows it.
 */
const isGlobalHeaderHidden = atom(readEntry(HIDDEN_KEY) === 'true');
const customRenderer = atom<CustomRenderer>({
  componentKey: readEntry(COMPONENT_KEY) ?? '',
  componentProps: readProps(),
});

/**
 * Runs while the module loads, so unreadable JSON must not throw here. Parsed lists, null and
 * plain values also become `{}`.
 */
function readProps() {
  try {
    const props: unknown = JSON.parse(readEntry(PROPS_KEY) ?? '{}');
    return isObject(props) ? props : {};
  } catch {
    return {};
  }
}

/** Changes that a page has made to the site's layout. They last as long as the browser tab. */
export const PageLayoutState = {
  isGlobalHeaderHidden,
  customRenderer,

  setGlobalHeaderHidden(hidden: boolean) {
    isGlobalHeaderHidden.set(hidden);
    writeEntry(HIDDEN_KEY, JSON.stringify(hidden));
    // Passing `hidden` to `toggle` sets the class instead of inverting it, so repeated calls are
    // harmless.
    for (const id of ['_header', 'mini-header-portal']) {
      document.getElementById(id)?.classList.toggle('hidden', hidden);
    }
  },

  resetGlobalHeaderHidden() {
    PageLayoutState.setGlobalHeaderHidden(false);
    writeEntry(HIDDEN_KEY);
  },

  setCustomRenderer({ componentKey = '', componentProps = {} }: Partial<CustomRenderer> = {}) {
    customRenderer.set({ componentKey, componentProps });
    writeEntry(COMPONENT_KEY, componentKey);
    writeEntry(PROPS_KEY, JSON.stringify(componentProps));
  },

  resetCustomRenderer() {
    PageLayoutState.setCustomRenderer();
    writeEntry(COMPONENT_KEY);
    writeEntry(PROPS_KEY);
  },
};
