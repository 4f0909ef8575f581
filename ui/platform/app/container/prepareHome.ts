import type { UserConfig } from '../../core/user/UserConfig';
import { HomeUrlBuilder } from './links/HomeUrlBuilder';
import { OfflinePunchService } from './punches/OfflinePunchService';
import { reportFailure } from './reportFailure';

/**
 * The address of the user's home page. Punches that were kept apart join the others first, where the
 * company's site looks for them.
 */
export async function prepareHome(userConfig: UserConfig) {
  if (userConfig.user) await OfflinePunchService.getUserPunches().catch(reportFailure);
  return HomeUrlBuilder.getHomeUrl(userConfig);
}
