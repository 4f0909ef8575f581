import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { WindowResizeService } from '../../../ui/platform/core/dom/WindowResizeService';
import {
  MENU_STATE_EVENTS,
  MenuStateService,
} from '../../../ui/platform/core/navigation/MenuStateService';

/** The menu stands beside the page where there is room for both, and slides over it elsewhere. */
export const menuState = new ObservableValue({ isBeside: true, isOpen: true });

/** Whether the user wants the menu beside the page. Changes in a narrow window don't count. */
let isWanted = true;

/** Follows whether the menu is open and pinned. A side panel closes it for a while to have its room. */
export function followMenuState() {
  if (MenuStateService.hasEnoughSpaceToPin()) isWanted = MenuStateService.isMenuPinned;
  MenuStateService.subscribe(MENU_STATE_EVENTS.MENU_PIN_STATE_CHANGE, (isPinned) => {
    if (MenuStateService.hasEnoughSpaceToPin()) isWanted = isPinned;
    update();
  });
  MenuStateService.subscribe(MENU_STATE_EVENTS.MENU_OPEN_STATE_CHANGE, update);
  WindowResizeService.subscribe(update);
  update();
}

export function toggleMenu() {
  const { isBeside, isOpen } = menuState.value;
  if (isBeside) MenuStateService.changePinStatus(!isOpen);
  MenuStateService.changeOpenStatus(!isOpen);
}

/** Closes the menu if it covers the page. */
export function closeMenu() {
  if (!menuState.value.isBeside && menuState.value.isOpen) toggleMenu();
}

function update() {
  const isBeside = MenuStateService.hasEnoughSpaceToPin();
  if (isBeside !== menuState.value.isBeside) {
    MenuStateService.changeOpenStatus(isBeside && isWanted);
  }
  const { value } = menuState;
  const isOpen = MenuStateService.isMenuOpened;
  if (isOpen !== value.isOpen || isBeside !== value.isBeside) menuState.next({ isBeside, isOpen });
}
