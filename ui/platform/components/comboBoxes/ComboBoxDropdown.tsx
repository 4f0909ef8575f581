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
  /** The box around the field, under which the list opens. */
  field?: HTMLElement | null;
  input: Element | null;
  /** Whether the list shows what fits typed text. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows may need another place.
  useLayoutEffect(place, [listProps.rowCount]);
  useEffect(() => {
    // The field may stay where it is while the page scrolls away under it.
    document.addEventListener('scroll', place);
    // An on-screen keyboard that comes or goes leaves the list open.
    window.addEventListener('resize', place);
    return () => {
      document.removeEventListener('scroll', place);
      window.removeEventListener('resize', place);
    };
  }, [place]);
  usePageClosing(
    list,
    useEvent((isMoved?: boolean) => {
      // The page may still be on its way to the field.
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

/** What is left free beside the list, in px, so that its shadow isn't cut. */
const SIDE_GAP = 4;

/** Puts an open list under its field, or over it when only there is room. */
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

  // The list of a narrow field is wider than that.
  const lastLeft = document.documentElement.clientWidth - SIDE_GAP - list.offsetWidth;
  const origin = list.offsetParent?.getBoundingClientRect().left ?? 0;
  style.left = `${Math.min(left, Math.max(SIDE_GAP, lastLeft)) - origin}px`;
}
