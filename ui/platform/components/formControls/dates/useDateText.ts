import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';
import { Device } from '../../../core/shell/Device';
import { ERROR_CODE } from '../../LibraryConstants';
import type { FieldElement } from '../baseInput/BaseInputProps';
import { callOnChange, callOnInternalErrorsChange } from '../control/inputUtils';
import { useTypedValue } from '../masked/useTypedValue';
import { DateEditMask } from '../masks/DateEditMask';
import { CALENDAR_STEP } from './DatePickerConstants';
import type { DatePickerProps } from './DatePickerUnified';
import { parseDate, toNativeValue } from './datePickerUtils';
import { validateInputDateFormat } from './dateRangeValidators';

/**
 * Whether the user can't change the date. Phones then show it as text, too, since their own inputs use the
 * language of the browser, and not the user's date format.
 */
export const isDateFixed = ({ isReadOnly, disabled, isDisabled }: DatePickerProps) =>
  Boolean(isReadOnly || disabled || isDisabled);

/** The text of a date field and the date in it. Reports changes of both to the parent component. */
export function useDateText(
  props: DatePickerProps,
  maxDate: string,
  input: RefObject<FieldElement | null>,
) {
  const { name = '', calendarStep = CALENDAR_STEP.DAY } = props;
  const mask = new DateEditMask(undefined, maxDate);
  const read = (text: string) => parseDate(text, maxDate);
  // On iPhones, dates are reported late, since the picker would report each date that its wheels pass.
  const isReportedLate = Device.mobile ? Device.ios : Boolean(props.isApplyChangeOnBlur);
  const typed = useTypedValue<string>({
    value: props.value ?? '',
    firstText: props.unfinishedText,
    write(value) {
      const date = read(value);
      if (!date) return value;
      return Device.mobile && !isDateFixed(props)
        ? toNativeValue(date, calendarStep)
        : formatDate(date);
    },
    read,
    finish: (text) => read(mask.complete(text)),
    isUnreadKept: true,
    isReportedLate,
    report: (value) => callOnChange(value, { onChange: props.onChange, name }),
  });

  // Whether a phone's own input contains half a date, for which it has no text and fires few events.
  const [isHalf, setIsHalf] = useState(false);
  const lookForHalf = () => setIsHalf(Boolean(input.current?.validity.badInput));
  useLayoutEffect(lookForHalf);

  const date = read(typed.value);
  const [lastDate, setLastDate] = useState(date);
  // Whether the parent component has cleared the field, for example to show another record.
  const isEmptied = typed.text === '' && !typed.isTyping;
  if ((date || isEmptied) && date !== lastDate) setLastDate(date);

  const isUnread = isHalf || (typed.text !== '' && !date);
  const stage = useMessageStage(isUnread);
  const ofText = typed.value ? null : validateInputDateFormat({ inputValue: typed.text });
  const errors = isHalf ? [ERROR_CODE.INVALID_INPUT_DATE_FORMAT] : ofText;
  // Looks for half a date at each key, so that pages can offer to save as soon as the user types.
  const noteKey = useEvent(() => {
    if (Boolean(input.current?.validity.badInput) === isHalf) return;
    stage.noteTyping();
    lookForHalf();
  });
  useEffect(() => {
    const field = Device.mobile ? input.current : null;
    field?.addEventListener('keyup', noteKey);
    return () => field?.removeEventListener('keyup', noteKey);
  }, [input, noteKey]);

  const isReported = useRef(false);
  useEffect(() => {
    const isWaiting = isReportedLate && stage.isTyping;
    if (isWaiting || isReported.current === Boolean(errors)) return;
    isReported.current = Boolean(errors);
    callOnInternalErrorsChange(errors, { ...props, name });
  });

  return {
    mask,
    typed: {
      ...typed,
      type(text: string, isComposing?: boolean) {
        stage.noteTyping();
        lookForHalf();
        typed.type(text, isComposing);
      },
      settle(isLeft = true) {
        if (isLeft) stage.noteLeaving();
        lookForHalf();
        typed.settle(isLeft);
      },
    },
    date,
    /** The latest date that the field had, so that the user can restore it. */
    lastDate,
    /** Whether to show the message that the text isn't a date: as a hint or, with `isError`, as an error. */
    isHintShown: stage.isShown,
    isError: stage.isError || (isUnread && Boolean(props.error)),
  };
}

/** The pause in typing after which a message about an unfinished date appears, in ms. */
const PAUSE = 1000;

/**
 * How a message about unfinished text is shown: not while the user types, as a hint after a pause, and as an
 * error on blur. So typing a complete date doesn't move anything on the page.
 */
function useMessageStage(isUnfinished: boolean) {
  const [stage, setStage] = useState<'typing' | 'paused' | 'left'>('left');
  const timer = useTimer();
  const isShown = isUnfinished && stage !== 'typing';
  return {
    isShown,
    isTyping: stage !== 'left',
    isError: isShown && stage === 'left',
    noteTyping() {
      // A message that is already visible stays while the user types, as a hint instead of an error.
      setStage(isShown ? 'paused' : 'typing');
      timer.start(() => setStage('paused'), PAUSE);
    },
    noteLeaving() {
      timer.cancel();
      setStage('left');
    },
  };
}
