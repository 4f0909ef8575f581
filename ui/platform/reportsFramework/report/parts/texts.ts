/*
 * Registers two texts under `reports`; `useRowDensity` shows the second when saving fails.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    dataSection: 'Table height',
    densityErrorMessage: 'The row height couldn’t be saved. It stays until you leave the page.',
  },
});
