/*
 * Lays out the parts of a message as sections with anchor links and decides from the popup's props
 * and the loaded data which of them appear. The message itself is held by the caller; the shared
 * props pass through to each section's view. The only thing kept here is the ref that connects the
 * tag picker to the text editor. Names of wrong fields are matched with each section's fields, so
 * an error can be found from its section's mark.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, useRef } from 'react';
import { DatePickerControl } from '../../../../components/formControls/dates/DatePickerControl';
import { TimeInputControl } from '../../../../components/formControls/time/TimeInputControl';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { EMAIL_POPUP_CONSTANTS } from '../../../../components/messageTags/emailPopupConstants';
import {
  AnchorLinksLayout,
  type AnchorLinksLayoutHandle,
} from '../../../../components/sections/AnchorLinksLayout';
import { RadioButton } from '../../../../components/selection/RadioButton';
import { RadioButtonGroupControl } from '../../../../components/selection/RadioButtonGroupControl';
import type { TextEditorHandle } from '../../../../components/textEditor/TextEditorProps';
import { escapeText } from '../../../../core/text/escapeText';
import { EmailTagsHelper } from '../../../../services/messages/EmailTagsHelper';
import { checkOrder } from './checkOrder';
import { EmailViewContainer } from './EmailViewContainer';
import { ICalendarView } from './ICalendarView';
import type { MessageEditing } from './MessageEditing';
import { hasEmail } from './messageDraft';
import { isBefore, toMoment } from './messageTimes';
import { SmsViewContainer } from './SmsViewContainer';
import './texts';

/**
 * These have to equal the name props of the inputs in EmailViewContainer. An input that is renamed
 * there, or a new one that can be wrong, needs the same change here, or its error won't mark the
 * email section.
 */
const EMAIL_FIELDS = ['to_email_address', 'manual_email_ids', 'from_email_address', 'subject'];

/**
 * Props that MessageSections doesn't take out by name travel on to the section views, so some of
 * these are declared only to be passed through.
 */
interface MessageSectionsProps extends MessageEditing {
  /** The field in which the user selects the employees who get the message, where there is one. */
  employees?: ReactNode;
  /** Shown above the sections of the email popup, such as validation errors. */
  messages?: ReactNode;
  /** Names of the message's fields with errors. Their sections are marked, also when collapsed. */
  wrongFields: readonly (string | undefined)[];
  /**
   * Decided by the caller, which uses the same value for the request, so what is shown and what is
   * sent agree.
   */
  areAttachmentsShown: boolean;
  isInvitationShown: boolean;
  isUploadDocumentsAllowed: boolean;
  maxAttachmentSize?: number | null;
  /**
   * Gives the caller the layout's handle, with which it scrolls to the top after a failed attempt
   * to send.
   */
  ref?: Ref<AnchorLinksLayoutHandle>;
}

