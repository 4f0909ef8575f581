import type { ReactElement } from 'react';
import { DefaultOn } from '../density/Density';
import { askShownComponent } from './askShownComponent';
import { PopupService } from './PopupService';
import type { AfterClose } from './stack/GenericPopup';
import { withInnerProps } from './withInnerProps';

const DEFAULT_ID = 'component_popup';
const DEFAULT_CONTEXT = 'view-popup popup-wrapper';
const LAST_GENERATED_NUMBER = 10_000_000;

/** What a component gets in a popup, besides its own props. */
export interface ShownInPopup {
  /** Closes the popup, and passes the data to `onAfterClose`. */
  close?: (data?: unknown) => void;
  hide?: () => void;
}

export interface ViewPopupOptions {
  /** If a popup with this id is open, the new one replaces it. */
  id?: string;
  /** The base of an id that is generated for each popup. Can't be combined with `id`. */
  baseId?: string;
  componentElement: ReactElement;
  /** Classes of the popup. */
  context?: string;
  customFocusReturn?: () => void;
  isCloseOnOutsideClick?: boolean;
  /** The name of the method by which the shown component may refuse to close. */
  onBeforeCloseCallbackName?: string;
  onAfterClose?: AfterClose;
  noScroll?: boolean;
  isInGlobalPanel?: boolean;
}

/** Shows components of any kind as popups. */
class ViewPopupServiceClass {
  private generatedNumber = 0;

  showPopup(options: ViewPopupOptions) {
    this.openPopup(options);
  }

  /** Like `showPopup`, but returns the popup itself, since another one may take over its id later. */
  openPopup({
    id,
    baseId,
    componentElement,
    context = DEFAULT_CONTEXT,
    customFocusReturn,
    isCloseOnOutsideClick = false,
    onBeforeCloseCallbackName = 'componentClose',
    onAfterClose,
    noScroll = false,
    isInGlobalPanel = false,
  }: ViewPopupOptions) {
    if (id && baseId) throw new Error('Please specify only one parameter: id or baseId');
    return PopupService.openPopup((popup) => {
      popup.setId(baseId ? this.generateId(baseId) : (id ?? DEFAULT_ID));
      popup.setIsCloseOnOutsideClick(isCloseOnOutsideClick);
      popup.setContextClassName(noScroll ? `${context} m-popup-noscroll` : context);
      const ref = askShownComponent(popup, onBeforeCloseCallbackName);
      popup.setOnAfterClose(onAfterClose);
      popup.setCustomFocusReturn(customFocusReturn);
      popup.setIsInGlobalPanel(isInGlobalPanel);
      popup.setIsModal(false);
      const { hide, close } = popup;
      popup.setContentFrame((content) => (
        <DefaultOn>{withInnerProps(content, { hide, close, ref })}</DefaultOn>
      ));
      popup.setContent(componentElement);
    });
  }

  /** Renders new content in an open popup, in place of what it shows. */
  update({ id = DEFAULT_ID, content }: { id?: string; content: ReactElement }) {
    PopupService.updateById({ id, content });
  }

  show(componentElement: ReactElement, context?: string, id?: string) {
    this.showPopup({ componentElement, context, id });
  }

  close(id = DEFAULT_ID) {
    PopupService.closeById(id);
  }

  /** No effect, kept for older code: popups manage the focus themselves. */
  markFocus() {}
  modalFocus() {}
  returnFocus() {}

  private generateId(baseId: string) {
    if (this.generatedNumber > LAST_GENERATED_NUMBER) this.generatedNumber = 0;
    this.generatedNumber += 1;
    return `popup_generated_id_${baseId}_${this.generatedNumber}`;
  }
}

export const ViewPopupService = new ViewPopupServiceClass();
