import { getCookie } from '../dom/getCookie';
import { parseQueryString } from '../text/addressQuery';

/** The tokens from the cookie and the address, read only once, as both can change while the page is open. */
export class SessionTokensClass {
  private tokens?: { fixation?: string; activeSessionId?: string };

  private read() {
    if (!this.tokens) {
      const query = parseQueryString(location.search);
      this.tokens = {
        fixation: getCookie('XSRF-TOKEN') || query.sft,
        activeSessionId: query.ActiveSessionId,
      };
    }
    return this.tokens;
  }

  getSessionFixationToken() {
    return this.read().fixation;
  }

  getActiveSessionId() {
    return this.read().activeSessionId;
  }
}

export const SessionTokens = new SessionTokensClass();
