/*
 * Turns the codes of a failed position search into texts for the user; `./texts` is imported just
 * to register those texts.
 */
import { localize } from '@tovu/i18n';
import './texts';

const MESSAGES = {
  NO_PERMISSIONS: 'core.noPermissions',
  BAD_GEOLOCATION_ACCURACY_SETTINGS: 'core.badGeolocationAccuracySettings',
  REACHED_TIMEOUT: 'core.reachedTimeout',
  PERMISSIONS_NOT_REQUESTED: 'core.permissionsNotRequested',
  USER_DECLINED_LOCATION_ENABLING: 'core.userDeclinedLocationEnabling',
  GEOLOCATION_DISABLED: 'core.geolocationIsDisabled',
} as const;

export type LocationError = keyof typeof MESSAGES;

/** The text for a `LocationError`. Errors of the phone shell are returned unchanged. */
export function explainLocationError(failure: unknown) {
  // Checks own keys only, so a shell error such as "toString" isn't mistaken for a code through
  // the object's prototype.
  const isOwn = typeof failure === 'string' && Object.hasOwn(MESSAGES, failure);
  return isOwn ? localize(MESSAGES[failure as LocationError]) : failure;
}
