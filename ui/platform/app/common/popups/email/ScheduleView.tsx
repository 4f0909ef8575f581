/*
 * Offers a choice between sending a message at once and at a set date and time. It keeps no state:
 * the choice, the date and the time are fields of the message, and changes go to the parent's
 * onChange.
 */
import { localize } from '@tovu/i18n';
import { DatePickerControl } from '../../../../components/formControls/dates/DatePickerControl';
import { TimeInputControl } from '../../../../components/formControls/time/TimeInputControl';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { EMAIL_POPUP_CONSTANTS } from '../../../../components/messageTags/emailPopupConstants';
import { RadioButton } from '../../../../components/selection/RadioButton';
import { RadioButtonGroupControl } from '../../../../components/selection/RadioButtonGroupControl';
import { checkOrder } from './checkOrder';
import type { MessageEditing } from './MessageEditing';
import { isBefore, toMoment } from './messageTimes';
import './texts';

/** When a message goes out: at once, or at a time that the user sets. */
export function ScheduleView({ data, onChange }: Pick<MessageEditing, 'data' | 'onChange'>) {
  // Without a stored choice, the message goes out now and the date and time stay hidden.
  const { sendLater = false, sendDate, sendTime } = data;
  // The group reports a string, which is turned into the boolean sendLater and sent under that
  // name, as SendRadioGroup is no field of the message. The time's check needs the date too: 08:00
  // is refused for today once that time has passed, yet accepted for tomorrow.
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
