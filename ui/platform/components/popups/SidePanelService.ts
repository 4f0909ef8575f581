import { askShownComponent } from './askShownComponent';
import { PopupService } from './PopupService';
import type { PopupFactory } from './stack/GenericPopup';
import { PopupStack } from './stack/PopupStack';
import type { ViewPopupOptions } from './ViewPopupService';
import { withInnerProps } from './withInnerProps';

const DEFAULT_ID = 'side_panel';

/** The options of popups that apply to side panels, too. */
type SidePanelOptions = Omit<ViewPopupOptions, 'baseId' | 'noScroll' | 'isInGlobalPanel'>;

/** Shows editors and filters at the side of the page, which stays usable. */
export const SidePanelService = {
  showSidePanel({
    id = DEFAULT_ID,
    componentElement,
    customFocusReturn,
    context = '',
    isCloseOnOutsideClick = true,
    onBeforeCloseCallbackName = 'componentClose',
    onAfterClose,
  }: SidePanelOptions) {
    replace(id, (popup) => {
      popup.setId(id);
      popup.setCustomFocusReturn(customFocusReturn);
      popup.setContextClassName(context);
      popup.setIsCloseOnOutsideClick(isCloseOnOutsideClick);
      const ref = askShownComponent(popup, onBeforeCloseCallbackName);
      popup.setOnAfterClose(onAfterClose);
      popup.setContentFrame((content) => withInnerProps(content, { close: popup.close, ref }));
      popup.setContent(componentElement);
    });
  },

  close(id = DEFAULT_ID) {
    PopupService.closeById(id);
  },

  /** No effect, kept for older code: `isCloseOnOutsideClick` is set when a panel opens. */
  onCloseOnOutsideClick() {},
  offCloseOnOutsideClick() {},
};

/** Opens a panel. An open one with the same id may refuse to close, unless it opens the new one itself. */
async function replace(id: string, factory: PopupFactory) {
  const stack = PopupStack.get();
  const panel = stack.findGenericPopupById(id);
  const mayOpen = !panel || stack.isActing(panel) || panel.mayGiveWay();
  // Waits only if the open panel has to ask the user, so that otherwise the new one opens at once.
  if (mayOpen === true || (await mayOpen)) PopupService.openSidePanel(factory);
}
