import type { LocationError } from './locationErrors';

export interface PositionOptions {
  /** How long to wait for an accurate fix, in ms. */
  timeout?: number;
  /** The oldest fix that the platform may answer with, in ms. */
  maximumAge?: number;
  /** The radius in metres within which a fix has to be. */
  minAccuracy?: number;
}

/** Follows the position until it is accurate enough. Rejects with a `LocationError`. */
export function watchPosition(
  geolocation: Geolocation,
  { timeout = 12_000, maximumAge = 3000, minAccuracy = 70 }: PositionOptions = {},
) {
  return new Promise<GeolocationPosition>((resolve, reject) => {
    let hasFix = false;
    const end = () => {
      geolocation.clearWatch(watch);
      clearTimeout(timer);
    };
    const fail = (error: LocationError) => {
      end();
      reject(error);
    };
    const timer = setTimeout(
      () => fail(hasFix ? 'BAD_GEOLOCATION_ACCURACY_SETTINGS' : 'REACHED_TIMEOUT'),
      timeout,
    );
    const watch = geolocation.watchPosition(
      (position) => {
        hasFix = true;
        if (position.coords.accuracy > minAccuracy) return;
        end();
        resolve(position);
      },
      (error) => {
        console.warn('The position could not be found', error);
        fail(error.code === 1 ? 'GEOLOCATION_DISABLED' : 'REACHED_TIMEOUT');
      },
      { enableHighAccuracy: true, timeout, maximumAge },
    );
  });
}
