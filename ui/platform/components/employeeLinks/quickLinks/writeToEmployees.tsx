import { loadPart } from '../../../runtime/loaders/loadPart';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { sendEmailSlot } from '../sendEmailSlot';
import { showActionPopup } from './showActionPopup';

const EMAIL_POPUP_ID = 'EmailApplicantView';

/** Opens a message to these accounts. Without the part that writes messages, nothing happens. */
export function writeToEmployees(accountIds: readonly (string | number)[]) {
  const { load } = sendEmailSlot;
  if (!load) return;
  const loadPopup = async () => {
    const { default: SendEmailPopup } = await loadPart(load());
    return (
      <SendEmailPopup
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
  showActionPopup(EMAIL_POPUP_ID, loadPopup());
}
