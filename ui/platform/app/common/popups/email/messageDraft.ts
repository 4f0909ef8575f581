import type { UploadedFileRecord } from '../../../../services/documents/uploadedFiles';
import type {
  InvitationRecord,
  NotificationTemplate,
} from '../../../../services/messages/messageRecords';

type Id = string | number;

/** Texts of a message that come from its template, and that the user can change. */
const TEXTS = ['from_email_address', 'subject', 'message', 'sms_message'] as const;
type Texts = Partial<Record<(typeof TEXTS)[number], string>>;

/** Parts of a message that aren't from its template. Times are in the user's time zone, like "13:30". */
export interface OwnEntries {
  to_email_address?: string;
  manual_email_ids?: string;
  documents?: readonly UploadedFileRecord[];
  appointment_date?: string;
  starting_time?: string;
  ending_time?: string;
  sendLater?: boolean;
  sendDate?: string;
  sendTime?: string;
}

export interface Channels {
  sms: boolean;
  email: boolean;
  header: boolean;
  footer: boolean;
}

export interface MessageDraft {
  template: NotificationTemplate;
  /** `undefined` until the user has selected a template. */
  templateId?: Id;
  /** The message's texts that the user has changed. Selecting another template discards them. */
  texts: Texts;
  /** The user's own entries in the message, which stay when the user selects another template. */
  own: OwnEntries;
  invitation: InvitationRecord;
  isInvitationOn: boolean;
  channels: Channels;
  /** Whether the user has entered something that would be lost when the popup closes. */
  isTouched: boolean;
}

/** The template's data with everything that the user has entered. */
export type MessageData = Omit<NotificationTemplate, keyof OwnEntries> & OwnEntries;

export const hasEmail = (template: NotificationTemplate) =>
  Boolean(template.email_func_available || template.mailbox_func_available);

export function beginDraft(template: NotificationTemplate, own: OwnEntries = {}): MessageDraft {
  const channels = { sms: !hasEmail(template), email: true, header: false, footer: false };
  const empty = { texts: {}, invitation: {}, isInvitationOn: false, isTouched: false };
  return { ...empty, template, own, channels };
}

export const readDraft = ({ template, texts, own, invitation }: MessageDraft): MessageData => ({
  ...template,
  to_email_address: [template.to_email_address ?? []].flat().join(','),
  manual_email_ids: template.manual_email_ids ?? undefined,
  ...texts,
  ...own,
  ical: { ...template.ical, ...invitation },
});

const WRITTEN = ['subject', 'message', 'sms_message'] as const;

/** Whether the user has written text that another template would replace. */
export const isWrittenByHand = ({ template, texts }: MessageDraft) =>
  WRITTEN.some((name) => (texts[name] ?? template[name] ?? '') !== (template[name] ?? ''));

/** Replaces the message's texts by those of another template. The user's other entries stay. */
export function takeTemplate(
  draft: MessageDraft,
  templateId: Id,
  template: NotificationTemplate,
): MessageDraft {
  const { ical_enabled, ical } = template;
  return {
    ...draft,
    template,
    templateId,
    texts: {},
    isInvitationOn:
      draft.invitation.ical_attachment_enabled ??
      (ical_enabled ? Boolean(ical?.ical_attachment_enabled) : draft.isInvitationOn),
    channels: pickChannels(template),
  };
}

/** The template decides whether email and SMS are on at first. At least one of them is always on. */
function pickChannels(template: NotificationTemplate): Channels {
  const { sms_func_available: hasSms, email_func_available: isOwnEmail } = template;
  const sms = hasEmail(template) ? Boolean(hasSms && template.sms_enabled) : true;
  return {
    sms,
    email: !sms || !hasSms || Boolean(template.email_enabled),
    header: Boolean(isOwnEmail && template.email_header_enabled),
    footer: Boolean(isOwnEmail && template.email_footer_enabled),
  };
}

export function changeDraft(draft: MessageDraft, value: unknown, name = ''): MessageDraft {
  const place = TEXTS.some((text) => text === name) ? 'texts' : 'own';
  return { ...draft, [place]: { ...draft[place], [name]: value }, isTouched: true };
}

export const changeInvitation = (draft: MessageDraft, change: InvitationRecord): MessageDraft => ({
  ...draft,
  invitation: { ...draft.invitation, ...change },
  isInvitationOn: change.ical_attachment_enabled ?? draft.isInvitationOn,
  isTouched: true,
});

/** Turns email or SMS on or off. If neither would be left, the other one is turned on. */
export function turnChannel(channels: Channels, name: keyof Channels): Channels {
  const turned = { ...channels, [name]: !channels[name] };
  if (turned.sms || turned.email) return turned;
  return { ...turned, [name === 'sms' ? 'email' : 'sms']: true };
}
