import { isLike, type Sample } from './isLike';
import { readList } from './siteService';

export interface CompletedReport {
  id: number;
  title: string;
  /** A moment in UTC. */
  completed_at: string;
  /** A day. */
  available_until?: string;
  /** Missing where the service has lost them. */
  files?: ReportFile[];
}

interface ReportFile {
  label: string;
  download: string;
}

interface CompletedReports {
  reports: CompletedReport[];
}

const SAMPLE: Sample<CompletedReports> = { reports: [{ title: '' }] };
const FILES: Sample<ReportFile[]> = [{ label: '', download: '' }];

/** A report whose files can't be read takes none of the others away. */
export async function loadCompletedReports(): Promise<CompletedReports> {
  const { reports } = await readList<CompletedReports>('/ui/reports/completed', SAMPLE);
  return {
    reports: reports.map(({ files, ...report }) => ({
      ...report,
      files: isLike<ReportFile[]>(files, FILES) && files.length ? files : undefined,
    })),
  };
}
