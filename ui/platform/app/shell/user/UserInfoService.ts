import { setup, User } from '@tovu/runtime';
import { BaseService } from '../../../core/http/BaseService';
import { type ServerUser, SessionTransform } from '../../../core/user/SessionTransform';
import { IgnoredMessagesService } from './IgnoredMessagesService';

/** Loads the record of the signed-in user. All other code reads `User`. */
class UserInfoServiceClass extends BaseService {
  /** Loads the user's record, and sets `User` and `Config` from it. */
  async getUserInfo({ isBackground = false } = {}) {
    const options = { isRequired: true, isBackground };
    const record = await this.get<ServerUser>('/ui/bootstrap/me', undefined, undefined, options);
    if (!record?.account_id) throw new Error('The user could not be loaded.');
    SessionTransform.user(record);
    return User;
  }
}

export const UserInfoService = new UserInfoServiceClass();

/** Loads the user again. From then on, the service responds in the user's language. */
export async function refreshUser(options?: { isBackground?: boolean }) {
  await UserInfoService.getUserInfo(options);
  const { account_id, locale } = User;
  if (account_id) IgnoredMessagesService.setUser(account_id).catch(console.error);
  if (locale?.id) setup({ api: { headers: { 'Accept-Language': locale.id } } });
  return User;
}
