import type { ReactNode } from 'react';
import { RUNTIME_EVENTS, RuntimeEvents } from '../../../core/events/RuntimeEvents';
import { GenericPopup, type PopupFactory } from './GenericPopup';
import { PopupStack } from './PopupStack';
import { POPUP_CLOSE_REASON, POPUP_TYPE, type PopupType } from './popupConstants';

/** Makes popups, and finds those that are open by their ids. */
export class PopupManager {
  private isListening = false;

  /** Returns the popup itself, since another one may take over its id later. */
  openPopup(factory: PopupFactory) {
    const popup = this.create(factory);
    popup.show();
    return popup;
  }

  /** Opens a popup for the service's classic pages. `ref()` of the result returns the popup's element. */
  openLegacyPopup(factory: PopupFactory) {
    return this.create(factory, { isLegacy: true }).show();
  }

  openSidePanel(factory: PopupFactory) {
    this.create(factory, { type: POPUP_TYPE.SIDE_PANEL }).show();
  }

  hideById(id: string) {
    PopupStack.get().findGenericPopupById(id)?.hide();
  }

  closeById(id: string) {
    PopupStack.get().findGenericPopupById(id)?.close();
  }

  /** Renders new content in an open popup. `propsToKeep` names props of the present content that stay. */
  updateById({
    id,
    content,
    propsToKeep,
  }: {
    id: string;
    content: ReactNode;
    propsToKeep?: readonly string[];
  }) {
    const popup = PopupStack.get().findGenericPopupById(id);
    popup?.setContent(content, propsToKeep);
    popup?.update();
  }

  /** Closes all popups, even with unsaved changes, but by default not those of the panel beside the page. */
  closeAll({ isCloseGlobalPanelPopups = false } = {}) {
    for (const popup of PopupStack.get().getAllPopups()) {
      if (popup.isInGlobalPanel && !isCloseGlobalPanelPopups) continue;
      popup.close({ closeReason: POPUP_CLOSE_REASON.FORCED });
    }
  }

  private create(
    factory: PopupFactory,
    { type = POPUP_TYPE.DEFAULT, isLegacy = false }: { type?: PopupType; isLegacy?: boolean } = {},
  ) {
    this.listen();
    const popup = new GenericPopup();
    popup.type = type;
    GenericPopup.populateWithParams(popup, factory);
    popup.uniqueId ||= PopupStack.get().genNextId();
    popup.isLegacy = isLegacy;
    return popup;
  }

  private listen() {
    if (this.isListening) return;
    this.isListening = true;
    RuntimeEvents.subscribe(RUNTIME_EVENTS.APP_DESTROY, () =>
      this.closeAll({ isCloseGlobalPanelPopups: true }),
    );
  }
}
