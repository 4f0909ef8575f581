import type { GenericPopup } from './GenericPopup';
import { isPopupVisible, openPopups } from './openPopups';
import { markFocus, restoreMarkedFocus } from './PopupFocus';
import { PopupStackItem } from './PopupStackItem';
import { POPUP_TYPE } from './popupConstants';

/** The order of all popups, from the lowest to the highest, hidden ones included. */
export class PopupStack {
  private static instance?: PopupStack;
  private items: PopupStackItem[] = [];
  private idCount = 0;

  static get() {
    if (!PopupStack.instance) {
      const stack = new PopupStack();
      PopupStack.instance = stack;
      openPopups.list = () => stack.getAllPopups();
    }
    return PopupStack.instance;
  }

  genNextId() {
    return `popup-${this.idCount++}`;
  }

  /** Puts a popup on top, in place of an open one with its id. Resolves once the popup is rendered. */
  render(popup: GenericPopup) {
    let item = this.findItem(popup.uniqueId);
    if (item) {
      item.replaceGenericPopup(popup);
      if (popup.isVisible) this.moveToTop(item);
    } else {
      item = PopupStackItem.create({ genericPopup: popup, stackOrder: this.items.length });
      this.items.push(item);
    }
    this.refreshAppContainerClasses();
    return item.render();
  }

  /** Renders a popup again without moving it in the stack. */
  update(popup: GenericPopup) {
    const item = this.findItem(popup.uniqueId);
    item?.replaceGenericPopup(popup);
    item?.render();
  }

  remove(popup: GenericPopup) {
    const item = this.findItem(popup.uniqueId);
    if (!item) return;
    this.items = this.items.filter((other) => other !== item);
    item.destroy();
    this.renumber();
    this.refreshAppContainerClasses();
  }

  /** Whether this very popup is in the stack, and not another one under its id. */
  has(popup: GenericPopup) {
    return this.findGenericPopupById(popup.uniqueId) === popup;
  }

  findGenericPopupById(id: string) {
    return this.findItem(id)?.genericPopup;
  }

  getAllPopups() {
    return this.items.map(({ genericPopup }) => genericPopup);
  }

  isTopVisible(popup: GenericPopup) {
    return this.findTopVisible()?.genericPopup === popup;
  }

  /** Whether the running code handles a click or a key in this popup. */
  isActing({ uniqueId }: GenericPopup) {
    const target = window.event?.target;
    return target instanceof Element && Boolean(this.findItem(uniqueId)?.holds(target));
  }

  getLegacyInterface({ uniqueId }: GenericPopup) {
    return { ref: () => this.findItem(uniqueId)?.itemPortal.getRef() };
  }

  /** Marks the focused element, so that the focus can return when the next popup closes. */
  addFocusReturnMarker() {
    const top = this.findTopVisible();
    top?.markFocus();
    if (isPageInUse(top)) markFocus();
  }

  initFocus(popup: GenericPopup) {
    // Focuses the popup, unless another one has opened above it before it was rendered.
    if (this.isTopVisible(popup)) this.findItem(popup.uniqueId)?.initFocus();
  }

  returnFocusToUnderlyingUi() {
    const top = this.findTopVisible();
    // Leaves the focus in the top popup, where the user may be typing while one below it closes.
    if (top?.holdsFocus()) return;
    if (isPageInUse(top)) restoreMarkedFocus();
    else top?.initFocus();
  }

  /** Sets classes by which the page's styles know which popups are visible. */
  refreshAppContainerClasses() {
    const { classList } = document.getElementById('_app') ?? document.body;
    const visible = this.getAllPopups().filter(({ isVisible }) => isVisible);
    classList.toggle('dialog-visible', visible.length > 0);
    classList.toggle('popup-visible', isPopupVisible());
    classList.toggle(
      'modal-visible',
      visible.some(({ isModal }) => isModal),
    );
  }

  private findItem(id: string) {
    return this.items.find(({ genericPopup }) => genericPopup.uniqueId === id);
  }

  private findTopVisible() {
    return this.items.findLast(({ genericPopup }) => genericPopup.isVisible);
  }

  private moveToTop(item: PopupStackItem) {
    if (this.items.at(-1) === item) return;
    this.items = [...this.items.filter((other) => other !== item), item];
    item.leaveLayer();
    this.renumber();
  }

  private renumber() {
    this.items.forEach((item, index) => {
      item.updateStackOrder(index);
    });
  }
}

/** Whether the focus was last on the page itself, which stays usable beside a side panel. */
function isPageInUse(top?: PopupStackItem) {
  return !top || (top.genericPopup.type === POPUP_TYPE.SIDE_PANEL && top.wasFocusOutside());
}
