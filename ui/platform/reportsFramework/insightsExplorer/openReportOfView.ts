import { buildSpaUrl } from '../../core/navigation/blendedAddresses';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { Router } from '../../core/router/Router';

/** The page of the report shows the view itself again. */
export function openReportOfView(settingsId: number) {
  const baseUrl = Router.getRef();
  const { exploreSettingsId: _id, exploreReportKey: _key, ...others } = Router.getParams();
  const params = { ...others, settingsId };
  const classic = { baseUrl, params, classicContainer: 'headless' };
  void new BlendedUrl({ spa: { baseUrl, params }, classic }).route();
}

/** Another view in place of the one that is explored, also in the history. */
export const replaceExploredView = (exploreSettingsId: number) =>
  Router.replace({
    to: buildSpaUrl({
      baseUrl: Router.getRef(),
      params: { ...Router.getParams(), exploreSettingsId },
    }),
  });
