/*
 * Offers marker icons as functions, each of which builds a new object when it is called.
 */
import currentLocation from './currentLocation.png?inline';
import type { MarkerIcon } from './mapsLibrary';

export const Icons = {
  SMALL: (): MarkerIcon => ({ url: '/images/googlemap/red-small-dot2.png' }),
  CURRENT_LOCATION: (): MarkerIcon => ({
    url: currentLocation,
    scaledSize: { width: 32, height: 32 },
  }),
};
