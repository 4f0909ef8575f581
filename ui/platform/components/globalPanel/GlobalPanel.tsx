/*
 * Renders the frame of a panel: a header with title and buttons, the body, and a footer if there
 * is one. The frame keeps its own width state, while `GlobalPanelService` decides which panel is
 * open or hidden. `usePanelInUse` reports Escape, presses outside and the opening of the menu, and
 * the handlers given to it close or collapse the panel. `markApp` runs after changes of side,
 * width or look and after unmounting, to keep the marks on the app element current. The service's
 * functions are also attached to the component, so callers need only `GlobalPanel`.
 */
import { type ReactNode, useContext, useEffect, useId, useLayoutEffect, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { listChildren } from '../../core/react/listChildren';
import { findSlot, isSlot } from '../../core/react/slots';
import { DefaultOn } from '../density/Density';
import { NavixLogo } from '../icons/NavixLogo';
import {
  GLOBAL_PANEL_SIDE,
  GLOBAL_PANEL_SIDE_CLASSES,
  PANEL_THEME,
  PANEL_THEME_CLASSES,
} from '../LibraryConstants';
import { PopupStack } from '../popups/stack/PopupStack';
import { POPUP_BASE_Z_INDEX } from '../popups/stack/popupConstants';
import { ThemeOverride } from '../theming/ThemeOverride';
import { TouchScreenView } from '../touchScreen/TouchScreenView';
import { GlobalPanelButtons, type GlobalPanelButtonsProps } from './GlobalPanelButtons';
import { GlobalPanelService } from './GlobalPanelService';
import { markApp, OLD_LOOK } from './markApp';
import { HidablePanelContext } from './PanelSlot';
import { hasNewPanelLook } from './panelLook';
import { usePanelInUse } from './usePanelInUse';
import '../buttons/mainActions.css';
import '../popups/panelFrame.css';
import './GlobalPanel.css';

type PanelTheme = keyof typeof PANEL_THEME;

/**
 * `isExpanded` and `onExpand` are left out because the panel manages its width itself. The other
 * button props become optional.
 */
interface GlobalPanelProps
  extends Partial<Omit<GlobalPanelButtonsProps, 'isExpanded' | 'onExpand'>> {
  title?: ReactNode;
  /** The panel's accessible name, if its title isn't enough. */
  ariaTitle?: string;
  /** The body. `GlobalPanel.HeaderActions` among the children replace the buttons beside the title. */
  children?: ReactNode;
  footer?: ReactNode;
  modifier?: PanelTheme;
  className?: string;
  /** Whether the panel lies above the open popups. */
  isAbovePopup?: boolean;
  /**
   * Of the panels that fill the page, only the AI agent chat also gets `m-width-full-screen`.
   */
  isFullPage?: boolean;
  /** Whether a chat has returned to its normal width after filling the page. */
  isMinimized?: boolean;
  hasNoBorderRadius?: boolean;
  isHeaderBoxShadow?: boolean;
}

/** The frame of the content in the panel beside the page. */
export function GlobalPanel({
  title,
  ariaTitle,
  children,
  footer,
  modifier,
  side = GLOBAL_PANEL_SIDE.RIGHT,
  className,
  isCollapsible = false,
  isCloseButtonHidden = false,
  isExpandPanelBtnAvailable = false,
  isAbovePopup = false,
  isFullPage = false,
  isMinimized = false,
  hasNoBorderRadius = false,
  isHeaderBoxShadow = false,
  onCollapse = GlobalPanelService.collapse,
  onClose: close,
  ...buttons
}: GlobalPanelProps) {
  // Tells which of the service's two containers the panel is rendered in, so that its default
  // closing hits the right one.
  const isHidable = useContext(HidablePanelContext);
  // A caller's `onClose` replaces the default, so it has to close the panel itself. The default
  // passes no id, and the service then picks the container by `isHidable` alone.
  const onClose = () => (close ? close() : GlobalPanelService.close(undefined, isHidable));
  const isChat = modifier === PANEL_THEME.AI_AGENT_CHAT;
  const panel = usePanelInUse({
    onEscape: onClose,
    // A press outside merely hides a collapsible panel, so its content survives, whereas Escape
    // closes it.
    onOutsidePress() {
      if (isCollapsible) onCollapse();
      else onClose();
    },
    // Only a panel on the left gives way to the menu; one on the right stays open.
    onMenuOpen: () => {
      if (side === GLOBAL_PANEL_SIDE.LEFT) onClose();
    },
  });
  // Survives hiding, since a hidable panel stays mounted; a newly mounted panel starts at its
  // normal width.
  const [isExpanded, setIsExpanded] = useState(false);
  const isRefreshed = hasNewPanelLook();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `markApp` reads what was rendered for these values.
  useLayoutEffect(markApp, [side, isExpanded, isRefreshed]);
  // When the panel has unmounted, the page takes the panel's space again.
  useEffect(() => markApp, []);

  // Links the dialog to its heading, which names it unless `ariaTitle` is given.
  const titleId = useId();
  const zIndex = useZIndex(isAbovePopup);
  const surface = modifier === PANEL_THEME.PALLO ? DARK : LIGHT;
  const surroundings = { 'm-expanded': isExpanded, 'm-above-popup': isAbovePopup };
  // Taken out of the children here and filtered from the body below; otherwise the actions would
  // appear in both places.
  const actions = findSlot(children, HeaderActions);
  return (
    <DefaultOn>
      {isRefreshed && (
        <div className={classNames('c-global-panel__overlay', surroundings)} style={{ zIndex }} />
      )}
      <div
        ref={panel}
        className={classNames('c-global-panel', className, surroundings, {
          [GLOBAL_PANEL_SIDE_CLASSES[side].GLOBAL_PANEL]: true,
          'm-full-page': isFullPage,
          'm-width-full-screen': isChat && isFullPage,
          'm-minimized': isChat && isMinimized,
          [OLD_LOOK]: !isRefreshed,
        })}
        style={{ zIndex }}
        role="dialog"
        aria-label={ariaTitle}
        aria-labelledby={ariaTitle ? undefined : titleId}
      >
        <div
          className={classNames(
            'c-global-panel__container',
            modifier && PANEL_THEME_CLASSES[modifier],
            { 'm-box-shadow': isHeaderBoxShadow, 'm-full-page': isFullPage },
          )}
        >
          <ThemeOverride newTheme={surface}>
            <div
              className={classNames('c-global-panel__header', {
                'm-box-shadow': isHeaderBoxShadow,
                'm-cm-dark': surface.isDarkBackground,
              })}
            >
              {(isChat || modifier === PANEL_THEME.NAVIX_AI) && <NavixLogo modifiers="m-large" />}
              <h2
                id={titleId}
                className="c-global-panel__title u-truncated"
                title={typeof title === 'string' ? title : undefined}
              >
                {title}
              </h2>
              <div
                className={classNames(
                  'c-global-panel__title-actions',
                  isCollapsible && !isCloseButtonHidden && 'm-padding-right m-small-gap',
                )}
              >
                {actions ?? (
                  <GlobalPanelButtons
                    {...buttons}
                    side={side}
                    isExpanded={isExpanded}
                    onClose={onClose}
                    onCollapse={onCollapse}
                    isExpandPanelBtnAvailable={isExpandPanelBtnAvailable}
                    isCollapsible={isCollapsible}
                    isCloseButtonHidden={isCloseButtonHidden}
                    onExpand={() => setIsExpanded(!isExpanded)}
                  />
                )}
              </div>
            </div>
            <div
              className={classNames(
                'c-global-panel__body',
                hasNoBorderRadius && 'm-no-border-radius',
              )}
            >
              {listChildren(children).filter((child) => !isSlot(child, HeaderActions))}
            </div>
            {footer && (
              <div className={classNames('c-global-panel__footer', isChat && 'm-ai-agent-chat')}>
                <TouchScreenView>{footer}</TouchScreenView>
              </div>
            )}
          </ThemeOverride>
        </div>
      </div>
    </DefaultOn>
  );
}

/**
 * Renders its children as they are. The component mainly serves as a marker by which the panel
 * finds the actions.
 */
const HeaderActions = ({ children }: { children?: ReactNode }) => children;

/**
 * These functions can be detached because they are arrow functions in the service; as ordinary
 * methods they would lose their `this`.
 */
const { panelId, hidablePanelId, open, close, collapse, uncollapse, isHidden } = GlobalPanelService;
GlobalPanel.panelId = panelId;
GlobalPanel.hidablePanelId = hidablePanelId;
GlobalPanel.open = open;
GlobalPanel.close = close;
GlobalPanel.collapse = collapse;
GlobalPanel.uncollapse = uncollapse;
GlobalPanel.isCollapsed = isHidden;
GlobalPanel.MODIFIERS = PANEL_THEME;
GlobalPanel.SIDES = GLOBAL_PANEL_SIDE;
GlobalPanel.HeaderActions = HeaderActions;

/**
 * Constants outside the component, so `ThemeOverride` gets the same object on every render.
 */
const DARK = { isDarkBackground: true };
const LIGHT = { isDarkBackground: false };

/** Returns the z-index that puts the panel above open popups, but below those that open later. */
function useZIndex(isAbovePopup: boolean) {
  // The initializer runs only on mounting, so the count stays fixed. With two popups open by then,
  // the result is the base plus 2, even after a third has opened.
  const [popups] = useState(() => PopupStack.get().getAllPopups().length);
  // Undefined sets no inline z-index and leaves the order to the style sheets.
  return isAbovePopup ? POPUP_BASE_Z_INDEX + popups : undefined;
}
