/** The names of events between the client, modules of other teams, and the page around the client. */
export const Event = {
  LoadView: 'load/view',
  LoadExtDashboardWidget: 'load/dashboard-ext/tile',
  LoadExtReportConverter: 'load/rf-ext/converter',
  LoadExtReportLayout: 'load/rf-ext/layout',
  LoadExtReportExtraColumnSettingsForm: 'load/rf-ext/custom-column-settings-form',
  LoadExtQuickLinkAction: 'load/quick-links-ext/action',
  LoadExtHRAction: 'load/hr-ext/action',
  LoadExtPageLayouts: 'load/page-layouts-ext/layouts',
  LoadExtMarketplaceProduct: 'load/marketplace-product-ext/marketplace-product',
  HidePageSkeleton: 'hide/page-skeleton',
  ShowSkeleton: 'show/skeleton',
  HideSkeleton: 'hide/skeleton',
  HideContentSkeletonByView: 'hide/content-skeleton/view',
} as const;
