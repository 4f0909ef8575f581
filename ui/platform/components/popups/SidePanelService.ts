import { askShownComponent } from './askShownComponent';
import { PopupService } from './PopupService';
import type { PopupFactory } from './stack/GenericPopup';
import { PopupStack } from './stack/PopupStack';
import type { ViewPopupOptions } from './ViewPopupService';
import { withInnerProps } from './withInnerProps';

const DEFAULT_ID = 'side_panel';

/** What a popup takes, as far as a panel has a use for it. */
type SidePanelOptions = Omit<ViewPopupOptions, 'baseId' | 'noScroll' | 'isInGlobalPanel'>;

/** Shows editors and filters at the side of the page, which stays in use. */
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

  /** Whether a press outside closes a panel is said when it opens; older callers still switch it. */
  onCloseOnOutsideClick() {},
  offCloseOnOutsideClick() {},
};

/** Opens a panel in place of the one with its id, which is asked first unless it opens the next itself. */
async function replace(id: string, factory: PopupFactory) {
  const stack = PopupStack.get();
  const panel = stack.findGenericPopupById(id);
  const mayOpen = !panel || stack.isActing(panel) || panel.mayGiveWay();
  // What is known at once is done at once.
  if (mayOpen === true || (await mayOpen)) PopupService.openSidePanel(factory);
}
