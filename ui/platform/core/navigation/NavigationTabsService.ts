/*
 * Saves the chosen tab or pin state in the background, one field per request, and derives a page's
 * kind of navigation from its record and from whether a portal embeds the client.
 */
import { BaseService } from '../http/BaseService';
import { type DefaultTab, MENU_CHOICE_PATH, type MenuRecord } from './navItems';
import { isPortalEmbedded } from './portal/portalAddress';

const TODO = 'todo';

/** Saves what the user chooses in the menu, and decides whether a page shows tabs or breadcrumbs. */
class NavigationTabsServiceClass extends BaseService {
  rememberTab(selected: number) {
    return this.remember({ selected });
  }

  rememberPin(pinned: boolean) {
    return this.remember({ pinned });
  }

  isShowTabs({ url, hide_nav_bar }: MenuRecord) {
    return (isPortalEmbedded() && !hide_nav_bar) || url.includes(TODO);
  }

  isShowBreadcrumbs({ url, hide_nav_bar }: MenuRecord) {
    return !isPortalEmbedded() && !hide_nav_bar && !url.includes(TODO);
  }

  private async remember(choice: DefaultTab) {
    try {
      await this.put(MENU_CHOICE_PATH, choice, undefined, { isBackground: true });
    } catch (error) {
      // The error ends here, since callers such as `changePinStatus` don't wait for the promise,
      // and a rejection would go unhandled.
      console.error('The choice in the menu could not be saved.', error);
    }
  }
}

export const NavigationTabsService = new NavigationTabsServiceClass();
