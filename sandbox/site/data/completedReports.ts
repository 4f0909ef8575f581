import { isLike, type Sample } from './isLike';
import { readList } from './siteService';

export interface CompletedReport {
  id: number;
  title: string;
  /** A moment in UTC. */
  completed_at: string;
  /** The last day on which the report is available. */
  available_until?: string;
  /** Missing if the service has lost the report's files. */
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

/** A report whose files can't be read is still listed, without them. */
export async function loadCompletedReports(): Promise<CompletedReports> {
  const { reports } = await readList<CompletedReports>('/ui/reports/completed', SAMPLE);
  return {
    reports: reports.map(({ files, ...report }) => ({
      ...report,
      files: isLike<ReportFile[]>(files, FILES) && files.length ? files : undefined,
    })),
  };
}
