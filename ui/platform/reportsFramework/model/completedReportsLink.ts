import { findNavItem } from '../../core/navigation/NavigationModel';

/** Where the menu leads to the reports that were made in the background. */
export const COMPLETED_REPORTS_LINKS = {
  reportHubLink: 'reports/reportHub?categoryId=myCompletedReports',
  fallbackLink: 'reports/myCompleted',
};

export function completedReportsLink(): { visible: boolean; homeUrl?: string } {
  const { reportHubLink: path, fallbackLink: fallbackPath } = COMPLETED_REPORTS_LINKS;
  const item = findNavItem({ path, fallbackPath });
  return item ? { visible: true, homeUrl: item.url } : { visible: false };
}
