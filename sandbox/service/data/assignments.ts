import { getTodayAt, HALDEN } from './companies';
import { startOfWeek } from './timeOff';

/** Employees who work on a project from a given day. */
export interface StoredAssignment {
  id: string;
  company_id: number;
  account_ids: number[];
  /** The key set by which the employees were selected together, if any. */
  keys_ref: string | null;
  /** A project. */
  cost_center_id: number;
  /** A day: YYYY-MM-DD. */
  from: string;
  /** The document with the work order. */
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
