/*
 * Loads a message's draft, lets the user edit it in a popup, then validates and sends it. The
 * draft lives in useMessageDraft, while the chosen employees and the errors are state of the
 * popup. A click on the send button first validates the form, and only a valid form with
 * recipients leads on to building the request. Success closes the popup; a request without an
 * answer leaves it open with the draft intact.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import {
  FormControl,
  type FormControlHandle,
} from '../../../../components/formControls/control/FormControl';
import { EmployeeMultiSelectReportLookup } from '../../../../components/lookupsReportBased/catalog/EmployeeReportLookups';
import type { FormError } from '../../../../components/messages/FormError';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import { nameFirstPeople } from '../../../../components/people/nameFirstPeople';
import { LoadingInPopup } from '../../../../components/popups/LoadingInPopup';
import { POPUP_WIDTH, PopupWrapper } from '../../../../components/popups/PopupWrapper';
import type { AnchorLinksLayoutHandle } from '../../../../components/sections/AnchorLinksLayout';
import { SystemBrowser } from '../../../../core/navigation/SystemBrowser';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { Device } from '../../../../core/shell/Device';
import { LeaveGuard } from '../../../../core/unsavedChanges/LeaveGuard';
import { useDirtyState } from '../../../../core/unsavedChanges/useDirtyState';
import { buildTriggerRequest } from './buildTriggerRequest';
import { isInvitationFixed } from './ICalendarView';
import { MessageSections } from './MessageSections';
import { readDraft } from './messageDraft';
import { getTitle, readRecipients } from './recipients';
import type { ChosenEmployees, SendEmailPopupProps } from './SendEmailPopupProps';
import { sendMessage } from './sendMessage';
import { useMessageDraft } from './useMessageDraft';
import './SendEmailPopup.css';
import './texts';

/**
 * Has to be one constant array. The popup compares the employees by identity to detect changes,
 * and a new empty array as the default in each render would make an untouched popup look changed.
 */
const NOBODY: ChosenEmployees = [];

