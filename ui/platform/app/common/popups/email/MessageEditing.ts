import type {
  InvitationRecord,
  TemplateOption,
} from '../../../../services/messages/messageRecords';
import type { Channels, MessageData } from './messageDraft';
import type { SendEmailPopupProps } from './SendEmailPopupProps';

/** What the sections of the popup draw, and whom they tell of each change. */
export interface MessageEditing {
  /** What the popup was opened with. */
  popup: SendEmailPopupProps;
  data: MessageData;
  channels: Channels;
  /** The user may pick templates. */
  isTemplateShown: boolean;
  /** The one that was picked; none until then. */
  template?: TemplateOption;
  isInvitationOn: boolean;
  onChange: (value: unknown, name?: string) => void;
  onChannelTurn: (name: keyof Channels) => void;
  onInvitationChange: (change: InvitationRecord) => void;
  onTemplateChange: (template: TemplateOption) => void;
  onDownloadTags: () => void;
}
