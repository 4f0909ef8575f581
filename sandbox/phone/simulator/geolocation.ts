/*
 * Simulates the browser's geolocation from the position and permission in the settings. Each watch
 * polls them every 500 ms, so a change shows up in the app while it runs, and a single request is
 * a watch that clears itself after its first report.
 */
import { getSettings } from './settings';

const watches = new Map<number, { fixes?: number; timeout?: number }>();
let lastId = 0;

export const geolocation: Geolocation = {
  watchPosition(onFix, onError, options = {}) {
    const watch: { fixes?: number; timeout?: number } = {};
    lastId += 1;
    watches.set(lastId, watch);
    const locate = () => {
      const { permissions, position } = getSettings();
      if (!permissions.location.startsWith('granted')) {
        window.clearInterval(watch.fixes);
        onError?.(failure(1, 'User denied Geolocation'));
      } else if (position) {
        // The time-out covers only the wait for the first fix. Without a position nothing is
        // reported, so it runs on.
        window.clearTimeout(watch.timeout);
        onFix(fix(position));
      }
    };
    watch.fixes = window.setInterval(locate, 500);
    if (options.timeout !== undefined) {
      const end = () => onError?.(failure(3, 'Timeout expired'));
      watch.timeout = window.setTimeout(end, options.timeout);
    }
    return lastId;
  },
  clearWatch(id) {
    window.clearInterval(watches.get(id)?.fixes);
    window.clearTimeout(watches.get(id)?.timeout);
    watches.delete(id);
  },
  getCurrentPosition(onFix, onError, options) {
    // Uses the id declared below. That works because watchPosition reports only from timers, never
    // before it has returned.
    const end = <T>(report?: ((value: T) => void) | null) => {
      return (value: T) => {
        geolocation.clearWatch(id);
        report?.(value);
      };
    };
    const id = geolocation.watchPosition(end(onFix), end(onError), options);
  },
};

function fix(position: { latitude: number; longitude: number; accuracy: number }) {
  const none = { altitude: null, altitudeAccuracy: null, heading: null, speed: null };
  const coords = { ...position, ...none, toJSON: () => position };
  return { coords, timestamp: Date.now(), toJSON: () => ({ coords: position }) };
}

function failure(code: number, message: string): GeolocationPositionError {
  return { code, message, PERMISSION_DENIED: 1, POSITION_UNAVAILABLE: 2, TIMEOUT: 3 };
}
