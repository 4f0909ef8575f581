/*
 * Registers the toggle button's label, whose placeholder takes the child count.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { countDirectlyBelow: '{count} directly below' },
});
