import { setup, User } from '@tovu/runtime';
import { IgnoredMessagesService } from './IgnoredMessagesService';
import { UserInfoService } from './UserInfoService';

/** Reads the signed-in user anew; from now on the service answers in the user's language. */
export async function loadUser() {
  await UserInfoService.getUserInfo();
  const { account_id, locale } = User;
  if (account_id) IgnoredMessagesService.setUser(account_id).catch(console.error);
  if (locale?.id) setup({ api: { headers: { 'Accept-Language': locale.id } } });
  return User;
}
