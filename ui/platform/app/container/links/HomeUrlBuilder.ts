import type { UserConfig } from '../../../core/user/UserConfig';
import { encodeShortName } from './companyAddresses';
import { signInByBiometrics } from './signInByBiometrics';

/** The address of the company's home page, with what signs the user in there. Never rejects. */
export const HomeUrlBuilder = {
  async getHomeUrl(userConfig: UserConfig) {
    const { webUrl, company } = userConfig;
    const name = encodeShortName(company?.short_name);
    if (!name) return `${webUrl}/ta/Default.login?@rtm=1`;
    const parameters = await HomeUrlBuilder.getHomePageParameters(userConfig);
    return `${webUrl}/ta/${name}.home?@rtm=1${parameters}`;
  },

  /** Ticket, token and session id stand there as they are stored: the service doesn't decode them. */
  async getHomePageParameters(userConfig: UserConfig) {
    const signIn = await HomeUrlBuilder.getCompanyHomeUrlParams(userConfig);
    const sid = userConfig.session?.sid;
    if (!sid) return signIn;
    const isExternal = userConfig.is_mobile_authentication_external ?? false;
    return `${signIn}&sid=${sid}&is_mobile_authentication_external=${isExternal}`;
  },

  /** The ticket, else a token that a fingerprint or face releases, else nothing. */
  async getCompanyHomeUrlParams(userConfig: UserConfig) {
    if (userConfig.mobileToken) return `&MobileTicket=${userConfig.mobileToken}`;
    return signInByBiometrics(userConfig);
  },
};
