import type { ReactElement } from 'react';
import { askShownComponent } from './askShownComponent';
import type { AfterClose } from './GenericPopup';
import { PopupService } from './PopupService';
import { withInnerProps } from './withInnerProps';

const DEFAULT_ID = 'side_panel';

export interface SidePanelOptions {
  /** A panel that is open under it gives way to the new one. */
  id?: string;
  /** Gets `close`, which closes the panel with the data given. */
  componentElement: ReactElement;
  customFocusReturn?: () => void;
  /** Classes of the panel's popup. */
  context?: string;
  isCloseOnOutsideClick?: boolean;
  /** The method of the shown component that may refuse a close. */
  onBeforeCloseCallbackName?: string;
  onAfterClose?: AfterClose;
}

/** Shows editors and filters at the side of the page, which stays in use. */
export const SidePanelService = {
  showSidePanel({
    id = DEFAULT_ID,
    componentElement,
    customFocusReturn,
    context = '',
    isCloseOnOutsideClick = true,
    onBeforeCloseCallbackName,
    onAfterClose,
  }: SidePanelOptions) {
    const { ref, onBeforeClose } = askShownComponent(onBeforeCloseCallbackName);
    PopupService.openSidePanel((popup) => {
      popup.setId(id);
      popup.setCustomFocusReturn(customFocusReturn);
      popup.setContextClassName(context);
      popup.setIsCloseOnOutsideClick(isCloseOnOutsideClick);
      popup.setOnBeforeClose(onBeforeClose);
      popup.setOnAfterClose(onAfterClose);
      popup.setContentFrame((content) => withInnerProps(content, { close: popup.close, ref }));
      popup.setContent(componentElement);
    });
  },

  close(id = DEFAULT_ID) {
    PopupService.closeById(id);
  },

  /** Whether a press outside closes a panel is said when it opens; older callers still switch it. */
  onCloseOnOutsideClick() {},
  offCloseOnOutsideClick() {},
};
