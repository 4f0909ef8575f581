/*
 * Builds one toast request whose callbacks share a flag: `onView` sets it and `onRemove` reads it.
 * Only a removal after a view is reported to the service.
 */
import { localize } from '@tovu/i18n';
import { ToastMessages } from '../../../components/messages/ToastMessages';
import { BaseService } from '../../../core/http/BaseService';
import { BlendedUrl } from '../../../core/navigators/BlendedUrl';
import './texts';

const UPLOAD = { baseUrl: 'settings/ourCompany/documentUpload' };
const client = new BaseService();

/** Shows a toast that a document couldn't be read. Once seen and closed, the toast doesn't come back. */
export const NavixAIToastService = {
  async initToast() {
    // Belongs to a single call, so each toast has its own flag.
    let isViewed = false;
    await ToastMessages.addToastMessage({
      type: ToastMessages.TYPE.GENERIC,
      params: {
        getter: () => ({
          icon: 'icon-error-message-filled',
          title: localize('navixAI.uploadErrorToastTitle'),
          description: localize('navixAI.uploadErrorToastDescription'),
          action: { label: localize('navixAI.verifyDocuments'), actionId: 'verify' },
        }),
      },
      onView() {
        isViewed = true;
      },
      onAction: () => new BlendedUrl({ spa: UPLOAD, classic: UPLOAD }).route(),
      onRemove() {
        // Nobody waits for this request, so a failure is caught and logged here instead of
        // becoming an unhandled rejection.
        if (isViewed) client.put('/ui/analytics/navix/actions/close').catch(console.error);
      },
    });
  },
};
