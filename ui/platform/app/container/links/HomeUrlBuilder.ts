import type { UserConfig } from '../../../core/user/UserConfig';
import { encodeShortName } from './companyAddresses';
import { signInByBiometrics } from './signInByBiometrics';

/** Builds the address of the company's home page, with parameters that sign the user in. Never rejects. */
export const HomeUrlBuilder = {
  async getHomeUrl(userConfig: UserConfig) {
    const { webUrl, company } = userConfig;
    const name = encodeShortName(company?.short_name);
    if (!name) return `${webUrl}/ta/Default.login?@rtm=1`;
    const parameters = await HomeUrlBuilder.getHomePageParameters(userConfig);
    return `${webUrl}/ta/${name}.home?@rtm=1${parameters}`;
  },

  /** Parameters that sign the user in. Ticket, token and session id stay as stored, without encoding. */
  async getHomePageParameters(userConfig: UserConfig) {
    const signIn = await HomeUrlBuilder.getCompanyHomeUrlParams(userConfig);
    const sid = userConfig.session?.sid;
    if (!sid) return signIn;
    const isExternal = userConfig.is_mobile_authentication_external ?? false;
    return `${signIn}&sid=${sid}&is_mobile_authentication_external=${isExternal}`;
  },

  /** URL parameters with the sign-in ticket, or with a token that a fingerprint or face unlocks, if any. */
  async getCompanyHomeUrlParams(userConfig: UserConfig) {
    if (userConfig.mobileToken) return `&MobileTicket=${userConfig.mobileToken}`;
    return signInByBiometrics(userConfig);
  },
};
