import { createTaskQueue } from '../../../core/async/createTaskQueue';
import { StorageService } from '../../../core/storage/StorageService';
import { DEVICE_KEYS } from '../../../core/user/UserConfig';
import type { OfflinePunch } from './ClockUtils';

/**
 * The punches of a user on the device, oldest first. Calls resolve after their changes are stored. The list
 * is read again before each change, since the previous page may still write to it. If it can't be read, new
 * punches are stored under a separate key, and added to the list later.
 */
export class PunchList {
  private readonly key: string;
  private readonly apartKey: string;
  private readonly inTurn = createTaskQueue();

  constructor(personId: string | number) {
    this.key = DEVICE_KEYS.PUNCHES + personId;
    this.apartKey = `newPunches:${personId}`;
  }

  /** Rejects when the stored list of punches can't be read. */
  read() {
    return this.inTurn(() => this.join());
  }

  add(punch: OfflinePunch) {
    return this.inTurn(async () => {
      const punches = await this.join().catch(() => undefined);
      if (punches) await StorageService.setAsync(this.key, [...punches, punch]);
      else await this.keepApart(punch);
    });
  }

  replace(punch: OfflinePunch, changed: OfflinePunch) {
    return this.inTurn(async () => {
      const punches = await this.join();
      if (!punches.some((other) => isSame(other, punch))) return;
      const next = punches.map((other) => (isSame(other, punch) ? changed : other));
      await StorageService.setAsync(this.key, next);
    });
  }

  private async join() {
    const punches = await readPunches(this.key);
    const apart = await readPunches(this.apartKey).catch(() => []);
    if (!apart.length) return punches;
    // `punches` contains some of `apart` already if the app was closed while it was joining both lists.
    const missing = apart.filter((punch) => !punches.some((other) => isSame(other, punch)));
    const joined = [...punches, ...missing];
    await StorageService.setAsync(this.key, joined);
    await StorageService.clear([this.apartKey]);
    return joined;
  }

  private async keepApart(punch: OfflinePunch) {
    const apart = await readPunches(this.apartKey);
    await StorageService.setAsync(this.apartKey, [...apart, punch]);
  }
}

/** Whether two entries are the same punch. The stored list may contain nulls, which stay in it. */
function isSame(one: OfflinePunch | null, other: OfflinePunch | null) {
  return one?.timestamp === other?.timestamp && one?.raw_type === other?.raw_type;
}

/** Reads a stored list. Any other stored value counts as an empty list. */
async function readPunches(key: string) {
  const stored = await StorageService.getAsync<OfflinePunch[]>(key);
  return Array.isArray(stored) ? stored : [];
}
