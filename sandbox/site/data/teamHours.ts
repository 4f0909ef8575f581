import { loadCounters } from './counters';
import type { Sample } from './isLike';
import { readList, siteService } from './siteService';

/** The hours that an employee has worked in one job. */
export interface TeamRow {
  key: string;
  account_id: number;
  display_name: string;
  job: string;
  department: string | null;
  /** Minutes by day. Days without work are missing. */
  minutes: Record<string, number>;
  total_minutes: number;
  /** The days on which the person forgot to clock out. */
  missing_ends?: string[];
  approved: boolean;
  /**
   * Whether the user can't approve the row, because it is approved already, still in progress, lacks an end, or
   * is the user's own.
   */
  locked: boolean;
}

export interface TeamEmployer {
  id: number;
  display_name: string;
  rows: TeamRow[];
}

export interface TeamHours {
  /** The first and the last day of the pay period. */
  from: string;
  to: string;
  employers: TeamEmployer[];
}

const HOURS: Sample<TeamHours> = { from: '', to: '', employers: [{ rows: [{ minutes: {} }] }] };

/** Loads the hours of the pay period that contains `date`, by default of the one that waits for approval. */
export const loadTeamHours = (date?: string) =>
  readList<TeamHours>('/ui/time/team', HOURS, date ? { date } : undefined);

/** Approves rows of the pay period that contains `date`. */
export const approveHours = (rows: readonly unknown[], date?: string) =>
  siteService
    .confirm<TeamHours>(siteService.post('/ui/time/team/approvals', { rows }), {
      sample: HOURS,
      readAnew: () => loadTeamHours(date),
      isSaved: ({ employers }) =>
        employers.every((employer) =>
          employer.rows.every(({ key, approved }) => approved || !rows.includes(key)),
        ),
    })
    // Updates the number of open tasks in the menu, since the task to approve hours may be done.
    .finally(loadCounters);
