/*
 * Measures the window, the calendar and the field, then either centres the calendar or places it
 * by the field's edges. The calendar must be in the document already, or its measured size would
 * be zero.
 */
import {
  ALIGNMENTS,
  applyPosition,
  calculatePosition,
  canFit,
  getWindowSize,
} from '../../../core/dom/positionUtils';
import { getLayer } from '../../popovers/panel/placePopover';

/** Puts a calendar beside its field, or in the middle of a window that is too small for that. */
export function positionCalendar(field: Element, calendar: HTMLElement) {
  const windowSize = getWindowSize();
  const size = calendar.getBoundingClientRect();
  const elementRect = field.getBoundingClientRect();
  calendar.style.zIndex = getLayer(field);
  if (!canFit(windowSize, size, elementRect)) {
    delete calendar.dataset.position;
    // A window height of 600 and a calendar height of 700 give 0 instead of -50, so the top edge
    // stays in view. The scroll offset then turns this into a position on the page.
    const top = Math.max(0, windowSize.height - size.height) / 2 + window.scrollY;
    const left = Math.max(0, windowSize.width - size.width) / 2 + window.scrollX;
    applyPosition(calendar, { coordinates: { top, left } });
    return;
  }
  const placement = calculatePosition(windowSize, size, {
    main: { elementRect },
    supporting: { elementRect, preferredAlignment: ALIGNMENTS.RIGHT },
  });
  calendar.dataset.position = placement.position;
  applyPosition(calendar, placement);
}
