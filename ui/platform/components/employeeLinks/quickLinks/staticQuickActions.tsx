import { localize } from '@tovu/i18n';
import { lazy } from 'react';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { LOGIN_AS_TYPE, LoginAsService } from '../../../services/LoginAsService';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { sendEmailSlot } from '../sendEmailSlot';
import type { EmployeeActionDefinition } from './quickActions';
import { showActionPopup } from './showActionPopup';
import '../texts';

const EMAIL_POPUP_ID = 'EmailApplicantView';

/** The actions that the client itself knows. */
export const STATIC_QUICK_ACTIONS: Partial<
  Record<string, () => EmployeeActionDefinition | undefined>
> = {
  'login-as-employee': () => ({
    type: 'QUICK_ACTION',
    label: localize('core.loginAsEmployee'),
    onAction: ({ accountId }) =>
      LoginAsService.login({ type: LOGIN_AS_TYPE.CLIENT, isInNewWindow: true, accountId }),
  }),

  communicate: () => {
    const { load } = sendEmailSlot;
    if (!load) return undefined;
    return {
      type: 'QUICK_ACTION',
      label: localize('actions.communicate'),
      onAction({ accountId }) {
        const SendEmailPopup = lazy(() => loadPart(load()));
        showActionPopup(
          EMAIL_POPUP_ID,
          <SendEmailPopup
            sendEmailToIds={[accountId]}
            emailEventId="BROADCAST_MESSAGE"
            isEmailTemplate
            isShowAppointmentDateTimeFields
            isTagsEnabled
            isICalenderEnabled
            isEmployee
            isBroadcast
            close={() => ViewPopupService.close(EMAIL_POPUP_ID)}
          />,
        );
      },
    };
  },
};
