import { getTodayAt, HALDEN } from './companies';
import { startOfWeek } from './timeOff';

/** People who work on something from a day on. */
export interface StoredAssignment {
  id: string;
  company_id: number;
  account_ids: number[];
  /** The key set by which all of them were chosen at once. */
  keys_ref: string | null;
  /** A project. */
  cost_center_id: number;
  /** A day: YYYY-MM-DD. */
  from: string;
  /** The document with the order. */
  work_order_id?: number;
}

export function createAssignments() {
  const first: StoredAssignment = {
    id: 'harbor',
    company_id: HALDEN,
    account_ids: [1002, 1003],
    keys_ref: null,
    cost_center_id: 10_008,
    from: startOfWeek(getTodayAt(1)).add({ weeks: 3 }).toString(),
  };
  return new Map([[first.id, first]]);
}
