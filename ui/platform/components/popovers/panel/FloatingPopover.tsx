/*
 * Renders an open popover into a portal and connects the hooks that place it, close it and look
 * after its focus. They work on the same refs: the outer element, the wrapper in it and the handle
 * of the content. Placement answers through two callbacks, one that lets the content take the
 * focus and one that tells the owner that there is no room. Escape, Tab and the page's events all
 * end in the owner's `close`, which unmounts this component.
 */
import {
  type KeyboardEvent,
  type Ref,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
} from 'react';
import { createPortal } from 'react-dom';
import { classNames, findFocusableItems } from '../../../core/dom/domUtils';
import { useVisualRefreshModifier } from '../../../core/react/hooks/modifierHooks';
import { KEY_CODES, PORTAL_IDS } from '../../../core/UiConstants';
import { openLayer } from '../../popups/stack/layers';
import { modifiersToClassNames, useNewBrandingModifiers } from '../../theming/themeModifiers';
import { focusEdge } from './focusEdge';
import { PopoverContext } from './PopoverContext';
import { PopoverSurface } from './PopoverSurface';
import { type ClosePopover, PopoverChildren, type PopoverContentHandle } from './popoverContent';
import { useFocusReturn } from './useFocusReturn';
import { type PageClosingOptions, usePageClosing } from './usePageClosing';
import { type PopoverPlacementOptions, usePopoverPlacement } from './usePopoverPlacement';
import './SimplePopover.css';

export interface FloatingPopoverProps extends PopoverPlacementOptions, PageClosingOptions {
  /** The id of the element that the popover is rendered into. */
  portalId?: string;
  /** With "m-cm-dark", the content is rendered for a dark background. */
  popoverClasses?: string;
  className?: string;
  noContainerPaddings?: boolean;
  /** Whether the popover's content gets the theme's fonts, and its modifiers such as rounded corners. */
  isThemeEnabled?: boolean;
  role?: string;
  ariaLabelledList?: string;
}

/** The functions of an open popover, whether it is beside its anchor or in a popup. */
export interface OpenPopoverHandle {
  focusContent(event: { keyCode: number }): void;
  /**
   * Missing while the popover is shown as a popup, so callers have to check for it.
   */
  returnFocus?(): void;
}

export interface OpenPopoverProps {
  popoverId: string;
  /**
   * With `true`, the owner calls `returnFocus` before it unmounts the popover.
   */
  close: ClosePopover;
  ref: Ref<OpenPopoverHandle>;
}

export interface FloatingPopoverOwnerProps {
  getDefaultAnchor: () => Element | null | undefined;
  /**
   * The owner then renders the popup instead, which unmounts the floating popover.
   */
  onNoRoom: () => void;
}

/** An open popover beside its anchor. */
export function FloatingPopover({
  popoverId,
  close,
  ref,
  getDefaultAnchor,
  onNoRoom,
  ...options
}: FloatingPopoverProps & OpenPopoverProps & FloatingPopoverOwnerProps) {
  const { portalId = PORTAL_IDS.POPOVER_PORTAL, popoverClasses = '' } = options;
  const contentRef = useRef<HTMLDivElement>(null);
  const wrapperRef = useRef<HTMLDivElement>(null);
  const childRef = useRef<PopoverContentHandle>(null);
  const { markFocus, returnFocus, hasFocus } = useFocusReturn(contentRef);

  const place = usePopoverPlacement(
    {
      contentRef,
      wrapperRef,
      getDefaultAnchor,
      // The mark comes before `setInitialFocus`, which may move the focus into the content.
      // Content that already has the focus keeps it.
      onPlaced() {
        markFocus();
        if (!hasFocus()) childRef.current?.setInitialFocus?.();
      },
      // Returns the focus while the content is still mounted, since `onNoRoom` makes the owner
      // remove it, and a removed element loses the focus.
      onNoRoom() {
        if (hasFocus()) returnFocus();
        onNoRoom();
      },
    },
    options,
  );
  // Stays the same object until `place` changes, so that a render of the popover alone doesn't
  // render the context's readers again. Placing waits for the next frame instead of running amid
  // the content's update.
  const context = useMemo(
    () => ({ onContentRerender: () => void requestAnimationFrame(place) }),
    [place],
  );

  usePageClosing(contentRef, close, options);
  // The function that `openLayer` returns is the effect's cleanup, so the layer lasts as long as
  // this effect.
  useEffect(() => openLayer({ element: contentRef.current, onEscape: () => close(true) }), [close]);

  // Looked up at each call, because the content may change while it is open. An empty list from
  // the content counts as an answer; only a missing one leads to the search in the wrapper.
  const getItems = () =>
    childRef.current?.getTabStops?.() ??
    (wrapperRef.current ? findFocusableItems(wrapperRef.current) : []);
  useImperativeHandle(ref, () => ({
    returnFocus,
    focusContent(event) {
      if (childRef.current?.focusContent) childRef.current.focusContent(event);
      else focusEdge(getItems(), event);
    },
  }));

  /** The content is at the end of the page, so Tab leads from its last item back to the popover's opener. */
  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const target = event.target as HTMLElement;
    // React passes events from a nested popover up to here through its portal, although its
    // elements are elsewhere in the page. `contains` leaves those to the nested popover.
    if (event.keyCode !== KEY_CODES.TAB || !event.currentTarget.contains(target)) return;
    const items = getItems();
    const index = items.indexOf(target);
    // With three items, Tab on the first two and Shift+Tab on the last two are left to the
    // browser; Tab at index 2 or Shift+Tab at 0 closes. A target that isn't an item has index -1,
    // so Shift+Tab closes, and Tab does so only if there are no items.
    if (event.shiftKey ? index > 0 : index < items.length - 1) return;
    // Otherwise the browser would move the focus on from the opener that `close(true)` has just
    // focused.
    event.preventDefault();
    close(true);
  };

  // Hooks are called in the JSX for the class names, so no early return may be added above.
  // Without an element with the portal's id, the popover goes into the body.
  return createPortal(
    <PopoverSurface isDark={popoverClasses.split(' ').includes('m-cm-dark')}>
      <PopoverContext value={context}>
        {/* biome-ignore lint/a11y/noStaticElementInteractions: handles the keys of the controls in it. */}
        <div
          ref={contentRef}
          className={classNames(
            useVisualRefreshModifier(),
            'popover visible',
            options.className,
            popoverClasses,
            modifiersToClassNames(useNewBrandingModifiers()),
          )}
          data-test="simplePopover"
          data-component="simplePopover"
          data-popover-id={popoverId}
          onKeyDown={handleKeyDown}
        >
          {/* biome-ignore lint/a11y/useAriaPropsSupportedByRole: owners that set a label also set a role. */}
          <div
            ref={wrapperRef}
            className={classNames('popover-content-wrapper', {
              'm-scrollable': options.isScrollLargeContent,
              'm-no-paddings': options.noContainerPaddings,
            })}
            tabIndex={-1}
            role={options.role}
            aria-labelledby={options.ariaLabelledList}
          >
            <PopoverChildren
              contentRef={childRef}
              close={close}
              isOpen
              isThemeEnabled={options.isThemeEnabled}
            >
              {options.children}
            </PopoverChildren>
          </div>
          {!options.isNotchHidden && (
            <>
              <span className="popover_notch" />
              <span className="popover_notch-before" />
            </>
          )}
        </div>
      </PopoverContext>
    </PopoverSurface>,
    document.getElementById(portalId) ?? document.body,
  );
}
