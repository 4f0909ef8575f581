/*
 * Ends a sending with one dialog: a warning if the service's answer carries a warning text,
 * otherwise a success message worded for the kind of popup.
 */
import { localize } from '@tovu/i18n';
import { Modal } from '../../../../components/modals/Modal';
import { buildMessage } from '../../../../core/text/messages';
import type { NotificationTriggerAnswer } from '../../../../services/messages/messageRecords';
import type { SendEmailPopupProps } from './SendEmailPopupProps';
import './texts';

interface Outcome {
  answer: NotificationTriggerAnswer | null;
  /** To how many people it was sent, as far as the client knows. */
  count: number;
  isLater: boolean;
}

/** Says what became of a message, in the service's own words where it warns. */
export function tellOutcome(popup: SendEmailPopupProps, { answer, count, isLater }: Outcome) {
  // With severity WARN but no warning text, the answer's own text is the warning. An empty text
  // counts as none, so the success dialog follows.
  const warning = answer?.warning?.text || (answer?.severity === 'WARN' && answer.text);
  if (warning) {
    Modal.warning({ content: warning, trackingIdRoot: '8cee76f0-5d56-4b6c-aede-23641679cd5c' });
    return;
  }
  // A count of 0 from the service is kept. The client's count steps in when the service gives null
  // or undefined.
  Modal.success({ content: describe(popup, answer?.employee_count ?? count, isLater) });
}

function describe(popup: SendEmailPopupProps, count: number, isLater: boolean) {
  // The first match wins, so a popup with both flags gets the text for selected recipients, which
  // has no count.
  if (popup.isSendSelected) return localize('recruitment.sendSelectedNotificationSuccess');
  if (popup.isSendSelectedInterviews) return localize('core.communicateInterviewsSentMsg');
  if (!popup.isEmployee) return buildMessage(localize('core.communicateSentMsg'), count);
  return isLater
    ? localize('core.employeeCommunicationSetMsg', { applicantCounts: count })
    : buildMessage(localize('core.employeeCommunicationSentMsg'), count);
}
