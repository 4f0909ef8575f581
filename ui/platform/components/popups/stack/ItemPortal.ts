import { isMobile } from '../../../core/dom/domUtils';
import { unmount } from '../../../core/react/renderRoots';
import { PREFERS_REDUCED_MOTION } from '../../../core/UiConstants';
import type { GenericPopup } from './GenericPopup';
import {
  POPUP_BASE_Z_INDEX,
  POPUP_PORTAL_ID,
  POPUP_TYPE,
  SIDE_PANEL_PORTAL_ID,
} from './popupConstants';

/** Durations of the animations of popups, in ms. The style sheet has the same values. */
const MODAL_LEAVING = 150;
const PHONE_LEAVING = 250;
const ARRIVING = 250;

/** The element of a popup on the page. A popup that replaces another one uses the same element. */
export class ItemPortal {
  private readonly element = document.createElement('div');
  private readonly isModal: boolean;

  constructor({ uniqueId, type, isModal, isInGlobalPanel }: GenericPopup, stackOrder: number) {
    this.isModal = isModal;
    this.element.id = uniqueId;
    this.element.classList.add('single-popup-wrapper');
    this.element.classList.toggle('m-in-global-panel', isInGlobalPanel);
    this.element.classList.toggle('modal-view', isModal);
    this.element.addEventListener('mousedown', keepFocus);
    this.updateStackOrder(stackOrder);
    this.attach(type);
    if (!isModal) setTimeout(() => this.element.classList.add('rendered'), ARRIVING);
  }

  getRef() {
    return this.element;
  }

  updateStackOrder(stackOrder: number) {
    this.element.style.zIndex = String(POPUP_BASE_Z_INDEX + stackOrder);
  }

  setVisible(isVisible: boolean) {
    this.element.classList.toggle('visible', isVisible);
  }

  destroy() {
    const delay = this.isModal ? MODAL_LEAVING : isMobile() ? PHONE_LEAVING : 0;
    if (!delay) {
      this.cleanUp();
      return;
    }
    this.setVisible(false);
    this.element.classList.add('destroying');
    // A closing popup takes no focus, key or click, and isn't read aloud.
    this.element.inert = true;
    // Some tools that read roles don't know that inert elements can't be used.
    this.element.ariaHidden = 'true';
    if (PREFERS_REDUCED_MOTION) this.cleanUp();
    else setTimeout(() => this.cleanUp(), delay);
  }

  private attach(type: GenericPopup['type']) {
    const isSidePanel = type === POPUP_TYPE.SIDE_PANEL;
    const container = document.getElementById(isSidePanel ? SIDE_PANEL_PORTAL_ID : POPUP_PORTAL_ID);
    if (!container) {
      console.error(`Unable to open popup. Reason: portal not found for: ${type}`);
      return;
    }
    // Open popups stand before those that are closing, so that a search by id finds the open one.
    container.insertBefore(this.element, container.querySelector(':scope > .destroying'));
  }

  private cleanUp() {
    this.element.remove();
    // Unmounts the content later, since a popup may close while React is rendering a component.
    queueMicrotask(() => {
      // Unmounts the content of a classic page's popup, which has a React root of its own.
      const copy = this.element.querySelector('#_popup ._copy');
      if (copy) unmount(copy);
      unmount(this.element);
    });
  }
}

/** A click on the backdrop leaves the focus in the popup, so that its keys keep working. */
function keepFocus(event: MouseEvent) {
  if (event.target instanceof Element && event.target.matches('._screen')) event.preventDefault();
}
