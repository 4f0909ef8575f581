/*
 * Writes the keypad's coordinates, layer and, where space is short, height limit as inline styles,
 * measured from the form control around the input.
 */
import { getDropdownPositionWithOffset, getWindowSize } from '../../../core/dom/positionUtils';
import { getLayer } from '../../popovers/panel/placePopover';

/** Puts the keypad under its field, or over it where only there is room. */
export function positionKeyboard(input: Element, keypad: HTMLElement) {
  const { style } = keypad;
  // Drops the limit of an earlier call, so that it can't affect this placement.
  style.maxHeight = '';
  const anchor = input.closest('.c-form-control__field') ?? input;
  const place = getDropdownPositionWithOffset(getWindowSize(), keypad, anchor);
  const { left } = anchor.getBoundingClientRect();
  style.top = `${place.top}px`;
  // The anchor's left edge is relative to the window, so the scroll offset turns it into a page
  // coordinate.
  style.left = `${left + window.scrollX - place.leftOffset}px`;
  style.zIndex = getLayer(anchor);
  if (!place.hasEnoughSpace) style.maxHeight = `${place.availableHeight}px`;
  keypad.classList.toggle('open-top', !place.isOpenBottom);
}
