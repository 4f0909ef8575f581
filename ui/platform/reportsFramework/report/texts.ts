/*
 * Registers the wording of two `reports` texts about the rows' density.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    dataSection: 'Height of the rows',
    densityErrorMessage: 'The density couldn’t be saved. It stays until you leave the page.',
  },
});
