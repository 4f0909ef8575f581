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

/** Whether the panel around a place is the one that can be hidden. */
export const HidablePanelContext = createContext(false);

/** A place for one panel beside the page, with a root of its own: it outlives the page. */
export class PanelSlot {
  readonly panelId = new ObservableValue<unknown>(null);
  readonly element = new ObservableValue<ReactElement | null>(null);
  private readonly focus: PopupFocus;
  private isInSight = false;
  /** Counts the panels, so that none takes over the state of the one before. */
  private count = 0;
  private stopLeaving?: () => void;
  private popupsBelow: readonly string[] = [];
  /** For a panel that doesn't give the focus back. */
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

  /** Updates the panel that is shown under this id; any other one is drawn afresh. */
  show(element: ReactElement, panelId: unknown) {
    if (!this.isInSight || panelId !== this.panelId.value) {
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

  /** The focus goes back to where it came from, unless the next panel is about to take it. */
  close({ isReplaced = false } = {}) {
    if (!this.element.value) return;
    const isFocusFree =
      this.isInSight && (getActiveElement() === document.body || this.focus.holdsFocus());
    this.panelId.next(null);
    this.element.next(null);
    // Its owner may be closing it while that is being drawn, and then nothing can be unmounted at once.
    this.leave(() => queueMicrotask(() => this.empty()));
    // A popup that the panel has opened gives the focus back itself, when it closes.
    if (this.hasPopupAbove()) return;
    // Who goes on elsewhere stays there.
    if (!isFocusFree) this.forgetOpener();
    else if (!isReplaced) restoreMarkedFocus();
  }

  /** Keeps the panel as it is, out of sight and out of use. */
  hide(onHidden: () => void) {
    if (!this.isInSight) return;
    this.focus.addFocusReturnMarker();
    this.leave(() => {
      this.getContainer()?.classList.add('m-hidden');
      onHidden();
    });
  }

  reveal() {
    if (!this.element.value || this.isInSight) return;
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
    this.isInSight = true;
    const container = this.getContainer();
    container?.classList.remove('m-hidden');
    container?.removeAttribute('inert');
  }

  private leave(onLeft: () => void) {
    const panel = this.isInSight && this.getContainer()?.querySelector('.c-global-panel');
    this.stopLeaving?.();
    this.isInSight = false;
    // What is going takes no focus, key or press, and isn't read aloud.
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
    // A panel that opens the next in its place goes, and what opened it still waits for the focus.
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
