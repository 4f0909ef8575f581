import { BaseService } from '../http/BaseService';
import { MenuStateService } from './MenuStateService';
import { NavigationModel } from './NavigationModel';
import { NavigationTransform } from './NavigationTransform';
import { type DefaultTab, MENU_CHOICE_PATH, MENU_PATH, type MenuTrees, NAV_TABS } from './navItems';

/** Loads the main menu. */
class NavigationServiceClass extends BaseService {
  /** Loads the menu. On failure it rejects, and the old menu stays. `isBackground` prevents a message. */
  async loadNavigation({ isBackground = false } = {}) {
    const options = { isRequired: true, isBackground };
    const [trees, tab] = await Promise.all([
      this.get<Partial<MenuTrees>>(MENU_PATH, undefined, undefined, options),
      // A failure is only logged, since the menu also works without the saved tab.
      this.loadDefaultTab().catch(console.error),
    ]);
    if (!trees || !NAV_TABS.some((name) => Array.isArray(trees[name]))) {
      throw new Error('The menu could not be loaded.');
    }
    const tree = NavigationTransform.navigation(trees, tab ?? undefined);
    NavigationModel.set(tree);
    // Only a stored choice pins or unpins the menu: a default would be saved as the user's choice.
    if (typeof tab?.pinned === 'boolean') MenuStateService.changePinStatus(tab.pinned);
    return tree;
  }

  loadDefaultTab() {
    const options = { isBackground: true, answerTimeout: 10_000 };
    return this.get<DefaultTab>(MENU_CHOICE_PATH, undefined, undefined, options);
  }
}

export const NavigationService = new NavigationServiceClass();
