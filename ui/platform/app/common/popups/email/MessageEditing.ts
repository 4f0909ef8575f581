import type {
  InvitationRecord,
  TemplateOption,
} from '../../../../services/messages/messageRecords';
import type { Channels, MessageData } from './messageDraft';
import type { SendEmailPopupProps } from './SendEmailPopupProps';

/** Props that the sections of the email popup share: the message, and callbacks for its changes. */
export interface MessageEditing {
  /** The props with which the email popup was opened. */
  popup: SendEmailPopupProps;
  data: MessageData;
  channels: Channels;
  /** Whether the user can select a template for the message. */
  isTemplateShown: boolean;
  template?: TemplateOption;
  isInvitationOn: boolean;
  onChange: (value: unknown, name?: string) => void;
  onChannelTurn: (name: keyof Channels) => void;
  onInvitationChange: (change: InvitationRecord) => void;
  onTemplateChange: (template: TemplateOption) => void;
  onDownloadTags: () => void;
}
