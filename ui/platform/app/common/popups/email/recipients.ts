import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../../core/text/messages';
import type { ChosenEmployees, SendEmailPopupProps } from './SendEmailPopupProps';
import './texts';

type Id = string | number;

export interface Recipients {
  ids?: readonly Id[];
  /** All employees of a report were chosen: the name under which the service keeps them. */
  keysRef?: string;
}

/** Those that were given, or that are chosen in the popup. */
export function readRecipients(
  { isEmployee, isEmployeeLookupEnabled, sendEmailToIds }: SendEmailPopupProps,
  chosen: ChosenEmployees,
): Recipients {
  if (!isEmployee || !isEmployeeLookupEnabled) return { ids: sendEmailToIds };
  if (typeof chosen === 'string') return { keysRef: chosen };
  return { ids: chosen?.length ? chosen.map(readAccountId) : sendEmailToIds };
}

const readAccountId = (employee: object) => (employee as { account_id: Id }).account_id;

/** Names the popup after whom the message is for. */
export function getTitle(props: SendEmailPopupProps, { ids = [], keysRef }: Recipients) {
  const { isEmployee, isSendSelected, applicantName, fullName } = props;
  const pick = (ofEmployees: string, ofApplicants: string) =>
    localize(isEmployee ? ofEmployees : ofApplicants);
  if (keysRef) {
    return pick('core.communicateAllSelectedEmployees', 'core.communicateAllSelectedApplicants');
  }
  if (applicantName) {
    const template = localize('recruitment.sendApplicantOfferTitle');
    return buildMessage(template, applicantName.display_name);
  }
  if (props.isSendSelectedInterviews) {
    return buildMessage(
      pick('core.sendEmployeeCommunication', 'core.sendCommunicationApplicant'),
      fullName,
    );
  }
  const template = isSendSelected
    ? pick('recruitment.selectedEmployees', 'recruitment.selectedApplicants')
    : pick('core.communicateEmployees', 'core.communicateApplicants');
  return buildMessage(template, ids.length);
}
