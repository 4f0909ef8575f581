import { buildSpaUrl } from '../../core/navigation/blendedAddresses';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { Router } from '../../core/router/Router';

/** Leaves the pivot explorer: the page shows the report again, with the given view. */
export function openReportOfView(settingsId: number) {
  const baseUrl = Router.getRef();
  const { exploreSettingsId: _id, exploreReportKey: _key, ...others } = Router.getParams();
  const params = { ...others, settingsId };
  const classic = { baseUrl, params, classicContainer: 'headless' };
  void new BlendedUrl({ spa: { baseUrl, params }, classic }).route();
}

/** Opens another view in the pivot explorer. It also replaces the current one in the browser's history. */
export const replaceExploredView = (exploreSettingsId: number) =>
  Router.replace({
    to: buildSpaUrl({
      baseUrl: Router.getRef(),
      params: { ...Router.getParams(), exploreSettingsId },
    }),
  });
