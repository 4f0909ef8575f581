import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Spinner } from '../../../../components/display/Spinner';
import {
  FormControl,
  type FormControlHandle,
} from '../../../../components/formControls/control/FormControl';
import { EmployeeMultiSelectReportLookup } from '../../../../components/lookupsReportBased/catalog/EmployeeReportLookups';
import { FailureNotice } from '../../../../components/messages/FailureNotice';
import type { FormError } from '../../../../components/messages/FormError';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import { EMAIL_POPUP_CONSTANTS } from '../../../../components/messageTags/emailPopupConstants';
import { Modal } from '../../../../components/modals/Modal';
import { POPUP_WIDTH, PopupWrapper } from '../../../../components/popups/PopupWrapper';
import type { AnchorLinksLayoutHandle } from '../../../../components/sections/AnchorLinksLayout';
import { SystemBrowser } from '../../../../core/navigation/SystemBrowser';
import { ERROR_KEYS } from '../../../../core/UiConstants';
import { LeaveGuard } from '../../../../core/unsavedChanges/LeaveGuard';
import { useDirtyState } from '../../../../core/unsavedChanges/useDirtyState';
import { EmailNotificationService } from '../../../../services/messages/EmailNotificationService';
import { buildTriggerRequest } from './buildTriggerRequest';
import { isInvitationFixed } from './ICalendarView';
import { MessageSections } from './MessageSections';
import { readDraft } from './messageDraft';
import { getTitle, readRecipients } from './recipients';
import type { ChosenEmployees, SendEmailPopupProps } from './SendEmailPopupProps';
import { tellOutcome } from './tellOutcome';
import { useMessageDraft } from './useMessageDraft';
import './SendEmailPopup.css';
import './texts';

const NOBODY: ChosenEmployees = [];

