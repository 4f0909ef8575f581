/*
 * Importing this module registers the messages about punches, so the punch service imports it
 * without using a name from it.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    geoLocIsRequired:
      'Your location is needed to clock in or out. Turn on location, then try again.',
    punchKept: 'It’s kept on this phone, and sent once you’re online again.',
    punchNotStored: 'Your punch couldn’t be saved on this phone. Try again.',
  },
});
