/*
 * Adds the English texts for identity numbers to the `core` and `employee` groups.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { delete: 'Delete' },
  employee: {
    primaryIdNumber: 'National ID number',
    primaryIdNumberType: 'Type of national ID number',
    ssnvs: { ssnvsLink: 'Verify this number' },
  },
});
