/*
 * Hands `addTexts` the default wording for the keys that these rows and editors localize. `{0}`
 * marks the place of the first listed argument, such as the number of ticked options.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { allDisplay: 'All', totals: 'Totals', vendor: 'vendor' },
  reports: { additionalOptionsN: 'Additional options: {0}' },
  survey: { editorStrings: { pv: { subvertical: 'Subvertical', vertical: 'Vertical' } } },
  time: {
    attestationCategory: 'Attestation category',
    attestationOnly: 'Attestation only',
    customPunch: 'Custom punch',
    endOfShift: 'End of shift',
    punchIn: 'Clock in',
    punchOut: 'Clock out',
  },
});
