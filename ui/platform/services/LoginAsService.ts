import { SystemBrowser } from '../core/navigation/SystemBrowser';
import { Router } from '../core/router/Router';
import { SessionTokens } from '../core/session/SessionTokens';
import { Device } from '../core/shell/Device';

export const LOGIN_AS_TYPE = { CLIENT: 'CLIENT' } as const;

interface LoginAsOptions {
  type: keyof typeof LOGIN_AS_TYPE;
  accountId: string | number;
  isInNewWindow?: boolean;
}

export const LoginAsService = {
  getLoginAsLink({ type, accountId, isInNewWindow = false }: LoginAsOptions) {
    const parameters = [
      `ActiveSessionId=${SessionTokens.getActiveSessionId() ?? ''}`,
      `sft=${SessionTokens.getSessionFixationToken() ?? ''}`,
      `@type=${type}`,
      `@userId=${accountId}`,
      // In the same window, the user later returns from the other account to the current page.
      isInNewWindow ? '@newTab=1' : `@prevSpaUrl=${encodeURIComponent(Router.getFullPath())}`,
    ];
    return `${location.origin}/ta/LoginAsAccount.jsp?${parameters.join('&')}`;
  },

  login(options: LoginAsOptions) {
    const newWindow = Device.mobile ? '_system' : '_blank';
    const target = options.isInNewWindow ? newWindow : '_top';
    return SystemBrowser.open(LoginAsService.getLoginAsLink(options), target);
  },
};
