import { localize } from '@tovu/i18n';
import {
  type KeyboardEvent,
  memo,
  type Ref,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useState,
} from 'react';
import { getDateHint } from '../../../core/dates/dateHint';
import { joinClassNames } from '../../../core/react/classNames';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { focusWithoutScroll } from '../../../core/scrolling/focusWithoutScroll';
import { Device } from '../../../core/shell/Device';
import type { BaseInputProps, FieldElement } from '../baseInput/BaseInputProps';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { buildStatusConfigs } from '../baseInput/fieldStatus';
import { mergeIconsConfig } from '../baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import type { FieldErrors } from '../control/fieldErrors';
import { getLabelText } from '../control/getLabelText';
import { MaskedInput } from '../masked/MaskedInput';
import { buildCalendarIcon } from './calendarIcon';
import { DateFormatMessage } from './DateFormatMessage';
import { DatePickerCalendar } from './DatePickerCalendar';
import { CALENDAR_STEP, type CalendarStep, STEP_TO_INPUT_TYPE } from './DatePickerConstants';
import { DatePickerDropdown } from './DatePickerDropdown';
import { toNativeValue } from './datePickerUtils';
import { type DateBounds, readBounds } from './dateRangeValidators';
import { isDateFixed, useDateText } from './useDateText';
import '../texts';

export interface DatePickerHandle {
  /** The text in the field. `value` is its date, or an empty text if the text isn't a date. */
  readonly inputValue: string;
  readonly value: string;
}

export interface DatePickerProps extends InputProps<string>, DateBounds {
  /** What the user chooses in the calendar: a day, or a month by its first day. */
  calendarStep?: CalendarStep;
  /** Whether typed text is reported only when the field is left, or on Enter. */
  isApplyChangeOnBlur?: boolean;
  /** Text that isn't a date yet. The field starts with it instead of the value. */
  unfinishedText?: string;
  /** Replaces the field's own message about an invalid date. */
  customErrorText?: string;
  /** With "m-warning" errors look like warnings. */
  errorClass?: string;
  inlineErrorTrackingId?: string;
  /** Called when the text stops being a date, and when it is a date again. */
  onInternalErrorsChange?: (errors: FieldErrors, name?: string) => void;
  calendarRef?: Ref<HTMLDivElement>;
  ref?: Ref<DatePickerHandle>;
}

let calendarCount = 0;

function DatePickerView({ ref, ...props }: DatePickerProps) {
  const { name = '', calendarStep = CALENDAR_STEP.DAY, customErrorText } = props;
  const isFixed = isDateFixed(props);
  const isPhone = Device.mobile && !isFixed;
  const [minDate, maxDate] = readBounds(props);
  const [input, setInput] = useSharedRef(props.inputRef);
  const { mask, typed, date, lastDate, isHintShown, isError } = useDateText(props, maxDate, input);
  useImperativeHandle(ref, () => ({ inputValue: typed.text, value: date }), [typed.text, date]);

  useLayoutEffect(() => {
    const { current } = input;
    // Prevents a reset from restoring an old date. Only done if needed, since it also clears half a date.
    if (isPhone && current instanceof HTMLInputElement && current.defaultValue) {
      current.defaultValue = '';
    }
  });

  const [calendarId] = useState(() => `_calendar_${calendarCount++}`);
  /** Increases with each opening, so that an open calendar gets the focus again. 0 means closed. */
  const [opening, setOpening] = useState(0);
  const isOpen = opening > 0 && !isFixed;
  const close = () => setOpening(0);

  const handleKeyDown = (event: KeyboardEvent<FieldElement>) => {
    const { key, nativeEvent } = event;
    const isActive = !isPhone && !isFixed && !nativeEvent.isComposing;
    if (isActive && key === 'Enter') {
      typed.settle();
      event.preventDefault();
    } else if (isActive && (key === ' ' || key === 'ArrowDown')) {
      setOpening(isOpen && key === ' ' ? 0 : opening + 1);
      event.preventDefault();
      event.stopPropagation();
    }
    props.onKeyDown?.(event);
  };

  const format = getDateHint();
  const formatId = useId();
  const message = customErrorText || (
    <DateFormatMessage
      label={getLabelText(props.label) || props.ariaLabel || ''}
      format={format}
      canRestore={lastDate !== ''}
      trackingId={props.inlineErrorTrackingId}
      onRestore={() => {
        // Clears half a date in a phone's own input, since it isn't part of the value.
        if (isPhone && input.current) input.current.value = '';
        typed.set(lastDate);
        input.current?.focus();
      }}
    />
  );
  const phoneAttributes = {
    type: STEP_TO_INPUT_TYPE[calendarStep],
    min: toNativeValue(minDate, calendarStep),
    max: toNativeValue(maxDate, calendarStep),
  };
  const comboBoxAttributes: BaseInputProps['inputAttrs'] = {
    inputMode: 'numeric',
    ...(!props.isReadOnly && {
      role: 'combobox',
      'aria-haspopup': 'dialog',
      'aria-expanded': isOpen,
      'aria-controls': isOpen ? calendarId : undefined,
    }),
  };
  const isFormatTold = isPhone || ((isHintShown || isError) && !customErrorText);
  const errors = customErrorText ? [customErrorText] : props.errors;
  const status = buildStatusConfigs({ ...props, errors }, props.errorClass);

  return (
    <>
      <MaskedInput
        componentName="DatePickerUnifiedComp"
        {...toFieldProps(props)}
        {...status}
        {...(isError && { errorsConfig: { errorsInline: { isVisible: true, errors: [message] } } })}
        underneathText={isHintShown ? message : props.underneathText}
        name={name}
        mask={mask}
        typed={{
          ...typed,
          type(text, isComposing) {
            close();
            typed.type(text, isComposing);
          },
        }}
        placeHolder={format}
        ariaDescribedby={joinClassNames(props.ariaDescribedby, isFormatTold ? '' : formatId)}
        inputAttrs={isPhone ? phoneAttributes : comboBoxAttributes}
        modifiers={joinClassNames('m-numeric', props.modifiers)}
        iconsConfig={mergeIconsConfig({
          customConfig: props.customIconsConfig,
          componentConfig: buildCalendarIcon({
            isOpen,
            isDisabled: isFixed,
            onClick(button) {
              focusWithoutScroll(button);
              setOpening(isOpen ? 0 : 1);
            },
          }),
        })}
        inputRef={setInput}
        onKeyDown={handleKeyDown}
      />
      <span id={formatId} hidden>
        {localize('core.dateFormatIsDateFormat', { DateFormat: format })}
      </span>
      {isOpen && input.current && (
        <DatePickerDropdown
          key={opening}
          id={calendarId}
          input={input.current}
          calendarRef={props.calendarRef}
          selectedDate={date}
          minDate={minDate}
          maxDate={maxDate}
          calendarStep={calendarStep}
          onDateSelected={(picked) => {
            typed.set(picked);
            close();
          }}
          onClose={close}
        />
      )}
    </>
  );
}
DatePickerView.displayName = 'DatePickerUnified';

/** A date field. Users type in their own date format, or use a calendar. The value is "2027-03-15". */
export const DatePickerUnified = Object.assign(memo(DatePickerView), baseInputStatics, {
  CALENDAR_STEP,
  DatePickerCalendar,
});
