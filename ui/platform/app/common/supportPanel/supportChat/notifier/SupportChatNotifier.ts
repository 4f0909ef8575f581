import { localize } from '@tovu/i18n';
import { ToastMessages } from '../../../../../components/messages/ToastMessages';
import { Observer } from '../../../../../core/collections/Observer';
import { readEntry, writeEntry } from '../../../../../runtime/stores/sessionEntries';
import { SupportPanelService } from '../../SupportPanelService';
import './texts';

/**
 * Shows a toast about messages that arrived while no chat was visible. The session storage says under the
 * customer's id whether the user has seen all messages: "true" or "false".
 */
export class SupportChatNotifierClass extends Observer {
  private toast?: Promise<number | undefined>;

  constructor() {
    super({ events: ['NOTIFY_MESSAGE_SENT', 'NOTIFY_MESSAGE_SEEN'] });
    this.subscribe('NOTIFY_MESSAGE_SENT', this.handleNotifyMessageSent);
  }

  /** Stores whether the user has seen the support's latest chat message, and shows a toast if not. */
  note(customerId: string, isSeen: boolean) {
    writeEntry(customerId, String(isSeen));
    this.publish('NOTIFY_MESSAGE_SENT', customerId);
    if (isSeen) this.publish('NOTIFY_MESSAGE_SEEN');
  }

  /** Shows a new toast if there are unseen chat messages from the support. Removes the previous one. */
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
