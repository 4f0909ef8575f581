import { getFeature } from '../platform/app/shell/views/featureArea';
import { Spinner } from '../platform/components/display/Spinner';

/** A page that never ends loading has to do without the rest no longer than this, in ms. */
const PATIENCE = 10_000;
/** In ms, without anything on its way. */
const CALM = 100;
const LOADING = `[${Spinner.DATA_LOADING_INDICATOR}], [aria-busy="true"]`;

let ready: Promise<void> | undefined;

/** Fulfils once the first page can be used: it is drawn, and nothing in it is on its way any more. */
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
      // Between two of its parts a page may look finished for a moment.
      if (feature.hasChildNodes() && !isLoading) calm = setTimeout(end, CALM);
    };
    let calm: ReturnType<typeof setTimeout> | undefined;
    const timer = setTimeout(end, PATIENCE);
    const observer = new MutationObserver(look);
    observer.observe(feature, {
      childList: true,
      subtree: true,
      attributeFilter: ['aria-busy'],
    });
    look();
  });
}
