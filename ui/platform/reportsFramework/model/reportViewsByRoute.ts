import { Router } from '../../core/router/Router';
import type { ReportNavigationStructure, ReportNavigationView } from './reportRecords';

interface HubCategories {
  findCategoryByShowUrlRef: (address: {
    ref: string;
  }) => { reports: readonly ReportNavigationView[] } | undefined;
}

/** The reports beside that of the current page, for its switcher. Other pages have none. */
export async function loadViewSettingsByReportKey(
  loadCategories: () => Promise<HubCategories>,
): Promise<ReportNavigationStructure | undefined> {
  const categories = await loadCategories();
  const category = categories.findCategoryByShowUrlRef({ ref: Router.getRef() });
  return category && { views: [...category.reports], subViews: [], groupLabel: '' };
}
