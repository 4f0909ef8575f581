import { useEffect, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { getDropdownPosition } from '../../core/dom/dropdownPosition';
import { getWindowSize } from '../../core/dom/positionUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { PORTAL_IDS } from '../../core/UiConstants';
import { PopoverSurface } from '../popovers/panel/PopoverSurface';
import { getLayer } from '../popovers/panel/placePopover';
import { usePageClosing } from '../popovers/panel/usePageClosing';
import { ComboBoxList, type ComboBoxListProps } from './ComboBoxList';

interface ComboBoxDropdownProps extends ComboBoxListProps {
  /** The frame of the combobox's field, below which the list of options opens. */
  field?: HTMLElement | null;
  input: Element | null;
  /** Whether the combobox's list contains matches for typed text. */
  isTyping: boolean;
  onClose: () => void;
}

/** The open list of a combobox. */
export function ComboBoxDropdown({
  field,
  input,
  isTyping,
  onClose,
  ...listProps
}: ComboBoxDropdownProps) {
  const list = useRef<HTMLDivElement>(null);
  const place = useEvent(() => {
    if (field && list.current) positionOptionsList(field, list.current);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list's position depends on its number of rows.
  useLayoutEffect(place, [listProps.rowCount]);
  useEffect(() => {
    // Positions the list again when the page scrolls, since its field may have a fixed position.
    document.addEventListener('scroll', place);
    // Positions the list of options again when an on-screen keyboard opens or closes.
    window.addEventListener('resize', place);
    return () => {
      document.removeEventListener('scroll', place);
      window.removeEventListener('resize', place);
    };
  }, [place]);
  usePageClosing(
    list,
    useEvent((isMoved?: boolean) => {
      // If the page scrolls to the field while the user types, the options stay open and move along.
      if (isMoved && isTyping && field && isInWindow(field)) place();
      else onClose();
    }),
    {
      relativeTo: input,
      rootToIgnoreOutsideClick: field,
      isIgnoredClosePopupWhenHideKeyboard: true,
    },
  );

  return createPortal(
    <PopoverSurface isDark={false}>
      <ComboBoxList {...listProps} refToContainer={list} className="m-floating" />
    </PopoverSurface>,
    document.getElementById(PORTAL_IDS.CONTROL_PORTAL) ?? document.body,
  );
}

function isInWindow(element: HTMLElement) {
  const { top, bottom } = element.getBoundingClientRect();
  return top >= 0 && bottom <= window.innerHeight;
}

/** The space beside a combobox's list of options, so that its shadow isn't cut off, in px. */
const SIDE_GAP = 4;

/** Positions the open list below its field, or above it if there is only room there. */
function positionOptionsList(field: HTMLElement, list: HTMLElement) {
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

  // The rightmost position at which the options fit the window, since they may be wider than the field.
  const lastLeft = document.documentElement.clientWidth - SIDE_GAP - list.offsetWidth;
  const origin = list.offsetParent?.getBoundingClientRect().left ?? 0;
  style.left = `${Math.min(left, Math.max(SIDE_GAP, lastLeft)) - origin}px`;
}
