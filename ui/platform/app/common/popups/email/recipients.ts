/*
 * Works out who gets a message and words the popup's title to match. `readRecipients` gives either
 * a list of ids or the key of a stored selection, never both, and `getTitle` takes recipients in
 * that form. The ids may be missing altogether, which the title counts as 0.
 */
import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../../core/text/messages';
import type { ChosenEmployees, SendEmailPopupProps } from './SendEmailPopupProps';
import './texts';

type Id = string | number;

export interface Recipients {
  ids?: readonly Id[];
  /** The id of a stored selection, if all rows of a report are selected. */
  keysRef?: string;
}

/** Returns the recipients that the popup was opened with, or those that the user has selected in it. */
export function readRecipients(
  { isEmployee, isEmployeeLookupEnabled, sendEmailToIds }: SendEmailPopupProps,
  chosen: ChosenEmployees,
): Recipients {
  if (!isEmployee || !isEmployeeLookupEnabled) return { ids: sendEmailToIds };
  if (typeof chosen === 'string') return { keysRef: chosen };
  // An empty choice counts like none, and falls back to the ids that the popup was opened with.
  return { ids: chosen?.length ? chosen.map(readAccountId) : sendEmailToIds };
}

const readAccountId = (employee: object) => (employee as { account_id: Id }).account_id;

export function getTitle(props: SendEmailPopupProps, { ids = [], keysRef }: Recipients) {
  const { isEmployee, isSendSelected, applicantName, fullName } = props;
  const pick = (ofEmployees: string, ofApplicants: string) =>
    localize(isEmployee ? ofEmployees : ofApplicants);
  // A stored selection comes without ids, so it has to be handled first. The titles further down
  // would give its count as 0.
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