/** Writes an email, an SMS or both, to employees or to applicants for a job. */
export function SendEmailPopupContainer({
  close,
  ref,
  ...popup
}: SendEmailPopupProps & { ref?: Ref<{ componentClose(): Promise<void> }> }) {
  const { isEmployee, selectedEmployees = NOBODY } = popup;
  // The message is undefined until it has loaded. The rest are callbacks that the sections need,
  // passed on as they are.
  const { message, failure, load, isWaiting, ...editing } = useMessageDraft(popup);
  const [employees, setEmployees] = useState<ChosenEmployees>(selectedEmployees);
  // Filled whenever the form reports a change, but not shown before areErrorsShown is set.
  const [errors, setErrors] = useState<readonly FormError[]>([]);
  // Set by the first failed attempt to send and not reset, so from then on the errors follow the
  // user's corrections.
  const [areErrorsShown, setAreErrorsShown] = useState(false);
  const [isUnanswered, setIsUnanswered] = useState(false);
  const form = useRef<FormControlHandle>(null);
  const sections = useRef<AnchorLinksLayoutHandle>(null);

  // Compares identity, not content: selecting other employees and then the first ones again can
  // still count as a change.
  const isDirty = Boolean(message?.draft.isTouched) || employees !== selectedEmployees;
  // A ref, because closing follows at once in the same call, before a state update could be
  // rendered.
  const isSent = useRef(false);
  // Blocks a second click while validation or sending is under way. State would take effect only
  // with the next render.
  const isSending = useRef(false);
  useDirtyState(isDirty);
  // Has no dependency list, so the handle is renewed after each render and sees the current
  // isDirty. A sent message no longer counts as unsaved.
  useImperativeHandle(ref, () => ({
    componentClose: () => LeaveGuard.leavePopup({ isDirty: isDirty && !isSent.current }),
  }));

  // The effect depends on this boolean, not on the message, so focus is set when loading ends and
  // doesn't jump at each edit.
  const isLoaded = message !== undefined;
  useEffect(() => {
    // Focuses the first field that has to be filled in, except on phones, whose keyboard would cover the form.
    if (isLoaded && !Device.mobile) form.current?.validate(() => form.current?.focus(true));
  }, [isLoaded]);

  const recipients = readRecipients(popup, employees);
  const isChosenHere = Boolean(isEmployee && popup.isEmployeeLookupEnabled);
  // Null and an empty list both mean nobody. The id of a stored selection is a string with a
  // length above zero, so it counts as chosen.
  const isNobodyChosen = isChosenHere && !employees?.length;
  const data = message && readDraft(message.draft);
  // Used both for showing the attachments and for the request, so turning the email channel off
  // takes them out of both.
  const areAttachmentsShown = Boolean(
    data?.attachments_enabled &&
      message?.draft.channels.email &&
      message.first.view_documents_allowed,
  );
  const isInvitationShown = Boolean(popup.isICalenderEnabled && data?.ical_enabled);

  /** Sends the latest message, since the text editor reports the last typed text with a delay. */
  const submit = useEvent(async () => {
    if (!message) return;
    const { draft } = message;
    // Repeats the rule of the invitation's check box: a fixed invitation is included even if the
    // draft's flag is false, and one whose section is hidden is left out even if the flag is true.
    const request = buildTriggerRequest(popup, {
      draft,
      recipients,
      areAttachmentsShown,
      isInvitationOn: isInvitationShown && (isInvitationFixed(popup) || draft.isInvitationOn),
    });
    // The count is the number of ids, such as 3 for three employees. A stored selection has only a
    // reference, so its count stays undefined, and a message with neither has one recipient.
    const isLost = await sendMessage(popup, {
      request,
      templateId: draft.templateId,
      count: recipients.ids?.length ?? (recipients.keysRef ? undefined : 1),
      onSent() {
        // Set before closing, so that a check for unsaved changes during the closing finds the
        // message already sent.
        isSent.current = true;
        close?.();
        popup.onSent?.();
      },
    });
    setIsUnanswered(isLost);
    // The notice about the missing answer is at the top of the sections and could be out of view.
    if (isLost) sections.current?.scrollToTop();
  });
  const send = async () => {
    if (isSending.current) return;
    isSending.current = true;
    setIsUnanswered(false);
    // Stays false if the form isn't rendered yet, so nothing is sent before the message has
    // loaded.
    let isValid = false;
    // The result arrives through the callback. The choice of employees is checked separately and
    // combined with the form's own validity.
    await form.current?.validate(({ valid }) => {
      isValid = valid && !isNobodyChosen;
    });
    if (isValid) {
      await submit();
    } else {
      setAreErrorsShown(true);
      sections.current?.scrollToTop();
    }
    isSending.current = false;
  };

  // Built during rendering because its text is localized. It has the shape of a form error, so the
  // list of messages and the section's mark treat it like the others.
  const missing = { ...EMPLOYEE_REQUIRED, template: localize('core.employeeRequired') };
  // Empty until an attempt to send has failed. After that, with nobody chosen and one wrong field,
  // it holds two errors, the one about employees first.
  const shownErrors = areErrorsShown ? [...(isNobodyChosen ? [missing] : []), ...errors] : [];
  return (
    <PopupWrapper width={POPUP_WIDTH.XXLWIDE} isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header
        title={getTitle(popup, recipients)}
        description={nameFirstPeople(popup.recipientNames ?? [], 3)}
      />
      <PopupWrapper.Body noPaddings>
        {!message && (
          <LoadingInPopup
            title={localize('core.messageNotLoaded')}
            reasons={failure}
            onTryAgain={load}
          />
        )}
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
              popup={popup}
              data={data}
              areAttachmentsShown={areAttachmentsShown}
              isInvitationShown={isInvitationShown}
              channels={message.draft.channels}
              isInvitationOn={message.draft.isInvitationOn}
              isTemplateShown={message.isTemplateShown}
              isUploadDocumentsAllowed={Boolean(message.first.upload_documents_allowed)}
              maxAttachmentSize={message.first.max_attachment_size_mebibytes}
              onDownloadTags={() => {
                // The link is optional; without it, the click does nothing.
                if (data._links?.download) SystemBrowser.open(data._links.download);
              }}
              wrongFields={shownErrors.map(({ fieldName }) => fieldName)}
              messages={
                (isUnanswered || shownErrors.length > 0) && (
                  <InlineMessages>
                    {isUnanswered && (
                      <InlineMessages.Error>
                        {localize('core.messageUnanswered')}
                      </InlineMessages.Error>
                    )}
                    <InlineMessages.Validation errors={shownErrors} />
                  </InlineMessages>
                )
              }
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
          disabled={!message && !failure}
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

/**
 * The field name must match both the lookup's name and the one that MessageSections checks for the
 * employees section.
 */
const EMPLOYEE_REQUIRED = {
  errorCode: 'EMPLOYEE_REQUIRED',
  parameters: [],
  fieldName: 'employee_multi_select',
};
