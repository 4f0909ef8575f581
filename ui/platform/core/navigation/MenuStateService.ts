import { Observer } from '../collections/Observer';
import { NavigationTabsService } from './NavigationTabsService';

/** In px; a narrower window has no room for the menu beside the page. */
const PINNED_MENU_BREAKPOINT = 1200;

export const MENU_STATE_EVENTS = {
  MENU_PIN_STATE_CHANGE: 'MENU_PIN_STATE_CHANGE',
  MENU_OPEN_STATE_CHANGE: 'MENU_OPEN_STATE_CHANGE',
} as const;

/** Whether the side menu is open, and whether it is pinned beside the page. */
class MenuStateServiceClass extends Observer {
  isMenuPinned = false;
  isMenuOpened = false;

  constructor() {
    super({ events: Object.values(MENU_STATE_EVENTS) });
  }

  changeOpenStatus(isOpened: boolean) {
    if (isOpened === this.isMenuOpened) return;
    this.isMenuOpened = isOpened;
    this.publish(MENU_STATE_EVENTS.MENU_OPEN_STATE_CHANGE, isOpened);
  }

  /** Saves the user's choice, even where a narrow window keeps the menu unpinned. */
  changePinStatus(isPinned: boolean) {
    const hasSpace = this.hasEnoughSpaceToPin();
    if (isPinned !== this.isMenuPinned) {
      NavigationTabsService.rememberPin(isPinned);
      this.isMenuPinned = isPinned && hasSpace;
      this.publish(MENU_STATE_EVENTS.MENU_PIN_STATE_CHANGE, this.isMenuPinned);
    }
    if (isPinned && hasSpace) this.changeOpenStatus(true);
  }

  hasEnoughSpaceToPin() {
    return window.innerWidth >= PINNED_MENU_BREAKPOINT;
  }
}

export const MenuStateService = new MenuStateServiceClass();
