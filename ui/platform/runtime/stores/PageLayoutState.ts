import { atom } from 'nanostores';

const HIDDEN_KEY = 'isGlobalHeaderHidden';
const COMPONENT_KEY = 'customRenderer.componentKey';
const PROPS_KEY = 'customRenderer.componentProps';

export interface CustomRenderer {
  componentKey: string;
  componentProps: Record<string, unknown>;
}

const isGlobalHeaderHidden = atom(sessionStorage.getItem(HIDDEN_KEY) === 'true');
const customRenderer = atom<CustomRenderer>({
  componentKey: sessionStorage.getItem(COMPONENT_KEY) ?? '',
  componentProps: readProps(),
});

function readProps() {
  try {
    return JSON.parse(sessionStorage.getItem(PROPS_KEY) ?? '{}') ?? {};
  } catch {
    return {};
  }
}

/** What a page changes about the site's layout; it lasts as long as the browser tab. */
export const PageLayoutState = {
  isGlobalHeaderHidden,
  customRenderer,

  setGlobalHeaderHidden(hidden: boolean) {
    isGlobalHeaderHidden.set(hidden);
    sessionStorage.setItem(HIDDEN_KEY, JSON.stringify(hidden));
    for (const id of ['_header', 'mini-header-portal']) {
      document.getElementById(id)?.classList.toggle('hidden', hidden);
    }
  },

  resetGlobalHeaderHidden() {
    PageLayoutState.setGlobalHeaderHidden(false);
    sessionStorage.removeItem(HIDDEN_KEY);
  },

  setCustomRenderer({ componentKey = '', componentProps = {} }: Partial<CustomRenderer> = {}) {
    customRenderer.set({ componentKey, componentProps });
    sessionStorage.setItem(COMPONENT_KEY, componentKey);
    sessionStorage.setItem(PROPS_KEY, JSON.stringify(componentProps));
  },

  resetCustomRenderer() {
    PageLayoutState.setCustomRenderer();
    sessionStorage.removeItem(COMPONENT_KEY);
    sessionStorage.removeItem(PROPS_KEY);
  },
};
