import { BaseService } from '../../../core/http/BaseService';

/** Tells the service where it can reach this phone. */
export class PushTokenServiceClass extends BaseService {
  private lastToken?: string;

  /** The same token is sent once. */
  async registerToken(token?: string) {
    if (!token || token === this.lastToken) return undefined;
    this.lastToken = token;
    const body = { fcm_token: token, auto_display_message: true };
    return this.post('/v1/p/fcm-token', body, undefined, { isBackground: true });
  }
}

export const PushTokenService = new PushTokenServiceClass();
