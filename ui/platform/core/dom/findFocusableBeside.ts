import { Device } from '../shell/Device';
import { findFocusableItems } from './domUtils';

/** What to focus when the focused element gets disabled: the next element, or else the last one before it. */
export function findFocusableBeside(element: Element) {
  const { DOCUMENT_POSITION_FOLLOWING } = Node;
  for (let place = element.parentElement; place; place = place.parentElement) {
    const items = findFocusableItems(place).filter((item) => !bringsKeyboard(item));
    const isNext = (item: Element) =>
      element.compareDocumentPosition(item) & DOCUMENT_POSITION_FOLLOWING;
    if (items.length) return items.find(isNext) ?? items.at(-1);
  }
  return undefined;
}

const bringsKeyboard = (item: Element) => Device.mobile && item.matches('input, textarea');
