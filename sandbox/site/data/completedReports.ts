import type { Sample } from './isLike';
import { read } from './siteService';

export interface CompletedReport {
  id: number;
  title: string;
  /** A moment in UTC. */
  completed_at: string;
  /** A day. */
  available_until?: string;
  files: { label: string; download: string }[];
}

interface CompletedReports {
  reports: CompletedReport[];
}

const SAMPLE: Sample<CompletedReports> = { reports: [{ title: '', files: [{ download: '' }] }] };

export const loadCompletedReports = () => read<CompletedReports>('/ui/reports/completed', SAMPLE);
