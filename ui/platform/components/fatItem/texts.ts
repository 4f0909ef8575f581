/*
 * Registers the accordion's texts; labelOfItem puts two labels side by side.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { labelOfItem: '{0} {1}', viewDetails: 'View details' },
});
