import { ERROR_CODE } from '../../../../components/LibraryConstants';
import { isValid } from '../../../../core/text/emailUtils';
import type { NotificationTemplate } from '../../../../services/messages/messageRecords';

const SEPARATORS = /[,;]/;

export const splitAddresses = (text = '') => text.split(SEPARATORS);

/** Removes the spaces around each email address of a list. */
export const trimAddresses = (text: string) => text.replaceAll(/\s*([,;])\s*/g, '$1').trim();

/** Validates a list of email addresses. A required list must not be empty, even in a disabled field. */
export function checkAddresses(
  text: string | null | undefined,
  { required }: { required?: boolean },
) {
  if (!text) return required ? [ERROR_CODE.REQUIRED] : null;
  return splitAddresses(text).every(isValid) ? null : [ERROR_CODE.INVALID_FORMAT];
}

interface Recipients {
  template: NotificationTemplate;
  emailIds?: readonly { value?: string | null }[];
  isManualEmailIds?: boolean;
}

/** The recipients of a message about an interview, or `undefined` if the user types all addresses. */
export function readInterviewRecipients({ template, emailIds, isManualEmailIds }: Recipients) {
  const { recipient_email_address: fixed, send_to_account_enabled: isToAccount } = template;
  const isTyped = isManualEmailIds && template.manual_email_entries_allowed;
  if (isTyped && !fixed?.length && !isToAccount) return undefined;
  if (!emailIds) return '';
  const ofAccounts = !fixed || isToAccount ? emailIds.map(({ value }) => value) : [];
  return [...ofAccounts, ...(fixed ?? [])].filter(Boolean).join(', ');
}

/**
 * The recipients of an SMS, as shown to the user. The template stores them as email addresses, of which only
 * the name is shown if there is one, as in `"Bram Jansen" <bram@example.com>`.
 */
export function readSmsRecipients(
  { recipient_email_address }: NotificationTemplate,
  fullName = '',
) {
  const fixed = (recipient_email_address ?? []).map(
    (address) => /"([^"]*)"/.exec(address ?? '')?.[1] ?? address,
  );
  return [fullName, ...fixed].filter(Boolean).join(', ');
}