/** The sections of a message. Its template and its recipients decide which of them are shown. */
export function MessageSections({
  employees,
  messages,
  wrongFields,
  ref,
  ...editing
}: MessageSectionsProps) {
  // The popup's props tell how the popup was opened, and data is the current message. Either can
  // bring in the email section: isSendSelected shows it even if hasEmail finds no email in the
  // data.
  const { popup, data } = editing;
  // Null while the email section isn't rendered. Inserting tags then does nothing.
  const editor = useRef<TextEditorHandle>(null);
  // The names become tag text first and are escaped afterwards. In the reverse order, whatever
  // getTagsWithMessage adds would reach the editor unescaped.
  const insertTags = (names: readonly string[]) =>
    editor.current?.insertContent(escapeText(EmailTagsHelper.getTagsWithMessage(names)));
  // An error without a field name becomes an empty name, which is in none of the lists, so it
  // marks no section. For example, 'subject' and undefined together mark the email section and
  // leave the schedule unmarked.
  const hasErrors = (fields: readonly string[]) =>
    wrongFields.some((name = '') => fields.includes(name));
  const { Section } = AnchorLinksLayout;
  // The messages come before all sections so that scrolling to the top brings them into view.
  return (
    <AnchorLinksLayout ref={ref}>
      {messages}
      {employees && (
        <Section
          title={localize('core.employees')}
          hasErrors={hasErrors(['employee_multi_select'])}
          adjustSizeTrackingId="d25fde45-c602-49ef-a2ea-e77716d28e9d"
          expandTrackingId="bfbcf653-54f8-4f4f-8c02-e0a5a66782e9"
        >
          {employees}
        </Section>
      )}
      {(hasEmail(data) || popup.isSendSelected) && (
        <Section
          title={localize('applicant.ref_email')}
          hasErrors={hasErrors(EMAIL_FIELDS)}
          adjustSizeTrackingId="ed4e5cd9-3b3d-4216-b272-237c299ca794"
          expandTrackingId="1670a3ed-b426-494d-b136-ae45443130a0"
        >
          <EmailViewContainer {...editing} editorRef={editor} onSelectTags={insertTags} />
        </Section>
      )}
      {data.sms_func_available && (
        <Section
          title={localize('core.ref_sms')}
          adjustSizeTrackingId="b707afda-6286-4874-819d-3be320605972"
          expandTrackingId="e0c86e7c-f245-4c8e-afc9-c11e3016011f"
        >
          <SmsViewContainer {...editing} />
        </Section>
      )}
      {editing.isInvitationShown && (
        <Section
          title={localize('core.iCalendar')}
          hasErrors={hasErrors(['appointment_date', 'starting_time', 'ending_time'])}
          adjustSizeTrackingId="052b92a3-0612-4953-9e7d-a3c39fe747f0"
          expandTrackingId="be0d9396-a238-4ca3-b04b-cba9253d44d5"
        >
          <ICalendarView {...editing} />
        </Section>
      )}
      {popup.isEmployee && (
        <Section
          title={localize('accruals1.schedule')}
          hasErrors={hasErrors(['sendDate', 'sendTime'])}
          adjustSizeTrackingId="d81d2ae5-5355-4291-bce5-d304bdac65a5"
          expandTrackingId="c3ac690c-1259-4511-b5e5-abcc1c797442"
        >
          <ScheduleView {...editing} />
        </Section>
      )}
    </AnchorLinksLayout>
  );
}

/** Lets the user send the message now, or schedule it. */
function ScheduleView({ data, onChange }: Pick<MessageEditing, 'data' | 'onChange'>) {
  // A draft without a choice counts as sending now.
  const { sendLater = false, sendDate, sendTime } = data;
  // The radio group works with strings and the draft with a boolean, so 'later' is stored as true
  // and 'now' as false. The field name is passed explicitly because the group's own name isn't a
  // field of the message. Date and time are rendered only for a later sending, so a message sent
  // now has no empty required fields. The time is judged together with the date against the
  // device's clock at the moment of the check: at 10:00, today at 09:00 is too early, but tomorrow
  // at 09:00 is fine.
  return (
    <div className="c-schedule-view">
      <RadioButtonGroupControl
        name="SendRadioGroup"
        value={sendLater ? 'later' : 'now'}
        onChange={(value) => onChange(value === 'later', 'sendLater')}
      >
        <RadioButton label={localize('core.sendNow')} value="now" />
        <RadioButton label={localize('core.sendLater')} value="later" />
      </RadioButtonGroupControl>
      {sendLater && (
        <LayoutColumns layout={2} isForm noPadding>
          <DatePickerControl
            name="sendDate"
            label={localize('time.date')}
            required
            value={sendDate}
            onChange={onChange}
          />
          <TimeInputControl
            name="sendTime"
            label={localize('time.time')}
            placeholder="hh:mm"
            required
            value={sendTime}
            onChange={onChange}
            validate={checkOrder(
              (time) => isBefore(toMoment(sendDate, time), Temporal.Now.zonedDateTimeISO()),
              EMAIL_POPUP_CONSTANTS.DATE_BEFORE_RANGE_ERROR.template,
            )}
          />
        </LayoutColumns>
      )}
    </div>
  );
}
