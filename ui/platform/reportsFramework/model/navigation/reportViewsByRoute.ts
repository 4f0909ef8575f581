import { Router } from '../../../core/router/Router';
import type { ReportNavigationStructure } from '../reportRecords';
import { ReportHubCategories } from './ReportHubCategories';

/** The reports in the category of the current page, for its report switcher. `undefined` on other pages. */
export async function loadViewSettingsByReportKey(): Promise<
  ReportNavigationStructure | undefined
> {
  const categories = await ReportHubCategories.load();
  const category = categories.findCategoryByShowUrlRef({ ref: Router.getRef() });
  return category && { views: [...(category.reports ?? [])], subViews: [], groupLabel: '' };
}
