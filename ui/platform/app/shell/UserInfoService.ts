import { User } from '@tovu/runtime';
import { BaseService } from '../../core/http/BaseService';
import { type ServerUser, SessionTransform } from '../../core/user/SessionTransform';

/** The one reader of the service's record of the signed-in user. */
export class UserInfo extends BaseService {
  /** Fills `User` and `Config`. */
  async getUserInfo() {
    const record = await this.get<ServerUser>('/ui/bootstrap/me');
    if (!record) throw new Error('The user could not be loaded.');
    SessionTransform.user(record);
    return User;
  }
}

export const UserInfoService = new UserInfo();
