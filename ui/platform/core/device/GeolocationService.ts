import { Device } from '../shell/Device';
import { SHELL_VERSIONS, type ShellPermission, whenShellReady } from '../shell/ShellBridge';
import { explainLocationError, type LocationError } from './locationErrors';

const NO_PERMISSIONS: LocationError = 'NO_PERMISSIONS';
const NOT_PRECISE: LocationError = 'BAD_GEOLOCATION_ACCURACY_SETTINGS';

export const GeolocationService = {
  /** Makes iPhones ask for the location permission now, and not at the first punch. */
  async start() {
    if (!Device.mobile || !Device.ios) return;
    await whenShellReady();
    GeolocationService.getHighAccuracyPosition({ maximumAge: 0 }).catch(() => {});
  },

  /** Rejects with a text for the user, or with an error of the phone shell's. */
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
      // Ignores the error of Android 6, which can't report the permission before the user was asked for it.
      if (device.platform !== 'Android' || !device.version.startsWith('6.')) throw error;
      status = 'notRequested';
    }
    if (status === 'notRequested') status = await permissions.request('location');
    if (status !== 'granted' && status !== 'grantedWhenInUse') throw NO_PERMISSIONS;
  },

  /** Asks the user to turn on precise location, where the phone lets an app do so. */
  async ensureLocationEnabledWithHighAccuracy() {
    const { locationAccuracy } = getShell();
    if (Device.desktop || !GeolocationService.isGeolocationPluginsAvailable()) return;
    if (!(await locationAccuracy.canRequest())) return;
    await locationAccuracy.request().catch(() => {
      throw NOT_PRECISE;
    });
  },

  getLocationAuthorisationStatus: async () => getShell().permissions.getStatus('location'),

  /** Whether the phone shell asks for the location permission; in older shells the web view does. */
  isGeolocationPluginsAvailable: () => Device.hasCompatibleVersion(SHELL_VERSIONS.geolocation),

  calculateDistance,
  calculateZoomLevel,
};

function getShell() {
  if (!window.shellBridge) throw 'The phone shell has not been initialised.';
  return window.shellBridge;
}

interface PositionOptions {
  /** How long to wait until the phone's position is accurate enough, in ms. */
  timeout?: number;
  /** The greatest age of a position that the phone may report, in ms. */
  maximumAge?: number;
  /** How far the phone's real position may be from the reported one, in metres. */
  minAccuracy?: number;
}

/** Follows the phone's position until it is accurate enough. Rejects with a `LocationError`. */
function watchPosition(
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

const EARTH_RADIUS = 6_371_000;
/** Metres that a pixel shows at the equator on a map of zoom level 0. */
const METRES_PER_PIXEL = 156543.03392;

interface Point {
  latitude: number;
  longitude: number;
}

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance along the earth's surface, in metres. */
function calculateDistance(from: Point, to: Point) {
  const height = Math.sin(toRadians(to.latitude - from.latitude) / 2);
  const width = Math.sin(toRadians(to.longitude - from.longitude) / 2);
  const shrinking = Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude));
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(height ** 2 + shrinking * width ** 2));
}

/** The map's zoom level at which a distance in metres fills a size in pixels. */
function calculateZoomLevel(size: number, distance: number, latitude: number) {
  const scale = METRES_PER_PIXEL * Math.cos(toRadians(latitude));
  return Math.floor(Math.log2(scale / (distance / size)));
}
