import { BaseService } from '../http/BaseService';
import { MenuStateService } from './MenuStateService';
import { NavigationModel } from './NavigationModel';
import { MENU_CHOICE_PATH } from './NavigationTabsService';
import { NavigationTransform } from './NavigationTransform';
import type { DefaultTab, MenuTrees } from './navItems';

/** Loads the main menu. */
class NavigationServiceClass extends BaseService {
  /** A failure leaves the menu as it was. */
  async loadNavigation() {
    const [trees, tab] = await Promise.all([
      this.get<Partial<MenuTrees>>('/ui/navigation'),
      this.loadDefaultTab(),
    ]);
    if (!trees) throw new Error('The menu could not be loaded.');
    const tree = NavigationTransform.navigation(trees, tab ?? undefined);
    NavigationModel.set(tree);
    // Without an answer nobody knows; taken for a choice, it would be saved as one.
    if (tab) MenuStateService.changePinStatus(Boolean(tab.pinned));
    return tree;
  }

  loadDefaultTab() {
    return this.get<DefaultTab>(MENU_CHOICE_PATH);
  }
}

export const NavigationService = new NavigationServiceClass();
