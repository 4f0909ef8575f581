import { localize } from '@tovu/i18n';
import { Config } from '@tovu/runtime';
import { type ClipboardEvent, type DragEvent, memo, useRef } from 'react';
import { formatTime } from '../../../core/dates/dateFormatUtils';
import { joinClassNames } from '../../../core/react/classNames';
import { Device } from '../../../core/shell/Device';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { buildStatusConfigs } from '../baseInput/fieldStatus';
import { type IconsConfig, mergeIconsConfig } from '../baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { getLabelText } from '../control/getLabelText';
import { callOnChange } from '../control/inputUtils';
import { deleteAll } from '../keypad/typeKey';
import { MaskedInput } from '../masked/MaskedInput';
import { useTypedValue } from '../masked/useTypedValue';
import { MaskType } from '../masks/MaskType';
import { TimeMask2 } from '../masks/TimeMask2';
import { TimesheetTimeMask } from '../masks/TimesheetTimeMask';
import { getDayHalf, turnDayHalf } from '../masks/typedTime';
import '../texts';
import { buildTimeInputIcons, type TimeInputIconProps } from './timeInputIcons';

export interface TimeInputProps extends InputProps<string>, TimeInputIconProps {
  placeholder?: string;
  readOnly?: boolean;
  /** With "m-warning" errors look like warnings. */
  errorClass?: string;
  /** Determines in which formats users can type a time. */
  timeFormatterType?: typeof MaskType.TIME | typeof MaskType.TIMESHEET_TIME;
  /** When the shift began, if the field is for the end of a shift. */
  startTime?: string | null;
  /** Whether the field has a 12-hour clock. By default, the user's settings apply. */
  dataMaskAmPm?: boolean;
  /** Whether the time is reported only when the field is left, or on Enter. */
  isApplyChangeOnBlur?: boolean;
  /** Icons in addition to the field's own. */
  customConfig?: IconsConfig | null;
}

/** A time of day. On every clock, the value is a text such as "13:30". Phones have their own input. */
function TimeInputView(props: TimeInputProps) {
  const { name = '', placeholder = 'hh:mm', startTime, isManual } = props;
  const isPhone = Device.mobile;
  const isAmPm = (props.dataMaskAmPm ?? Boolean(Config.ampm)) && !isPhone;
  const isTimesheet = props.timeFormatterType === MaskType.TIMESHEET_TIME;
  const mask = isTimesheet
    ? new TimesheetTimeMask({ isAmPm, startTime })
    : new TimeMask2({ isAmPm });
  const typed = useTypedValue({
    value: formatTime(props.value, 'HH:mm'),
    write: (value) => mask.write(value),
    read: (text, before) => mask.read(text, getDayHalf(before)),
    isReportedLate: props.isApplyChangeOnBlur && !isPhone,
    report: (value) => callOnChange(value, { onChange: props.onChange, name }),
  });

  const isFixed = props.isReadOnly || props.readOnly || props.disabled || props.isDisabled;
  const half = isAmPm ? getDayHalf(typed.value || typed.before) : undefined;
  const isDroppedHere = useRef(false);

  const copy = (event: ClipboardEvent | DragEvent, data: DataTransfer) => {
    if (!typed.value) return;
    if (event.type !== 'dragstart') event.preventDefault();
    data.setData('text/plain', mask.writeInFull(typed.value));
  };

  return (
    <MaskedInput
      componentName="TimeInputView2"
      {...toFieldProps(props)}
      {...buildStatusConfigs(props, props.errorClass)}
      name={name}
      mask={mask}
      typed={typed}
      isReadOnly={props.isReadOnly || props.readOnly}
      placeHolder={placeholder}
      ariaLabel={[
        isManual && localize('time.editedTime'),
        props.ariaLabel || getLabelText(props.label),
        half,
      ]
        .filter(Boolean)
        .join(', ')}
      inputAttrs={isPhone ? { type: 'time' } : undefined}
      modifiers={joinClassNames('m-numeric', props.modifiers)}
      iconsConfig={mergeIconsConfig({
        customConfig: props.customConfig ?? props.customIconsConfig,
        componentConfig: buildTimeInputIcons(props, {
          half,
          isFixed,
          onTurn: () => typed.value && typed.set(turnDayHalf(typed.value)),
        }),
      })}
      onBlur={(event) => {
        // Restores the previous time if a phone's own input contains only half a time, which has no value.
        const { currentTarget: field } = event;
        const isHalf = field instanceof HTMLInputElement && field.validity.badInput;
        if (isPhone && isHalf) typed.set(typed.before);
        props.onBlur?.(event);
      }}
      onCopy={(event) => {
        copy(event, event.clipboardData);
        props.onCopy?.(event);
      }}
      onCut={(event) => {
        copy(event, event.clipboardData);
        if (!isFixed) deleteAll(event.currentTarget as HTMLInputElement);
        props.onCut?.(event);
      }}
      onDragStart={(event) => {
        copy(event, event.dataTransfer);
        isDroppedHere.current = false;
        props.onDragStart?.(event);
      }}
      onDrop={(event) => {
        isDroppedHere.current = true;
        // Reports a dropped time at once, since dragging has removed it from the other field.
        setTimeout(() => typed.settle(false));
        props.onDrop?.(event);
      }}
      onDragEnd={(event) => {
        // Whether the time was dropped into another field, which removes it from this one.
        const isMoved = event.dataTransfer.dropEffect === 'move' && !isDroppedHere.current;
        if (isMoved && !isFixed) typed.set('');
        props.onDragEnd?.(event);
      }}
    />
  );
}
TimeInputView.displayName = 'TimeInput2';

export const TimeInput2 = Object.assign(memo(TimeInputView), baseInputStatics, {
  FORMATTER_TYPE: MaskType,
});
export { TimeInput2 as TimeInput, TimeInput2 as TimeInputView2 };
