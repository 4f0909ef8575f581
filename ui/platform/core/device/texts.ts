/*
 * Registers the texts for failed position searches when the module is loaded. The keys under
 * `core` have to match the `core.` names in `locationErrors.ts`, which looks them up by those
 * strings.
 */
import { addTexts } from '../i18n/addTexts';

export const texts = addTexts({
  core: {
    noPermissions: 'Worvio isn’t allowed to use your location. Allow it in your phone’s settings.',
    badGeolocationAccuracySettings:
      'Your location isn’t precise enough. Turn on precise location, then try again.',
    reachedTimeout: 'Your location couldn’t be found in time. Try again.',
    permissionsNotRequested: 'Worvio hasn’t asked for your location yet. Try again.',
    userDeclinedLocationEnabling: 'Location is turned off. Turn it on, then try again.',
    geolocationIsDisabled: 'Location is turned off for this app. Turn it on, then try again.',
  },
});
