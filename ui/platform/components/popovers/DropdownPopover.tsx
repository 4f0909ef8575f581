/*
 * Renders a menu button and, inside the same root element, a panel whose children are mounted only
 * while the dropdown is open. The open state lives in the component: the button opens it, and the
 * button, a click outside, the Escape key, a loss of focus or the content itself closes it. Each
 * of these ways of closing goes through `close`, which also tells the owner. The root element
 * decides what counts as outside, so content rendered elsewhere in the page is treated as outside,
 * too.
 */
import {
  type FocusEvent,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useEffect,
  useRef,
  useState,
} from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useEffectOnce, useEvent } from '../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { Device } from '../../core/shell/Device';
import { KEY_CODES } from '../../core/UiConstants';
import { DefaultOn } from '../density/Density';
import { Icon } from '../icons/Icon';
import { withPopoverProps } from './panel/popoverContent';
import './DropdownPopover.css';

/**
 * The classes that each placement adds to the panel. 'bottom-left' adds none, so it is the
 * position that the panel has without a modifier.
 */
const PLACEMENT_CLASSES = {
  'bottom-left': '',
  'bottom-right': 'open-right',
  'top-left': 'open-top',
  'top-right': 'open-top open-right',
};
type Placement = keyof typeof PLACEMENT_CLASSES;

export interface DropdownPopoverProps {
  label?: string;
  ariaLabel?: string;
  buttonClasses?: string;
  /** The classes of the icon after the button's label. */
  iconClasses?: string;
  disabled?: boolean;
  /**
   * Has no effect once an automatic placement has been chosen on opening.
   */
  placement?: Placement;
  /** Whether the dropdown extends to the right, or to the left if there is too little room on the right. */
  isAutoHorizontalPlacement?: boolean;
  /**
   * In px, measured from the button's left edge to the window's right edge. Used only with
   * `isAutoHorizontalPlacement`; the room has to be larger than this for the dropdown to extend to
   * the right.
   */
  horizontalAutoPlacementThreshold?: number;
  dropdownClasses?: string;
  popoverClasses?: string;
  buttonRef?: Ref<HTMLButtonElement>;
  closeTrackingId?: string;
  onOpen?: () => void;
  onClose?: () => void;
  children?: ReactNode;
}

/** A menu button of older pages, whose content is rendered inside the button's own element. */
export function DropdownPopover({
  label,
  ariaLabel = '',
  buttonClasses = 'dropdown-control',
  iconClasses = '',
  disabled = false,
  placement = 'bottom-left',
  isAutoHorizontalPlacement = false,
  horizontalAutoPlacementThreshold = 300,
  dropdownClasses = '',
  popoverClasses = '',
  buttonRef,
  closeTrackingId,
  onOpen,
  onClose,
  children,
}: DropdownPopoverProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [autoPlacement, setAutoPlacement] = useState<Placement>();
  const root = useRef<HTMLDivElement>(null);
  const [button, setButton] = useSharedRef(buttonRef);
  useEffectOnce(() => {
    console.warn(
      'Popover component has been deprecated. Please migrate to Popover2 as soon as possible',
    );
  });

  // The parameter is `unknown` because the button passes `close` its click event. Comparing with
  // `true` keeps that event from counting as a wish to move the focus.
  const close = useEvent((restoreFocus?: unknown) => {
    setIsOpen(false);
    if (restoreFocus === true) button.current?.focus();
    onClose?.();
  });
  const open = () => {
    // With a window 1200 px wide and a threshold of 300, a button at 800 leaves 400 px and gets
    // 'bottom-right', while one at 1000 leaves 200 px and gets 'bottom-left'. The room is measured
    // on opening, not when the window changes later.
    const room = window.innerWidth - (button.current?.getBoundingClientRect().left ?? 0);
    const side = room > horizontalAutoPlacementThreshold ? 'bottom-right' : 'bottom-left';
    // Undefined lets the `placement` property apply again.
    setAutoPlacement(isAutoHorizontalPlacement ? side : undefined);
    setIsOpen(true);
    onOpen?.();
  };
  useEffect(() => {
    if (!isOpen) return undefined;
    const handleClick = ({ target }: MouseEvent) => {
      // Clicks on the button are inside the root and are left to its own handler, which would
      // otherwise compete with this one.
      if (!root.current?.contains(target as Node)) close();
    };
    // Capturing lets the listener see a click even if a handler further down stops it from
    // bubbling.
    document.addEventListener('click', handleClick, { capture: true });
    return () => document.removeEventListener('click', handleClick, { capture: true });
  }, [isOpen, close]);

  const contentHandlers = {
    onKeyDown(event: KeyboardEvent) {
      if (event.keyCode !== KEY_CODES.ESCAPE) return;
      // Keeps the Escape key from closing a popup below the dropdown, too.
      event.preventDefault();
      // The focused content is about to be unmounted, so the focus goes back to the button. The
      // blur this causes doesn't close the dropdown a second time, as the button is inside the
      // root.
      close(true);
    },
    onBlur({ relatedTarget }: FocusEvent) {
      // Without a related target, the active element decides. It is still inside the root when the
      // whole window loses the focus, so the dropdown then stays open. The wrapper's `tabIndex`
      // lets a click on plain content keep the focus inside, too.
      const next = relatedTarget ?? document.activeElement;
      if (Device.desktop && isOpen && !root.current?.contains(next)) close();
    },
  };
  const placementClasses = PLACEMENT_CLASSES[autoPlacement ?? placement];

  return (
    <DefaultOn>
      <div
        ref={root}
        className={classNames('dropdown', dropdownClasses, {
          open: isOpen,
          labelled: label,
          'has-icon': iconClasses,
        })}
      >
        <button
          ref={setButton}
          type="button"
          aria-haspopup="true"
          aria-label={ariaLabel || undefined}
          aria-expanded={isOpen}
          className={classNames('btn-meta', buttonClasses)}
          disabled={disabled}
          data-tracking-id={closeTrackingId}
          onClick={isOpen ? close : open}
        >
          {label && <span>{label}</span>}
          {iconClasses && <Icon icon={iconClasses} />}
        </button>
        <div
          className={classNames('popover', popoverClasses, placementClasses)}
          {...contentHandlers}
        >
          <div className="popover-content-wrapper" tabIndex={-1}>
            {isOpen && withPopoverProps(children, { close, isOpen })}
          </div>
        </div>
      </div>
    </DefaultOn>
  );
}
// React's developer tools and messages show this name instead of the function's.
DropdownPopover.displayName = 'Popover';
