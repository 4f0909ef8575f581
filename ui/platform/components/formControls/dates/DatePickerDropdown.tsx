/*
 * Shows the calendar of a date field in a portal, outside the field's own DOM, and places it by
 * measuring both. The calendar closes through one `close` function, whether the cause is Escape, a
 * focus that moves elsewhere or the calendar itself. The field counts as part of the calendar, so
 * focusing its input or icon doesn't close it. Layout effects position the calendar before it is
 * painted, and again when the window is resized.
 */
import { type Ref, useEffect, useLayoutEffect } from 'react';
import { createPortal } from 'react-dom';
import {
  ALIGNMENTS,
  applyPosition,
  calculatePosition,
  canFit,
  getWindowSize,
} from '../../../core/dom/positionUtils';
import { endForComponents } from '../../../core/react/endForComponents';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { PORTAL_IDS } from '../../../core/UiConstants';
import { PopoverSurface } from '../../popovers/panel/PopoverSurface';
import { getLayer } from '../../popovers/panel/placePopover';
import { useFocusReturn } from '../../popovers/panel/useFocusReturn';
import { usePageClosing } from '../../popovers/panel/usePageClosing';
import { openLayer } from '../../popups/stack/layers';
import { DatePickerCalendar, type DatePickerCalendarProps } from './DatePickerCalendar';

interface DatePickerDropdownProps extends DatePickerCalendarProps {
  input: HTMLElement;
  calendarRef?: Ref<HTMLDivElement>;
}

/** The open calendar of a date field. It takes the focus on mount, and returns it on unmount. */
export function DatePickerDropdown({ input, calendarRef, ...props }: DatePickerDropdownProps) {
  const [calendar, setCalendar] = useSharedRef(calendarRef);
  const field = input.closest('.c-form-control__field') ?? input;
  // The date field passes a new `onClose` on each render. As a direct dependency it would make the
  // effects below run again each time.
  const close = useEvent(() => props.onClose());
  usePageClosing(calendar, close, {
    relativeTo: input,
    rootToIgnoreOutsideClick: field,
    isIgnoredClosePopupWhenHideKeyboard: true,
  });
  useEffect(() => openLayer({ element: calendar.current, onEscape: close }), [calendar, close]);

  const { markFocus } = useFocusReturn(calendar);
  useLayoutEffect(() => {
    const place = () => calendar.current && positionCalendar(field, calendar.current);
    const followFocus = ({ target }: FocusEvent) => {
      const isHere = [field, calendar.current].some((element) => element?.contains(target as Node));
      if (!isHere) close();
    };
    // This runs before the effect in the calendar view that focuses a cell, so the focus is still
    // where it was before opening.
    markFocus();
    place();
    document.addEventListener('focusin', followFocus);
    window.addEventListener('resize', place);
    return () => {
      document.removeEventListener('focusin', followFocus);
      window.removeEventListener('resize', place);
    };
  }, [calendar, field, markFocus, close]);

  return createPortal(
    <PopoverSurface isDark={false}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only stops clicks from bubbling. */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: only stops clicks from bubbling. */}
      <div ref={setCalendar} className="c-date-picker" onClick={endForComponents}>
        <DatePickerCalendar {...props} />
      </div>
    </PopoverSurface>,
    document.getElementById(PORTAL_IDS.CONTROL_PORTAL) ?? document.body,
  );
}

/** Puts a calendar beside its field, or in the middle of a window that is too small for that. */
function positionCalendar(field: Element, calendar: HTMLElement) {
  const windowSize = getWindowSize();
  const size = calendar.getBoundingClientRect();
  const elementRect = field.getBoundingClientRect();
  calendar.style.zIndex = getLayer(field);
  if (!canFit(windowSize, size, elementRect)) {
    // Removes the side that an earlier placement set, for example before the window was made
    // smaller.
    delete calendar.dataset.position;
    // In a window 600 high and scrolled by 250, a calendar 400 high gets 100 + 250 = 350. One that
    // is 700 high gets 0 + 250, so its top edge stays visible.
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
