/*
 * Edits the calendar invitation of a message: whether it is included, its summary and description
 * and, for some messages, an appointment with a date and times. Changes to the invitation go out
 * as partial records through onInvitationChange, whereas the appointment's date and times are
 * fields of the message itself and go through onChange. The rule for invitations that can't be
 * removed is exported because the popup applies it again when it builds the request.
 */
import { localize } from '@tovu/i18n';
import { DatePickerControl } from '../../../../components/formControls/dates/DatePickerControl';
import { TextAreaUnified } from '../../../../components/formControls/inputs/TextAreaUnified';
import { TextInput } from '../../../../components/formControls/inputs/TextInput';
import { TimeInputControl } from '../../../../components/formControls/time/TimeInputControl';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { EMAIL_POPUP_CONSTANTS } from '../../../../components/messageTags/emailPopupConstants';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { checkOrder } from './checkOrder';
import type { MessageEditing } from './MessageEditing';
import { isBefore, toMoment } from './messageTimes';
import type { SendEmailPopupProps } from './SendEmailPopupProps';
import './texts';

/** Whether the user can't remove the calendar invitation, as in some messages about interviews. */
export const isInvitationFixed = (popup: SendEmailPopupProps) =>
  Boolean(popup.isSendSelectedInterviews && !popup.isShowAppointmentDateTimeFields);

/** The section for the calendar invitation that is attached to a message. */
export function ICalendarView(editing: MessageEditing) {
  const { popup, data, isInvitationOn, onInvitationChange } = editing;
  // May be absent. The summary and description then show without a value, and the appointment
  // option stays hidden.
  const { ical } = data;
  const isFixed = isInvitationFixed(popup);
  // A fixed invitation counts as on whatever the draft says: with isFixed true and isInvitationOn
  // false, the box is checked and the fields show. The draft's own flag isn't changed by this, so
  // the code that sends the message has to combine the two in the same way.
  const isOn = isFixed || isInvitationOn;
  return (
    <div className="c-icalendar-view">
      <CheckBox
        name="ical_attachment_enabled"
        label={localize('core.iCalenderEnabled')}
        checked={isOn}
        disabled={isFixed}
        onChange={(ical_attachment_enabled) => onInvitationChange({ ical_attachment_enabled })}
      />
      {isOn && ical?.send_as_appointment_visible && (
        <CheckBox
          name="send_as_appointment"
          label={localize('core.iCalenderAppointment')}
          checked={ical.send_as_appointment}
          onChange={(send_as_appointment) => onInvitationChange({ send_as_appointment })}
        />
      )}
      {isOn && popup.isShowAppointmentDateTimeFields && ical?.send_as_appointment && (
        <Appointment {...editing} />
      )}
      {isOn && (
        <LayoutColumns layout={1} isForm noPadding>
          <TextInput
            name="summary"
            label={localize('core.summary')}
            maxlength={EMAIL_POPUP_CONSTANTS.SUBJECT_MAX_LENGTH}
            value={ical?.summary}
            onChange={(summary) => onInvitationChange({ summary })}
          />
          <TextAreaUnified
            name="description"
            label={localize('core.description')}
            value={ical?.description}
            onChange={(description) => onInvitationChange({ description })}
          />
        </LayoutColumns>
      )}
    </div>
  );
}

/**
 * Rendered only while the invitation is on, the popup allows appointment fields and
 * send_as_appointment is set, so the three required fields don't exist otherwise.
 */
function Appointment({ data, onChange }: MessageEditing) {
  // One date serves both times, so the appointment has to start and end on the same day. The check
  // describes the wrong order: a start of 10:00 with an end of 09:00 puts the end before the start
  // and gives the error. A start of 22:00 with an end of 01:00 fails likewise. The error belongs
  // to the start field, also when the end was edited last.
  const { appointment_date, starting_time, ending_time } = data;
  return (
    <LayoutColumns layout={3} isForm noPadding>
      <DatePickerControl
        name="appointment_date"
        label={localize('recruitment.when')}
        required
        value={appointment_date}
        onChange={onChange}
      />
      <TimeInputControl
        name="starting_time"
        label={localize('recruitment.from')}
        required
        value={starting_time}
        onChange={onChange}
        validate={checkOrder(
          (time) =>
            isBefore(toMoment(appointment_date, ending_time), toMoment(appointment_date, time)),
          EMAIL_POPUP_CONSTANTS.DATE_RANGE_ERROR.template,
        )}
      />
      <TimeInputControl
        name="ending_time"
        label={localize('recruitment.to')}
        required
        value={ending_time}
        onChange={onChange}
      />
    </LayoutColumns>
  );
}
