import { Device } from '../shell/Device';
import { SHELL_VERSIONS, type ShellPermission, whenShellReady } from '../shell/ShellBridge';
import { explainLocationError, type LocationError } from './locationErrors';
import { calculateDistance, calculateZoomLevel } from './mapMath';
import { type PositionOptions, watchPosition } from './watchPosition';

const NO_PERMISSIONS: LocationError = 'NO_PERMISSIONS';
const NOT_PRECISE: LocationError = 'BAD_GEOLOCATION_ACCURACY_SETTINGS';

export const GeolocationService = {
  /** On iPhones the system's question comes now, and not with the first punch. */
  async start() {
    if (!Device.mobile || !Device.ios) return;
    await whenShellReady();
    GeolocationService.getHighAccuracyPosition({ maximumAge: 0 }).catch(() => {});
  },

  /** Rejects with a text for the user, or with an error of the shell's. */
  async getHighAccuracyPosition(options?: PositionOptions) {
    try {
      if (Device.hybrid) {
        await GeolocationService.ensureApplicationHasAccessToLocation();
        if (!Device.ios) await GeolocationService.ensureLocationEnabledWithHighAccuracy();
      }
      const { geolocation } = window.shellBridge ?? navigator;
      return await watchPosition(geolocation, options);
    } catch (failure) {
      throw explainLocationError(failure);
    }
  },

  async ensureApplicationHasAccessToLocation() {
    const { device, permissions } = getShell();
    if (!GeolocationService.isGeolocationPluginsAvailable()) return;
    let status: ShellPermission;
    try {
      status = await GeolocationService.getLocationAuthorisationStatus();
    } catch (error) {
      // Android 6 can't say before it has asked.
      if (device.platform !== 'Android' || !device.version.startsWith('6.')) throw error;
      status = 'notRequested';
    }
    if (status === 'notRequested') status = await permissions.request('location');
    if (status !== 'granted' && status !== 'grantedWhenInUse') throw NO_PERMISSIONS;
  },

  /** Has the user turn on precise location where an app may ask for that. */
  async ensureLocationEnabledWithHighAccuracy() {
    const { locationAccuracy } = getShell();
    if (Device.desktop || !GeolocationService.isGeolocationPluginsAvailable()) return;
    if (!(await locationAccuracy.canRequest())) return;
    await locationAccuracy.request().catch(() => {
      throw NOT_PRECISE;
    });
  },

  getLocationAuthorisationStatus: async () => getShell().permissions.getStatus('location'),

  /** Older shells leave the questions to the web view. */
  isGeolocationPluginsAvailable: () => Device.hasCompatibleVersion(SHELL_VERSIONS.geolocation),

  calculateDistance,
  calculateZoomLevel,
};

function getShell() {
  if (!window.shellBridge) throw 'The phone shell has not been initialised.';
  return window.shellBridge;
}
