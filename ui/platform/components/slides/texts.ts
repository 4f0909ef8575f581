/*
 * Registers the texts that the sliders and steppers look up by path, such as `core.slider.page`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    slider: {
      nextFrame: 'Next',
      page: 'Page {number}',
      prevFrame: 'Previous',
    },
    leftScroll: 'Scroll left',
    rightScroll: 'Scroll right',
  },
  actions: { close: 'Close', showMore: 'Show more' },
});
