import type { BundleRef } from '../loaders/bundleRefs';
import { ApiSetup } from './ApiSetup';
import { BundlesSetup } from './BundlesSetup';
import {
  DashboardSetup,
  EmployeeQuickActionsSetup,
  HRActionsSetup,
  MarketplaceProductsSetup,
  type NamedRef,
  PageLayoutsSetup,
  type ReportExtensions,
  ReportFrameworkSetup,
  type WidgetRef,
} from './registries';
import { SkeletonSetup } from './SkeletonSetup';
import type { SkeletonRecord } from './skeletonRefs';

export interface SetupConfiguration {
  bundles?: BundleRef[];
  reports?: ReportExtensions;
  employeeQuickActions?: NamedRef[];
  dashboards?: { widgets?: WidgetRef[] };
  hrActions?: NamedRef[];
  pageLayouts?: NamedRef[];
  marketplaceProducts?: NamedRef[];
  skeleton?: SkeletonRecord;
  api?: { headers?: Record<string, string> };
}

/** Makes extensions available by name. A later call adds to the earlier ones, which answer first. */
export function setup({
  bundles,
  reports,
  employeeQuickActions,
  dashboards,
  hrActions,
  pageLayouts,
  marketplaceProducts,
  skeleton,
  api,
}: SetupConfiguration) {
  const registries = [
    bundles && new BundlesSetup(bundles),
    reports && new ReportFrameworkSetup(reports),
    employeeQuickActions && new EmployeeQuickActionsSetup(employeeQuickActions),
    dashboards && new DashboardSetup(dashboards.widgets),
    hrActions && new HRActionsSetup(hrActions),
    pageLayouts && new PageLayoutsSetup(pageLayouts),
    marketplaceProducts && new MarketplaceProductsSetup(marketplaceProducts),
    skeleton && new SkeletonSetup(skeleton),
    api && new ApiSetup(api.headers),
  ];
  for (const registry of registries) registry?.configure();
}
