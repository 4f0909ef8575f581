import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { WindowResizeService } from '../../../ui/platform/core/dom/WindowResizeService';
import { MenuStateService } from '../../../ui/platform/core/navigation/MenuStateService';

/** The menu stands beside the page where there is room for both, and slides over it elsewhere. */
export const menuState = new ObservableValue({ isBeside: true, isOpen: true });

/** What the person wants where there is room; a narrow window hasn't asked them. */
let isWanted = true;

export function followMenuState() {
  if (MenuStateService.hasEnoughSpaceToPin()) isWanted = MenuStateService.isMenuPinned;
  WindowResizeService.subscribe(update);
  update();
}

export function toggleMenu() {
  if (menuState.value.isBeside) {
    isWanted = !isWanted;
    MenuStateService.changePinStatus(isWanted);
  } else {
    MenuStateService.changeOpenStatus(!MenuStateService.isMenuOpened);
  }
  update();
}

/** Takes the menu from above the page; beside it, it stays. */
export function closeMenu() {
  if (!menuState.value.isBeside && menuState.value.isOpen) toggleMenu();
}

function update() {
  const { value } = menuState;
  const isBeside = MenuStateService.hasEnoughSpaceToPin();
  if (!isBeside && value.isBeside) MenuStateService.changeOpenStatus(false);
  const isOpen = isBeside ? isWanted : MenuStateService.isMenuOpened;
  if (isOpen !== value.isOpen || isBeside !== value.isBeside) menuState.next({ isBeside, isOpen });
}
