import { localize } from '@tovu/i18n';
import { EMAIL_POPUP_CONSTANTS } from '../../../../components/messageTags/emailPopupConstants';
import { Modal } from '../../../../components/modals/Modal';
import { isUnanswered } from '../../../../core/http/isUnanswered';
import { buildMessage } from '../../../../core/text/messages';
import { EmailNotificationService } from '../../../../services/messages/EmailNotificationService';
import type {
  NotificationTriggerAnswer,
  NotificationTriggerRequest,
} from '../../../../services/messages/messageRecords';
import type { SendEmailPopupProps } from './SendEmailPopupProps';
import './texts';

interface Message {
  request: NotificationTriggerRequest;
  templateId?: string | number;
  /** The number of recipients, if the client knows it. */
  count?: number;
  /** Called before the user sees that the message was sent. */
  onSent: () => void;
}

/** Resolves with true if it is unknown whether the message was sent. Refusals are shown in a dialog. */
export async function sendMessage(
  popup: SendEmailPopupProps,
  { request, templateId, count, onSent }: Message,
) {
  const { isSendSelected, emailEventId } = popup;
  const endProgress = Modal.progress({
    id: EMAIL_POPUP_CONSTANTS.EMAIL_PROCESSING_ID,
    title: localize('core.processing'),
  });
  try {
    const answer = isSendSelected
      ? await EmailNotificationService.sendSelected(request)
      : await EmailNotificationService.sendSelectedNotification(request, templateId, emailEventId);
    // The service confirms with a record. After any other response, the message may not have been sent.
    if (!isSendSelected && (!answer || Array.isArray(answer))) return true;
    onSent();
    tellOutcome(popup, answer, count, request.send_later);
    return false;
  } catch (error) {
    console.error(error);
    return isUnanswered(error);
  } finally {
    endProgress();
  }
}

/** Shows that the message was sent, or the service's warning if there is one. */
function tellOutcome(
  popup: SendEmailPopupProps,
  answer: NotificationTriggerAnswer | null,
  count?: number,
  isLater?: boolean,
) {
  const warning = answer?.warning?.text || (answer?.severity === 'WARN' && answer.text);
  if (warning) {
    Modal.warning({ content: warning, trackingIdRoot: '8cee76f0-5d56-4b6c-aede-23641679cd5c' });
    return;
  }
  Modal.success({ content: describeSent(popup, answer?.employee_count ?? count, isLater) });
}

function describeSent(popup: SendEmailPopupProps, count?: number, isLater?: boolean) {
  if (popup.isSendSelected) return localize('recruitment.sendSelectedNotificationSuccess');
  if (popup.isSendSelectedInterviews) return localize('core.communicateInterviewsSentMsg');
  if (count === undefined) {
    return localize(isLater ? 'core.messageScheduled' : 'core.communicateInterviewsSentMsg');
  }
  if (!popup.isEmployee) return buildMessage(localize('core.communicateSentMsg'), count);
  return isLater
    ? localize('core.employeeCommunicationSetMsg', { applicantCounts: count })
    : buildMessage(localize('core.employeeCommunicationSentMsg'), count);
}
