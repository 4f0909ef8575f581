import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { PAGE_STATE_KEYS } from '../../core/pageState/pageStateKeys';
import { Router } from '../../core/router/Router';

/** The page of a report shows the explorer for an address that names the view to explore. */
export function openExplorerOfView(exploreReportKey: string, exploreSettingsId: number) {
  const baseUrl = Router.getRef();
  const params = { ...Router.getParams(), exploreSettingsId, exploreReportKey };
  const screenId = `REPORT_EXPLORE_${exploreSettingsId}`;
  const classic = { baseUrl, params, screenId, classicContainer: 'headless' };
  // The report comes back as it is stored.
  void new BlendedUrl({ spa: { baseUrl, params }, classic }).routeWithSavedState({
    excludeSavedStateKeys: [PAGE_STATE_KEYS.WITH_REPORT_API],
  });
}
