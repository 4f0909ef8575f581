import { ObjectScrollerCarouselView } from './ObjectScrollerCarouselView';
import { withObjectScroller } from './withObjectScroller';

/** Steps through the objects with which the page was opened. */
export const ObjectScrollerCarousel = withObjectScroller()(ObjectScrollerCarouselView);
