import { Router } from '../../../core/router/Router';
import type { ReportNavigationStructure } from '../reportRecords';
import { ReportHubCategories } from './ReportHubCategories';

/** The reports beside that of the current page, for its switcher. Other pages have none. */
export async function loadViewSettingsByReportKey(): Promise<
  ReportNavigationStructure | undefined
> {
  const categories = await ReportHubCategories.load();
  const category = categories.findCategoryByShowUrlRef({ ref: Router.getRef() });
  return category && { views: [...(category.reports ?? [])], subViews: [], groupLabel: '' };
}
