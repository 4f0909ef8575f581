import { read, siteService } from './siteService';

/** What a person has worked in one job. */
export interface TeamRow {
  key: string;
  display_name: string;
  job: string;
  department: string | null;
  /** By day, for those on which there are any. */
  minutes: Record<string, number>;
  total_minutes: number;
  approved: boolean;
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

export const loadTeamHours = () => read<TeamHours>('/ui/time/team');

/** A save may be answered with nothing; then what it has changed is read anew. */
export const approveHours = async (rows: readonly unknown[]) =>
  (await siteService.post<TeamHours | null>('/ui/time/team/approvals', { rows })) ??
  loadTeamHours();
