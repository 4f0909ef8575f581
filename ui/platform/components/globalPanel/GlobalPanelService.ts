import type { ReactElement } from 'react';
import { ObservableValue } from '../../core/collections/ObservableValue';
import { RUNTIME_EVENTS, RuntimeEvents } from '../../core/events/RuntimeEvents';
import { classicHost } from '../../core/navigation/classicHost';
import { MenuStateService } from '../../core/navigation/MenuStateService';
import { PORTAL_IDS } from '../../core/UiConstants';
import { EXPANDED_MARK, getApp } from './markApp';
import { PanelSlot } from './PanelSlot';

/** The id of panels that are opened without one. */
const UNNAMED = {};

/**
 * Manages the panel beside the page. It has two containers, of which one is visible. A panel in the hidable
 * container stays mounted while another panel is open, until the user shows it again.
 */
class GlobalPanelServiceClass {
  private readonly normal = new PanelSlot(PORTAL_IDS.GLOBAL_PANEL_PORTAL, false);
  private readonly hidable = new PanelSlot(PORTAL_IDS.GLOBAL_PANEL_COLLAPSIBLE_PORTAL, true);
  private isListening = false;

  readonly panelId = this.normal.panelId;
  readonly element = this.normal.element;
  readonly hidablePanelId = this.hidable.panelId;
  readonly hidableElement = this.hidable.element;
  /** Whether a panel beside the page is hidden, by the user or by another panel, and can be shown again. */
  readonly isHidden = new ObservableValue(false);

  open = (element: ReactElement, panelId: unknown = UNNAMED, isHidable = false) => {
    this.listen();
    // The menu makes room for the panel, but stays pinned, so that it opens again once the panel has closed.
    if (!classicHost.isInClassicHost()) MenuStateService.changeOpenStatus(false);
    // Opens the new panel first: it stores which element has the focus before the old panel closes.
    (isHidable ? this.hidable : this.normal).show(element, panelId);
    if (isHidable) {
      this.normal.close({ isReplaced: true });
      this.isHidden.next(false);
    } else this.hide();
  };

  /**
   * Closes the panel with this id beside the page, by default the one that the user can't hide and show
   * again. Does nothing while a panel slides out.
   */
  close = (panelId?: unknown, isHidable = false) => {
    if (this.isBusy()) return;
    const isNamed = panelId !== undefined && panelId !== null;
    const isNormal = !isNamed || panelId === this.panelId.value;
    if (!isNormal && panelId !== this.hidablePanelId.value) return;
    if (isNormal && !isHidable) {
      this.normal.close();
    } else {
      this.hidable.close();
      this.isHidden.next(false);
    }
    this.reopenMenu();
  };

  collapse = () => {
    if (this.isBusy()) return;
    this.hide();
    this.reopenMenu();
  };

  uncollapse = () => {
    this.normal.forgetOpener();
    this.normal.close({ isReplaced: true });
    this.hidable.reveal();
    this.isHidden.next(false);
  };

  globalPanelExpanded = () => getApp()?.classList.add(EXPANDED_MARK);
  globalPanelCollapsed = () => getApp()?.classList.remove(EXPANDED_MARK);

  private isBusy() {
    return this.normal.isLeaving || this.hidable.isLeaving;
  }

  private reopenMenu() {
    if (classicHost.isInClassicHost() || this.normal.isVisible || this.hidable.isVisible) return;
    if (MenuStateService.isMenuPinned) MenuStateService.changeOpenStatus(true);
  }

  private hide() {
    this.hidable.hide(() => this.isHidden.next(true));
  }

  private listen() {
    if (this.isListening) return;
    this.isListening = true;
    RuntimeEvents.subscribe(RUNTIME_EVENTS.APP_DESTROY, () => this.normal.close());
  }
}

export const GlobalPanelService = new GlobalPanelServiceClass();
