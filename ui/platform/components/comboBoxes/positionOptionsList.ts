import { getDropdownPosition } from '../../core/dom/dropdownPosition';
import { getWindowSize } from '../../core/dom/positionUtils';
import { getLayer } from '../popovers/panel/placePopover';

/** What is left free beside the list, in px, so that its shadow isn't cut. */
const SIDE_GAP = 4;

/** Puts an open list under its field, or over it when only there is room. */
export function positionOptionsList(field: HTMLElement, list: HTMLElement) {
  const { style } = list;
  const { left, width } = field.getBoundingClientRect();
  style.maxHeight = '';
  style.top = '0px';
  style.width = `${width}px`;
  style.zIndex = getLayer(field);

  const place = getDropdownPosition(getWindowSize(), list, field);
  const isCut = place.availableHeight < list.offsetHeight;
  if (isCut) style.maxHeight = `${Math.floor(place.availableHeight)}px`;
  list.classList.toggle('open-top', !place.isOpenBottom);
  style.top = `${place.top}px`;

  // The list of a narrow field is wider than that.
  const lastLeft = document.documentElement.clientWidth - SIDE_GAP - list.offsetWidth;
  const origin = list.offsetParent?.getBoundingClientRect().left ?? 0;
  style.left = `${Math.min(left, Math.max(SIDE_GAP, lastLeft)) - origin}px`;
}
