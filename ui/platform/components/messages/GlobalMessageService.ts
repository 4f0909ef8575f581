import { ObservableValue } from '../../core/collections/ObservableValue';
import { classicHost } from '../../core/navigation/classicHost';
import { NavigationModel } from '../../core/navigation/NavigationModel';
import { NavigationService } from '../../core/navigation/NavigationService';
import type { GlobalMessageType } from './GlobalMessage';

/** The message that a page shows above itself, if any. */
export interface GlobalMessageConfig {
  type?: GlobalMessageType;
  /** The ids of the content that was shared with the user, if the message is about shared content. */
  params?: readonly (number | string)[];
}
type MessageParams = Partial<Record<GlobalMessageType, GlobalMessageConfig['params']>>;

const ALL_VISIBLE: Record<GlobalMessageType, boolean> = {
  USER_ROLE_OPT_IN: true,
  SHARED_CONTENT: true,
};
const isMessageType = (name = ''): name is GlobalMessageType => Object.hasOwn(ALL_VISIBLE, name);

/** Knows which message belongs to the current page, and which ones have been dismissed. */
export class GlobalMessageServiceClass {
  readonly isMessageVisible = new ObservableValue(ALL_VISIBLE);
  readonly messagesParams = new ObservableValue<MessageParams>({});

  start() {
    classicHost.onCloseGlobalMessage(({ globalMessage }) => {
      if (isMessageType(globalMessage)) this.setVisible(globalMessage, false);
    });
  }

  async getGlobalMessageForCurrentPage(): Promise<GlobalMessageConfig> {
    const type = NavigationModel.getGlobalMessage();
    return isMessageType(type) ? { type } : {};
  }

  saveParams(type?: GlobalMessageType, params?: GlobalMessageConfig['params']) {
    if (type) this.messagesParams.next({ ...this.messagesParams.value, [type]: params });
  }

  /** Hides the message above the page, and loads the menu again, whose data then lacks the message. */
  async dismiss(type: GlobalMessageType, isNavigationReloadSkipped = false) {
    this.setVisible(type, false);
    if (classicHost.isInClassicHost()) classicHost.closeGlobalMessage(type);
    else if (!isNavigationReloadSkipped)
      await NavigationService.loadNavigation({ isBackground: true });
  }

  readonly handleDismiss = (type: GlobalMessageType) => {
    this.dismiss(type).catch(console.error);
  };

  /** Lets a message that the user has dismissed appear above its page again. */
  destroy(type?: GlobalMessageType) {
    if (type) this.setVisible(type, true);
  }

  private setVisible(type: GlobalMessageType, isVisible: boolean) {
    this.isMessageVisible.next({ ...this.isMessageVisible.value, [type]: isVisible });
  }
}

export const GlobalMessageService = new GlobalMessageServiceClass();
