import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';

/** Loaded on demand, since few pages are opened with several objects. */
export const PageObjectScroller = onDemand<{ objectIdParameter?: string }>(
  async () =>
    (await loadPart(import('../../objectScroller/ObjectScrollerCarousel'))).ObjectScrollerCarousel,
);
