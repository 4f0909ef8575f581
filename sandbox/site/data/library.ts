import { ReportHubService } from '../../../ui/platform/services/reports/ReportHubService';
import { readList } from './siteService';

interface ExplorerLink {
  label: string;
  url: string;
}

/** What can be explored: reports, and views that the user has saved. */
export interface ExplorerLinks {
  reports: ExplorerLink[];
  views: ExplorerLink[];
}

const LINK = { label: '', url: '' };

/** The company's reports by category, and links into the explorer. */
export async function loadLibrary() {
  const [{ categories }, explorer] = await Promise.all([
    ReportHubService.loadCategories(),
    readList<ExplorerLinks>('/ui/reports/hub/explorer', { reports: [LINK], views: [LINK] }),
  ]);
  return { categories, explorer };
}
