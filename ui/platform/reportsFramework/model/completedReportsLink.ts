import { findNavItem } from '../../core/navigation/NavigationModel';

/** Paths of the menu item that opens the reports completed in the background. */
export const COMPLETED_REPORTS_LINKS = {
  reportHubLink: 'reports/reportHub?categoryId=myCompletedReports',
  fallbackLink: 'reports/myCompleted',
};

export function completedReportsLink(): { visible: boolean; homeUrl?: string } {
  const { reportHubLink: path, fallbackLink: fallbackPath } = COMPLETED_REPORTS_LINKS;
  const item = findNavItem({ path, fallbackPath });
  return item ? { visible: true, homeUrl: item.url } : { visible: false };
}
