import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';

/** Buttons that step through the page's objects. Loaded on demand, since most pages have only one. */
export const PageObjectScroller = onDemand<{ objectIdParameter?: string }>(
  async () =>
    (await loadPart(import('../../objectScroller/ObjectScrollerCarousel'))).ObjectScrollerCarousel,
);
