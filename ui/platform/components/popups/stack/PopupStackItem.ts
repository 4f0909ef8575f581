/*
 * Ties one popup of the stack to the element, focus tracking, renderer and event handlers that
 * serve it. While the item stays in the stack, `PopupStack` swaps only the popup in it, so the
 * handlers look up `genericPopup` when an event comes. A render sets the visibility, waits for the
 * content and then subscribes or unsubscribes the handlers to match the popup.
 */
import type { GenericPopup } from './GenericPopup';
import { ItemPortal } from './ItemPortal';
import { PopupFocus } from './PopupFocus';
import { PopupKeyboardEvents } from './PopupKeyboardEvents';
import { PopupOutsideClick } from './PopupOutsideClick';
import { PopupRenderer } from './PopupRenderer';
import { POPUP_CLOSE_REASON } from './popupConstants';

/** A popup of the stack with its element, focus and handlers, which stay if the popup is replaced. */
export class PopupStackItem {
  readonly itemPortal: ItemPortal;
  private readonly popupFocus: PopupFocus;
  private readonly keyboardEvents: PopupKeyboardEvents;
  private readonly mouseEvents: PopupOutsideClick;
  private readonly renderer: PopupRenderer;
  /**
   * Set by `destroy` and read by `render` after its wait: a popup removed while its content
   * renders would otherwise subscribe its handlers again, with nothing left to unsubscribe them.
   */
  private isDestroyed = false;

  static create({ genericPopup, stackOrder }: { genericPopup: GenericPopup; stackOrder: number }) {
    return new PopupStackItem(genericPopup, stackOrder);
  }

  private constructor(
    public genericPopup: GenericPopup,
    stackOrder: number,
  ) {
    this.itemPortal = new ItemPortal(genericPopup, stackOrder);
    const element = this.itemPortal.getRef();
    this.popupFocus = new PopupFocus(genericPopup.uniqueId);
    this.renderer = new PopupRenderer(element);
    this.keyboardEvents = new PopupKeyboardEvents(element);
    this.keyboardEvents.onEsc(() =>
      this.genericPopup.close({ closeReason: POPUP_CLOSE_REASON.BY_ESC }),
    );
    this.mouseEvents = new PopupOutsideClick(element);
    this.mouseEvents.onOutsideClick((event) => this.genericPopup.closeByPress(event));
  }

  replaceGenericPopup(popup: GenericPopup) {
    // The stack may pass the popup that is already here, for example on `update`. Its scope must
    // then survive, so only a different popup makes the old one drop its scope.
    if (popup !== this.genericPopup) this.genericPopup.dropScope();
    this.genericPopup = popup;
  }

  updateStackOrder(stackOrder: number) {
    this.itemPortal.updateStackOrder(stackOrder);
  }

  /** Renders the popup, and resolves once its content is on the page. */
  async render() {
    const popup = this.genericPopup;
    this.itemPortal.setVisible(popup.isVisible);
    await this.renderer.render(popup);
    if (!this.isDestroyed) this.bindHandlers();
  }

  destroy() {
    this.isDestroyed = true;
    this.genericPopup.dropScope();
    this.unbindHandlers();
    this.itemPortal.destroy();
  }

  /** Stops the popup's handling of keys. Once rendered again, the popup gets the Escape key first. */
  leaveLayer() {
    this.keyboardEvents.unSubscribe();
  }

  initFocus() {
    this.popupFocus.initFocus();
  }

  markFocus() {
    this.popupFocus.addFocusReturnMarker();
  }

  wasFocusOutside() {
    return this.popupFocus.wasOutside;
  }

  holdsFocus() {
    return this.popupFocus.holdsFocus();
  }

  holds(element: Element) {
    return this.popupFocus.holds(element);
  }

  private bindHandlers() {
    // Reads the current popup, which may have been replaced or hidden while `render` waited.
    const { isVisible, isCloseOnOutsideClick } = this.genericPopup;
    if (!isVisible) {
      this.unbindHandlers();
      return;
    }
    this.keyboardEvents.subscribe();
    // A replacement may differ in `isCloseOnOutsideClick`, so a subscription left from the popup
    // before it has to end here.
    if (isCloseOnOutsideClick) this.mouseEvents.subscribe();
    else this.mouseEvents.unSubscribe();
  }

  private unbindHandlers() {
    this.keyboardEvents.unSubscribe();
    this.mouseEvents.unSubscribe();
  }
}
