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
  /** How a time may be typed. */
  timeFormatterType?: typeof MaskType.TIME | typeof MaskType.TIMESHEET_TIME;
  /** When the shift began that this time ends. */
  startTime?: string | null;
  /** A 12-hour clock; the user's own when it is missing. */
  dataMaskAmPm?: boolean;
  /** Reports the time only when the field is left. */
  isApplyChangeOnBlur?: boolean;
  /** Icons beside the field's own. */
  customConfig?: IconsConfig | null;
}

/** A time of day, "13:30" to its owner on every clock. Phones bring a field of their own for it. */
function DrawnTimeInput(props: TimeInputProps) {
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
        // For half a time a phone's own field has no value, and the one from before would be gone.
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
        // It has gone from the other field, so it doesn't wait for this one to be left.
        setTimeout(() => typed.settle(false));
        props.onDrop?.(event);
      }}
      onDragEnd={(event) => {
        // Another field has taken the time.
        const isMoved = event.dataTransfer.dropEffect === 'move' && !isDroppedHere.current;
        if (isMoved && !isFixed) typed.set('');
        props.onDragEnd?.(event);
      }}
    />
  );
}
DrawnTimeInput.displayName = 'TimeInput2';

export const TimeInput2 = Object.assign(memo(DrawnTimeInput), baseInputStatics, {
  FORMATTER_TYPE: MaskType,
});
export { TimeInput2 as TimeInput, TimeInput2 as TimeInputView2 };
