import { User } from '@tovu/runtime';
import { StorageService } from '../storage/StorageService';
import type { EinRecord } from '../user/PunchConfig';
import { DEVICE_KEYS } from '../user/UserConfig';

/** The cost centers that a user last chose in one picker of the time clock, the latest first. */
export interface RecentCostCenters {
  /** The position of the cost center picker among those that the time clock shows. */
  id: number;
  ein_id?: number;
  values: { object_id: number; label?: string }[];
}

export const CostCenterMruService = {
  getCostCentersMru: (accountId: string | number) =>
    StorageService.getAsync<RecentCostCenters[]>(DEVICE_KEYS.USER_CC_MRU + accountId),

  saveCostCentersMru: (entries: RecentCostCenters[]) =>
    StorageService.setAsync(DEVICE_KEYS.USER_CC_MRU + User.account_id, entries),

  /** The recently used cost centers of one employer, or all when the employer isn't known. */
  filterByEin<T extends RecentCostCenters[] | null | undefined>(
    entries: T,
    ein?: EinRecord | null,
  ) {
    if (!entries || !ein?.id) return entries;
    return entries.filter(({ ein_id }) => ein_id === ein.id);
  },
};
