/*
 * Turns the draft of a message into the body of the request that sends it. `readDraft` first lays
 * the user's changes over the template's data, and the helpers then work out the addressees, the
 * invitation and the additional properties from the result. Optional groups are spread in under a
 * condition, so a group that doesn't apply has no keys in the request at all. Entries aren't
 * validated on the way, so the draft has to be checked before the call.
 */
import { EmailTagsHelper } from '../../../../services/messages/EmailTagsHelper';
import type { NotificationTriggerRequest } from '../../../../services/messages/messageRecords';
import { splitAddresses } from './emailAddresses';
import { type MessageDraft, readDraft } from './messageDraft';
import { toMoment, toServiceTime } from './messageTimes';
import type { Recipients } from './recipients';
import type { SendEmailPopupProps } from './SendEmailPopupProps';

interface Message {
  draft: MessageDraft;
  recipients: Recipients;
  areAttachmentsShown: boolean;
  isInvitationOn: boolean;
}

/** Builds the request that sends an email or text message. What its popup doesn't show isn't sent. */
export function buildTriggerRequest(
  props: SendEmailPopupProps,
  { draft, recipients, areAttachmentsShown, isInvitationOn }: Message,
): NotificationTriggerRequest {
  const data = readDraft(draft);
  const { channels } = draft;
  const { isSendSelected, isEmployee } = props;
  // Documents stay in the draft while the attachments are hidden, so they have to be dropped here.
  const documents = areAttachmentsShown ? (data.documents ?? []) : [];
  return {
    ...toAddressees(props, recipients, data.to_email_address),
    from_email_address: data.from_email_address,
    subject: data.subject,
    message: data.message,
    ...(!isSendSelected && {
      sms_message: data.sms_message,
      sms_enabled: channels.sms,
      email_enabled: channels.email,
      email_header_enabled: channels.header,
      email_footer_enabled: channels.footer,
    }),
    ...(isInvitationOn && { ical: toInvitation(props, data) }),
    additional_properties: toProperties(props, data, EmailTagsHelper.getDocumentId(documents)),
    ...(isEmployee &&
      data.sendLater && {
        send_later: true,
        send_time: toServiceTime(toMoment(data.sendDate, data.sendTime)),
      }),
    ...(props.isSendSelectedInterviews && { to: data.to }),
  };
}

type Data = ReturnType<typeof readDraft>;

function toAddressees(
  { isSendSelected, isSendSelectedInterviews, accountId }: SendEmailPopupProps,
  { ids, keysRef }: Recipients,
  typed?: string,
) {
  // The first rule that fits returns, so the addressees are named by a single key: typed
  // addresses, then a stored selection, then account ids.
  if (isSendSelected) return { to_email_address: splitAddresses(typed) };
  if (keysRef) return { keys_ref: keysRef };
  // For a message about interviews `accountId` wins even if there are ids. With ids 1 and 2 and
  // account 9, such a message goes to 9, and another one to 1 and 2.
  return { account_ids: ids && !isSendSelectedInterviews ? ids : accountId };
}

function toInvitation({ isShowAppointmentDateTimeFields }: SendEmailPopupProps, data: Data) {
  const { description, send_as_appointment, summary } = data.ical ?? {};
  // Times that were entered earlier stay in the draft, so they are sent only if their fields are
  // shown and the invitation is an appointment. Start and end both fall on the one
  // `appointment_date`.
  const isTimed = isShowAppointmentDateTimeFields && send_as_appointment;
  return {
    description,
    send_as_appointment,
    summary,
    ...(isTimed && {
      start_datetime: toServiceTime(toMoment(data.appointment_date, data.starting_time)),
      end_datetime: toServiceTime(toMoment(data.appointment_date, data.ending_time)),
    }),
  };
}

function toProperties(
  props: SendEmailPopupProps,
  data: Data,
  attached: readonly (string | number)[],
): NotificationTriggerRequest['additional_properties'] {
  const { isSendSelectedInterviews, interviewsId, offerLetterDocument, jobReqId } = props;
  // A submitted offer letter follows the attached documents: document 5 and letter 8 give `[5,
  // 8]`. A message about interviews leaves the letter out.
  const offer = props.isOfferLetterSubmitted && offerLetterDocument ? [offerLetterDocument.id] : [];
  return {
    ...(isSendSelectedInterviews
      ? { interview_ids: interviewsId, doc_ids: attached }
      : { doc_ids: [...attached, ...offer] }),
    ...(jobReqId && { jobreq_id: jobReqId }),
    ...(props.jobApplicationIds?.length && { jobapplication_ids: props.jobApplicationIds }),
    ...(props.isManualEmailIds &&
      data.manual_email_entries_allowed && { manual_email_ids: data.manual_email_ids }),
  };
}
