/*
 * Opens the popup for writing an email before its code has arrived. The promise of the element
 * goes to `showActionPopup`, which shows a spinner meanwhile and a notice if loading fails.
 */
import { loadPart } from '../../../runtime/loaders/loadPart';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { type SendEmailProps, sendEmailSlot } from '../sendEmailSlot';
import { showActionPopup } from './showActionPopup';

const EMAIL_POPUP_ID = 'EmailApplicantView';

/** Opens the popup for writing an email to these accounts. Does nothing if `sendEmailSlot` is empty. */
export function writeToEmployees(
  accountIds: readonly (string | number)[],
  options?: Pick<SendEmailProps, 'recipientNames' | 'onSent'>,
) {
  // Read on each call, since the slot may be filled after this module has loaded.
  const { load } = sendEmailSlot;
  if (!load) return;
  const loadPopup = async () => {
    const { default: SendEmailPopup } = await loadPart(load());
    return (
      <SendEmailPopup
        {...options}
        sendEmailToIds={accountIds}
        emailEventId="BROADCAST_MESSAGE"
        isEmailTemplate
        isShowAppointmentDateTimeFields
        isTagsEnabled
        isICalenderEnabled
        isEmployee
        isBroadcast
        close={() => ViewPopupService.close(EMAIL_POPUP_ID)}
      />
    );
  };
  // Not awaited, so the popup's frame appears at once.
  showActionPopup(EMAIL_POPUP_ID, loadPopup());
}
