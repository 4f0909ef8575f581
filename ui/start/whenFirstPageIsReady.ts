import { getFeature } from '../platform/app/shell/views/featureArea';
import { Spinner } from '../platform/components/display/Spinner';

/** The maximum time to wait for the first page, in ms. It might never stop loading. */
const MAX_WAIT = 10_000;
/** How long the page has to be without loading parts to count as ready, in ms. */
const IDLE_TIME = 100;
const LOADING = `[${Spinner.DATA_LOADING_INDICATOR}], [aria-busy="true"]`;

let ready: Promise<void> | undefined;

/** Resolves when the first page can be used: it is rendered, and no part of it is still loading. */
export function whenFirstPageIsReady() {
  ready ??= waitForPage();
  return ready;
}

async function waitForPage() {
  const feature = getFeature();
  await new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      observer.disconnect();
      resolve();
    };
    const look = () => {
      const isLoading = feature.querySelector(LOADING);
      clearTimeout(calm);
      // Waits a moment, since a page may look finished before its next part begins to load.
      if (feature.hasChildNodes() && !isLoading) calm = setTimeout(end, IDLE_TIME);
    };
    let calm: ReturnType<typeof setTimeout> | undefined;
    const timer = setTimeout(end, MAX_WAIT);
    const observer = new MutationObserver(look);
    observer.observe(feature, {
      childList: true,
      subtree: true,
      attributeFilter: ['aria-busy'],
    });
    look();
  });
}
