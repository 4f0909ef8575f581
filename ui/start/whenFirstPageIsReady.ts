import { getFeature } from '../platform/app/shell/views/featureArea';
import { Spinner } from '../platform/components/display/Spinner';

/** A page that never ends loading has to do without the rest no longer than this, in ms. */
const PATIENCE = 10_000;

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
      const isLoading = feature.querySelector(`[${Spinner.DATA_LOADING_INDICATOR}]`);
      if (feature.hasChildNodes() && !isLoading) end();
    };
    const timer = setTimeout(end, PATIENCE);
    const observer = new MutationObserver(look);
    observer.observe(feature, { childList: true, subtree: true });
    look();
  });
  // What the page does next comes first.
  await new Promise((resolve) => setTimeout(resolve, 100));
}
