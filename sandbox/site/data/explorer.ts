import { readList } from './siteService';

interface ExplorerLink {
  label: string;
  url: string;
  /** The number of charts that are saved in the explorer. */
  charts: number;
}

/** What can be explored: reports, and views that the user has saved. */
interface ExplorerLinks {
  reports: ExplorerLink[];
  views: ExplorerLink[];
}

const LINK = { label: '', url: '', charts: 0 };

export const loadExplorerLinks = () =>
  readList<ExplorerLinks>('/ui/reports/hub/explorer', { reports: [LINK], views: [LINK] });
