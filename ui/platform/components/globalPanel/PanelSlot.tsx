import { ThemeProvider } from '@tovu/runtime';
import { createContext, type ReactElement } from 'react';
import { ObservableValue } from '../../core/collections/ObservableValue';
import { getActiveElement } from '../../core/dom/domUtils';
import { render, unmount } from '../../core/react/renderRoots';
import { PREFERS_REDUCED_MOTION } from '../../core/UiConstants';
import { CompactOn } from '../density/Density';
import { PANEL_THEME_CLASSES } from '../LibraryConstants';
import { markFocus, PopupFocus, restoreMarkedFocus } from '../popups/stack/PopupFocus';
import { PopupStack } from '../popups/stack/PopupStack';
import { markApp } from './markApp';
import { hasNewPanelLook } from './panelLook';

/** How long a panel slides away, in ms. The style sheet has the same times. */
const LEAVING = 200;
const CHAT_LEAVING = 400;

/** Whether a component is in the panel beside the page that can be hidden without losing its state. */
export const HidablePanelContext = createContext(false);

/** The container of a panel beside the page. It has its own React root, so it outlives the page. */
export class PanelSlot {
  readonly panelId = new ObservableValue<unknown>(null);
  readonly element = new ObservableValue<ReactElement | null>(null);
  private readonly focus: PopupFocus;
  isVisible = false;
  /** The number of panels so far. Used as a key, so that no panel takes over the state of another. */
  private count = 0;
  private stopLeaving?: () => void;
  private popupsBelow: readonly string[] = [];
  /** Removes the mark from the element to which the focus would return when the panel closes. */
  forgetOpener = () => {};

  constructor(
    private readonly selector: string,
    private readonly isHidable: boolean,
  ) {
    this.focus = new PopupFocus(selector.replace('#', ''));
  }

  get isLeaving() {
    return this.stopLeaving !== undefined;
  }

  /** Updates the panel if it is shown under this id already. Otherwise, a new panel is mounted. */
  show(element: ReactElement, panelId: unknown) {
    if (!this.isVisible || panelId !== this.panelId.value) {
      this.count += 1;
      this.popupsBelow = listPopups();
      this.rememberOpener();
    }
    const container = this.getContainer();
    if (container) {
      this.bringIntoSight();
      const panel = (
        <ThemeProvider key={this.count}>
          <CompactOn>
            <HidablePanelContext value={this.isHidable}>{element}</HidablePanelContext>
          </CompactOn>
        </ThemeProvider>
      );
      render(panel, container);
    }
    this.panelId.next(panelId);
    this.element.next(element);
  }

  /** Closes the panel and returns the focus, unless the next panel is about to take the focus. */
  close({ isReplaced = false } = {}) {
    if (!this.element.value) return;
    const isFocusFree =
      this.isVisible && (getActiveElement() === document.body || this.focus.holdsFocus());
    this.panelId.next(null);
    this.element.next(null);
    // Unmounts the panel later, since React can't unmount a root while it is rendering.
    this.leave(() => queueMicrotask(() => this.empty()));
    // A popup that the panel has opened keeps the focus, and returns it when the popup closes.
    if (this.hasPopupAbove()) return;
    // If the user has moved the focus out of the panel, the focus stays where it is.
    if (!isFocusFree) this.forgetOpener();
    else if (!isReplaced) restoreMarkedFocus();
  }

  /** Keeps the panel mounted, but hidden and inert. */
  hide(onHidden: () => void) {
    if (!this.isVisible) return;
    this.focus.addFocusReturnMarker();
    this.leave(() => {
      this.getContainer()?.classList.add('m-hidden');
      onHidden();
    });
  }

  reveal() {
    if (!this.element.value || this.isVisible) return;
    this.bringIntoSight();
    markApp();
    this.focus.initFocus();
  }

  private hasPopupAbove() {
    return listPopups().some((id) => !this.popupsBelow.includes(id));
  }

  private getContainer() {
    return document.querySelector<HTMLElement>(this.selector);
  }

  private bringIntoSight() {
    this.stopLeaving?.();
    this.isVisible = true;
    const container = this.getContainer();
    container?.classList.remove('m-hidden');
    container?.removeAttribute('inert');
  }

  private leave(onLeft: () => void) {
    const panel = this.isVisible && this.getContainer()?.querySelector('.c-global-panel');
    this.stopLeaving?.();
    this.isVisible = false;
    // A panel that slides out takes no focus, keys or clicks, and screen readers skip it.
    this.getContainer()?.setAttribute('inert', '');
    markApp();
    const duration = panel ? getLeavingTime(panel) : 0;
    if (!panel || !duration) {
      onLeft();
      return;
    }
    panel.classList.add('m-closing');
    const timer = setTimeout(() => {
      this.stopLeaving?.();
      onLeft();
    }, duration);
    this.stopLeaving = () => {
      this.stopLeaving = undefined;
      clearTimeout(timer);
      panel.classList.remove('m-closing');
    };
  }

  private empty() {
    const container = this.getContainer();
    if (container && !this.element.value) unmount(container);
  }

  private rememberOpener() {
    // If a panel opens another one, the focus later returns to the element that opened the first panel.
    if (getActiveElement() === document.body || this.focus.holdsFocus()) return;
    this.forgetOpener();
    this.forgetOpener = markFocus();
  }
}

const listPopups = () =>
  PopupStack.get()
    .getAllPopups()
    .flatMap(({ isVisible, uniqueId }) => (isVisible ? uniqueId : []));

function getLeavingTime(panel: Element) {
  if (PREFERS_REDUCED_MOTION) return 0;
  if (panel.querySelector(`:scope > .${PANEL_THEME_CLASSES.AI_AGENT_CHAT}`)) return CHAT_LEAVING;
  return hasNewPanelLook() ? LEAVING : 0;
}
