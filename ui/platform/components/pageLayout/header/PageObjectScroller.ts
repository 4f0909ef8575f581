import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';

/**
 * Buttons that step through the employees, or other objects, that the user has selected for the page. Loaded
 * on demand, since most pages show only one object.
 */
export const PageObjectScroller = onDemand<{ objectIdParameter?: string }>(
  async () =>
    (await loadPart(import('../../objectScroller/ObjectScrollerCarousel'))).ObjectScrollerCarousel,
);
