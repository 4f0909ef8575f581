import { localize } from '@tovu/i18n';
import { createTaskQueue } from '../../../core/async/createTaskQueue';
import { GeolocationService } from '../../../core/device/GeolocationService';
import { StorageService } from '../../../core/storage/StorageService';
import type { EinRecord, PunchButton } from '../../../core/user/PunchConfig';
import { DEVICE_KEYS, type UserConfig } from '../../../core/user/UserConfig';
import { UserConfigService } from '../../../core/user/UserConfigService';
import { type Attendance, createCustomPunch, type OfflinePunch } from './ClockUtils';
import { PunchList } from './PunchList';
import './texts';

/** How long the user waits at most for the location of a punch that is stored already, in ms. */
const PATIENCE = 3000;

type Place = Pick<OfflinePunch, 'latitude' | 'longitude'>;

class PlaceMissing extends Error {}

/** Creates punches on the phone, and stores them until the company's site takes them over. */
export class OfflinePunchServiceClass {
  private userConfig?: UserConfig;
  private ein?: EinRecord;
  private punches?: PunchList;
  private place?: Promise<Place>;
  private readonly inTurn = createTaskQueue();

  /**
   * Returns the stored punches, after all punches in progress are stored. Rejects if they can't be read,
   * which doesn't mean that there are none.
   */
  getUserPunches() {
    return this.inTurn(async () => (await this.getList()).read());
  }

  /**
   * Stores a punch with the time of this call, however long storing takes. Rejects with an error whose
   * message is meant for the user.
   */
  async savePunch(button: PunchButton, fields: Partial<OfflinePunch> = {}) {
    const instant = Temporal.Now.instant();
    try {
      const { punch, putAt } = await this.inTurn(() => this.store(button, fields, instant));
      if (!putAt) return punch;
      const patience = new Promise<OfflinePunch>((resolve) => {
        setTimeout(resolve, PATIENCE, punch);
      });
      return await Promise.race([this.addPlace(punch, putAt), patience]);
    } catch (cause) {
      if (cause instanceof PlaceMissing) throw cause;
      throw new Error(localize('core.punchNotStored'), { cause });
    }
  }

  /** Selects the employer to punch for. Does nothing if the user may not punch for that employer. */
  async setUserCurrentEIN(id: number | string) {
    const { user, punchConfig } = await this.getUserConfig();
    const ein = punchConfig?.offline_punch_eins?.find((other) => other.id === Number(id));
    if (!ein) return undefined;
    await StorageService.setAsync(DEVICE_KEYS.CURRENT_EIN + user?.userId, ein);
    this.ein = ein;
    return ein;
  }

  /** Returns the selected employer, or else the user's own. It stays the same until the user selects another. */
  async getUserCurrentEIN(): Promise<EinRecord> {
    const { user } = await this.getUserConfig();
    if (this.ein) return this.ein;
    const key = DEVICE_KEYS.CURRENT_EIN + user?.userId;
    const chosen = await StorageService.getAsync<EinRecord>(key).catch(console.error);
    this.ein ??= chosen || user?.ein || {};
    return this.ein;
  }

  async getUserPunchConfig() {
    const userConfig = await this.getUserConfig().catch(() => undefined);
    return userConfig?.punchConfig;
  }

  getUserAttendance() {
    return StorageService.getAsync<Attendance>(DEVICE_KEYS.ATTENDANCE);
  }

  getMruCostCenters() {
    return StorageService.getAsync(DEVICE_KEYS.CC_MRU);
  }

  getClockCostCenters() {
    return StorageService.getAsync(DEVICE_KEYS.CLOCK_CC);
  }

  private async getUserConfig() {
    this.userConfig ??= await UserConfigService.loadConfig();
    if (!this.userConfig) throw new Error('Nobody has signed in on this phone.');
    return this.userConfig;
  }

  private async getList() {
    const { user } = await this.getUserConfig();
    this.punches ??= new PunchList(user?.person_id || user?.userId || '');
    return this.punches;
  }

  /** Stores a punch before its location is known, unless the company checks where the user is. */
  private async store(
    button: PunchButton,
    fields: Partial<OfflinePunch>,
    instant: Temporal.Instant,
  ) {
    const userConfig = await this.getUserConfig();
    const ein = await this.getUserCurrentEIN();
    const putAt = (place?: Place) =>
      createCustomPunch(button, userConfig, ein, { ...fields, ...place }, instant);
    const isPlaceRequired = userConfig.punchConfig?.check_distance;
    const punch = putAt(isPlaceRequired ? await this.requirePlace() : undefined);
    const punches = await this.getList();
    await punches.add(punch);
    return { punch, putAt: isPlaceRequired ? undefined : putAt };
  }

  private async addPlace(punch: OfflinePunch, putAt: (place: Place) => OfflinePunch) {
    try {
      const placed = putAt(await this.locate());
      const punches = await this.getList();
      await punches.replace(punch, placed);
      return placed;
    } catch (reason) {
      console.warn('The punch stays without a position', reason);
      return punch;
    }
  }

  private requirePlace() {
    return this.locate().catch((reason) => {
      throw new PlaceMissing(
        typeof reason === 'string' ? reason : localize('core.geoLocIsRequired'),
      );
    });
  }

  /** Simultaneous punches share one request for the phone's location, so the user is asked only once. */
  private locate() {
    this.place ??= GeolocationService.getHighAccuracyPosition()
      .then(({ coords: { latitude, longitude } }) => ({ latitude, longitude }))
      .finally(() => {
        this.place = undefined;
      });
    return this.place;
  }
}

export const OfflinePunchService = new OfflinePunchServiceClass();
