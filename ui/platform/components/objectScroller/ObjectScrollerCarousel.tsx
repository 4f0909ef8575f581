import { ObjectScrollerCarouselView } from './ObjectScrollerCarouselView';
import { withObjectScroller } from './withObjectScroller';

/** Buttons that step through the objects, such as employees, with which the page was opened. */
export const ObjectScrollerCarousel = withObjectScroller()(ObjectScrollerCarouselView);
