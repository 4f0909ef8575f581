import { localize } from '@tovu/i18n';
import { ToastMessages } from '../../../../../components/messages/ToastMessages';
import { Observer } from '../../../../../core/collections/Observer';
import { readEntry, writeEntry } from '../../../../../runtime/stores/sessionEntries';
import { SupportPanelService } from '../../SupportPanelService';
import './texts';

/**
 * Tells of messages that have come while no chat was in sight. Whether there are any stands in the session
 * storage under the customer's id: "false" until the user has seen them.
 */
export class SupportChatNotifierClass extends Observer {
  private toast?: Promise<number | undefined>;

  constructor() {
    super({ events: ['NOTIFY_MESSAGE_SENT', 'NOTIFY_MESSAGE_SEEN'] });
    this.subscribe('NOTIFY_MESSAGE_SENT', this.handleNotifyMessageSent);
  }

  /** Notes whether the newest message has been seen, and tells of it if it hasn't. */
  note(customerId: string, isSeen: boolean) {
    writeEntry(customerId, String(isSeen));
    this.publish('NOTIFY_MESSAGE_SENT', customerId);
    if (isSeen) this.publish('NOTIFY_MESSAGE_SEEN');
  }

  /** Shows the toast anew, or takes it away. */
  readonly handleNotifyMessageSent = (customerId: string) => {
    const shown = this.toast;
    this.toast = undefined;
    shown?.then((id) => {
      if (id !== undefined) ToastMessages.removeToastMessageById(id);
    });
    if (readEntry(customerId) !== 'false') return;
    this.toast = ToastMessages.addToastMessage({
      type: ToastMessages.TYPE.GENERIC,
      params: {
        getter: () => ({
          icon: 'icon-chat',
          title: localize('core.supportPanel.notifyMessageSent.title'),
          description: localize('core.supportPanel.notifyMessageSent.description'),
          action: {
            label: localize('core.supportPanel.notifyMessageSent.viewMessage'),
            actionId: 'view',
          },
        }),
      },
      onAction: () => {
        SupportPanelService.openChat();
        this.note(customerId, true);
      },
    });
  };
}

export const SupportChatNotifier = new SupportChatNotifierClass();
