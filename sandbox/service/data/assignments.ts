import { getTodayAt, HALDEN } from './companies';
import { startOfWeek } from './timeOff';

/** Employees who work on a project from a given day. */
export interface StoredAssignment {
  id: string;
  company_id: number;
  account_ids: number[];
  /** The id of the stored search result from which the employees were selected, if any. */
  keys_ref: string | null;
  /** The id of the project, which is a cost center. */
  cost_center_id: number;
  /** The employees' first day on the project, as YYYY-MM-DD. */
  from: string;
  /** The id of the document with the work order for the project. */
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