/** Writes an email, an SMS or both, to one person or to many. */
export function SendEmailPopupContainer({
  close,
  ref,
  ...popup
}: SendEmailPopupProps & { ref?: Ref<{ componentClose(): Promise<void> }> }) {
  const { isEmployee, emailEventId = '', selectedEmployees = NOBODY } = popup;
  const { message, failure, load, isWaiting, ...editing } = useMessageDraft(popup);
  const [employees, setEmployees] = useState<ChosenEmployees>(selectedEmployees);
  const [errors, setErrors] = useState<readonly FormError[]>([]);
  const [areErrorsShown, setAreErrorsShown] = useState(false);
  const [isUnanswered, setIsUnanswered] = useState(false);
  const form = useRef<FormControlHandle>(null);
  const sections = useRef<AnchorLinksLayoutHandle>(null);

  const isDirty = Boolean(message?.draft.isTouched) || employees !== selectedEmployees;
  const isSent = useRef(false);
  useDirtyState(isDirty);
  useImperativeHandle(ref, () => ({
    componentClose: () => LeaveGuard.leavePopup({ isDirty: isDirty && !isSent.current }),
  }));

  const recipients = readRecipients(popup, employees);
  const isChosenHere = Boolean(isEmployee && popup.isEmployeeLookupEnabled);
  const isNobodyChosen = isChosenHere && !employees?.length;
  const data = message && readDraft(message.draft);
  const areAttachmentsShown = Boolean(
    data?.attachments_enabled &&
      message?.draft.channels.email &&
      message.first.view_documents_allowed,
  );
  const isInvitationShown = Boolean(popup.isICalenderEnabled && data?.ical_enabled);

  const send = async () => {
    if (!message || !data) return;
    let isValid = false;
    await form.current?.validate(({ valid }) => {
      isValid = valid;
    });
    setIsUnanswered(false);
    setAreErrorsShown(!isValid || isNobodyChosen);
    if (!isValid || isNobodyChosen) {
      sections.current?.scrollToTop();
      return;
    }
    const { draft } = message;
    const request = buildTriggerRequest(popup, {
      ...{ draft, recipients, areAttachmentsShown },
      isInvitationOn: isInvitationShown && (isInvitationFixed(popup) || draft.isInvitationOn),
    });
    const endProgress = Modal.progress({
      id: EMAIL_POPUP_CONSTANTS.EMAIL_PROCESSING_ID,
      title: localize('core.processing'),
    });
    try {
      const answer = popup.isSendSelected
        ? await EmailNotificationService.sendSelected(request)
        : await EmailNotificationService.sendSelectedNotification(
            request,
            draft.templateId,
            emailEventId,
          );
      isSent.current = true;
      close?.();
      const count = recipients.ids?.length ?? 1;
      tellOutcome(popup, { answer, count, isLater: Boolean(data.sendLater) });
    } catch (error) {
      console.error(error);
      // Of a refusal the service has told.
      const isLost = Object(error).errors?.[0]?.key === ERROR_KEYS.CONNECTION_OFFLINE;
      setIsUnanswered(isLost);
      if (isLost) sections.current?.scrollToTop();
    } finally {
      endProgress();
    }
  };

  const missing = { ...EMPLOYEE_REQUIRED, template: localize('core.employeeRequired') };
  const shownErrors = areErrorsShown ? [...(isNobodyChosen ? [missing] : []), ...errors] : [];
  return (
    <PopupWrapper width={POPUP_WIDTH.XXLWIDE} isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header title={getTitle(popup, recipients)} />
      <PopupWrapper.Body noPaddings>
        {!message && <Loading reasons={failure} onRetry={load} />}
        {message && data && (
          <FormControl
            ref={form}
            className="c-send-email-popup-container"
            displayErrors={areErrorsShown}
            onChange={(_valid, _dirty, found = []) => setErrors(found)}
          >
            <MessageSections
              {...editing}
              ref={sections}
              {...{ popup, data, areAttachmentsShown, isInvitationShown }}
              channels={message.draft.channels}
              isInvitationOn={message.draft.isInvitationOn}
              isTemplateShown={message.isTemplateShown}
              isUploadDocumentsAllowed={Boolean(message.first.upload_documents_allowed)}
              maxAttachmentSize={message.first.max_attachment_size_mebibytes}
              onDownloadTags={() => SystemBrowser.open(data._links?.download ?? '')}
              messages={[
                isUnanswered && (
                  <InlineMessages.Error key="unanswered">
                    {localize('core.messageUnanswered')}
                  </InlineMessages.Error>
                ),
                <InlineMessages.Validation key="errors" errors={shownErrors} />,
              ]}
              employees={
                isChosenHere && (
                  <EmployeeMultiSelectReportLookup
                    name="employee_multi_select"
                    label={localize('core.browseAndSelectEmployees')}
                    popupTitle={localize('core.employeeLookup')}
                    required
                    error={areErrorsShown && isNobodyChosen}
                    filter={{ isIncludeAll: false }}
                    isSelectAllPagesAllowed
                    value={employees}
                    onChange={setEmployees}
                  />
                )
              }
            />
          </FormControl>
        )}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.close')}
          disabled={!message}
          trackingId="7cf530b5-1423-49a4-9b09-1a2db70b31cf"
          onClick={() => close?.()}
        />
        <StyledButton
          primary
          label={localize(isEmployee && data?.sendLater ? 'accruals1.set' : 'core.send')}
          disabled={isWaiting}
          trackingId="636f95a6-a1fe-4331-bcc4-90f1915e72bd"
          onClick={send}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

const EMPLOYEE_REQUIRED = { errorCode: 'EMPLOYEE_REQUIRED', parameters: [] };

function Loading({ reasons, onRetry }: { reasons?: readonly string[]; onRetry: () => void }) {
  if (!reasons) return <Spinner />;
  return (
    <FailureNotice
      title={localize('core.messageNotLoaded')}
      buttons={<StyledButton label={localize('actions.tryAgain')} onClick={onRetry} />}
    >
      {reasons.join(' ')}
    </FailureNotice>
  );
}
