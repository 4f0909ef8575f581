import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { PAGE_STATE_KEYS } from '../../core/pageState/pageStateKeys';
import { Router } from '../../core/router/Router';

/** Opens a report's view in the pivot explorer, which replaces the report on the same page. */
export function openExplorerOfView(exploreReportKey: string, exploreSettingsId: number) {
  const baseUrl = Router.getRef();
  const params = { ...Router.getParams(), exploreSettingsId, exploreReportKey };
  const screenId = `REPORT_EXPLORE_${exploreSettingsId}`;
  const classic = { baseUrl, params, screenId, classicContainer: 'headless' };
  // Doesn't store the report's state: when the user returns, the report shows the stored view.
  void new BlendedUrl({ spa: { baseUrl, params }, classic }).routeWithSavedState({
    excludeSavedStateKeys: [PAGE_STATE_KEYS.WITH_REPORT_API],
  });
}
