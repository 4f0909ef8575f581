/*
 * Passes two labels under `core` to `addTexts` and exports the result.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { myProfile: 'My profile', payPeriodProfile: 'Pay period profile' },
});
