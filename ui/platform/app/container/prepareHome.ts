import type { UserConfig } from '../../core/user/UserConfig';
import { HomeUrlBuilder } from './links/HomeUrlBuilder';
import { OfflinePunchService } from './punches/OfflinePunchService';
import { reportFailure } from './reportFailure';

/**
 * Returns the address of the user's home page. Before that, adds punches that were stored apart to the
 * phone's list of punches, the only one that the company's site reads.
 */
export async function prepareHome(userConfig: UserConfig) {
  if (userConfig.user) await OfflinePunchService.getUserPunches().catch(reportFailure);
  return HomeUrlBuilder.getHomeUrl(userConfig);
}
