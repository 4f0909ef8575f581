import { Config } from '@tovu/runtime';
import { BaseService } from '../../../core/http/BaseService';
import { classicHost } from '../../../core/navigation/classicHost';
import { NavigationService } from '../../../core/navigation/NavigationService';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { IgnoredMessagesService } from './IgnoredMessagesService';
import { refreshUser } from './UserInfoService';
import { UserNameEvents } from './UserNameEvents';

/** Loads all that the client has to know before its first page: the user, then the menu. */
class UserLoaderClass extends BaseService {
  /** Starts to reload the menu whenever the classic site around the client requests it. */
  start() {
    classicHost.onLoadNavigation(() => NavigationService.loadNavigation({ isBackground: true }));
  }

  /** Loads the user, then the menu. Rejects with the first failure. */
  async load() {
    const isInHost = classicHost.isInClassicHost();
    Config.set({ isBlendedUX: isInHost });
    if (isInHost) {
      const type = classicHost.isHeadless() ? 'headless' : undefined;
      const windowId = classicHost.getWindowId();
      this.setupAjax({ headers: { 'X-Container-WindowId': windowId, 'X-Container-Type': type } });
    }
    await this.init();
    await this.user();
    return this.metadata();
  }

  async init() {
    IgnoredMessagesService.init();
  }

  user(options?: Parameters<typeof refreshUser>[0]) {
    return refreshUser(options);
  }

  /** Loads what the pages need besides the user. At present, this is only the menu. */
  metadata() {
    return Promise.all([this.loadNavigation()]);
  }

  loadNavigation() {
    return NavigationService.loadNavigation();
  }

  /** Called after the user's own record has changed. Updates all names and photos on the page. */
  async updateUser() {
    const user = await this.user({ isBackground: true });
    const { account_id: accountId, first_name: firstName, last_name: lastName } = user;
    UserNameEvents.publish('firstNameLastName', { accountId, firstName, lastName });
    UserNameEvents.publish('firstName', { accountId, firstName });
    UserNameEvents.publish('lastName', { accountId, lastName });
    const { UserPhotoService } = await loadPart(import('./UserPhotoService'));
    if (accountId) await UserPhotoService.updatePicture(accountId);
  }
}

export const UserLoader = new UserLoaderClass();
