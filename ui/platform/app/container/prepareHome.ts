import type { UserConfig } from '../../core/user/UserConfig';
import { HomeUrlBuilder } from './links/HomeUrlBuilder';
import { OfflinePunchService } from './punches/OfflinePunchService';
import { reportFailure } from './reportFailure';

/**
 * Returns the address of the user's home page. Punches that were stored separately are added to the list
 * first, since the company's site only reads the list.
 */
export async function prepareHome(userConfig: UserConfig) {
  if (userConfig.user) await OfflinePunchService.getUserPunches().catch(reportFailure);
  return HomeUrlBuilder.getHomeUrl(userConfig);
}
