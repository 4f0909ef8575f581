import { BaseService } from '../../../core/http/BaseService';

/** Sends the service the token with which it can send notifications to this phone. */
export class PushTokenServiceClass extends BaseService {
  private lastToken?: string;

  /** Sends the phone's token for notifications, unless it was sent already. */
  async registerToken(token?: string) {
    if (!token || token === this.lastToken) return undefined;
    this.lastToken = token;
    const body = { fcm_token: token, auto_display_message: true };
    return this.post('/v1/p/fcm-token', body, undefined, { isBackground: true });
  }
}

export const PushTokenService = new PushTokenServiceClass();
