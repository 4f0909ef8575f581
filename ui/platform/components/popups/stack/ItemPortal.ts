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

/** How long a popup takes to come and go, in ms. The style sheet has the same times. */
const MODAL_LEAVING = 150;
const PHONE_LEAVING = 250;
const ARRIVING = 250;

/** The page element of one popup. It stays as it was made when its id is shown again. */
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
    // What is going takes no focus, key or click, and isn't read aloud.
    this.element.inert = true;
    // Some tools that go by roles don't know that inert elements are out of reach.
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
    // Before those that are going, so that a reference by id finds what is open.
    container.insertBefore(this.element, container.querySelector(':scope > .destroying'));
  }

  private cleanUp() {
    this.element.remove();
    // A popup may close while its owner is being drawn, and then nothing can be unmounted at once.
    queueMicrotask(() => {
      // In the markup of an older page the content was drawn for itself.
      const copy = this.element.querySelector('#_popup ._copy');
      if (copy) unmount(copy);
      unmount(this.element);
    });
  }
}

/** A press on the grey area leaves the focus in the popup, and so the keys. */
function keepFocus(event: MouseEvent) {
  if (event.target instanceof Element && event.target.matches('._screen')) event.preventDefault();
}
