/*
 * Lets the user type an amount of hours while the form keeps it in milliseconds. `BulkTimeMask`
 * turns text into a value, `msToFormattedHrs` turns a value into text, and `useTypedValue` holds
 * the text between the two and decides when to report it. `MaskedInput` draws the field from that
 * mask and typed state, so both have to come from the same props.
 */
import { Config } from '@tovu/runtime';
import { memo } from 'react';
import { msToFormattedHrs } from '../../../core/dates/decimalHours';
import { isNumber } from '../../../core/numbers/numberUtils';
import { joinClassNames } from '../../../core/react/classNames';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { type IconsConfig, mergeIconsConfig, SimpleIconBuilder } from '../baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { callOnChange } from '../control/inputUtils';
import { isCustomKeyboardUsed } from '../keypad/useKeypad';
import { MaskedInput } from '../masked/MaskedInput';
import { useTypedValue } from '../masked/useTypedValue';
import { BulkTimeMask, type BulkTimeMaskSettings } from '../masks/BulkTimeMask';

/** A length of time, in milliseconds. */
type Duration = number | null | undefined;

export interface BulkTimeInputProps extends InputProps<Duration>, BulkTimeMaskSettings {
  placeholder?: string;
  readOnly?: boolean;
  isDisplayLabel?: boolean;
  isDisplayIcon?: boolean;
  /** Whether an emptied field has no value instead of 0. */
  isAllowEmptyValue?: boolean;
  /** Whether the amount is reported only when the field is left, or on Enter. This is the default. */
  isApplyChangeOnBlur?: boolean;
  /**
   * Written to a data attribute as one string: `['a', 'b']` becomes "a,b".
   */
  shortCuts?: readonly string[];
  customConfig?: IconsConfig | null;
}

/**
 * Built once and shared by the fields that show the default icon.
 */
const CLOCK: IconsConfig = {
  right: { icons: [new SimpleIconBuilder().setId('clock').setIconName('icon-request').build()] },
};

function BulkTimeInputView({ min = -99999.99, max = 99999.99, ...props }: BulkTimeInputProps) {
  const { name = '', fraction = 2, isDisplayLabel = true, isDisplayIcon = true } = props;
  const { isApplyChangeOnBlur = true, shortCuts } = props;
  // `min` and `max` were taken out of `props` above, so they are passed separately, with their
  // defaults filled in.
  const mask = new BulkTimeMask({ ...props, min, max });
  const read = (text: string, isFinished?: boolean) => {
    // Empty text doesn't reach the mask. It means 0, or no value at all if the field may be empty.
    if (!text) return props.isAllowEmptyValue ? undefined : 0;
    return mask.read(text, isFinished);
  };
  const typed = useTypedValue<Duration>({
    value: props.value,
    // A value of 5400000 ms is 1.5 hours, rounded and written by the formatter. Null and undefined
    // give an empty field.
    write: (value) => (isNumber(value) ? String(msToFormattedHrs(value, fraction)) : ''),
    read: (text) => read(text),
    // Tells the mask that typing has ended, unlike `read`, which handles text that may still be
    // incomplete.
    finish: (text) => read(text, true),
    isReportedLate: isApplyChangeOnBlur || isCustomKeyboardUsed(),
    report: (value) => callOnChange(value, { onChange: props.onChange, name }),
  });

  return (
    <MaskedInput
      componentName="BulkTimeInputUnifiedComp"
      {...toFieldProps({ displayLabel: isDisplayLabel, ...props })}
      name={name}
      mask={mask}
      hasKeypad
      typed={typed}
      isReadOnly={props.isReadOnly || props.readOnly}
      placeHolder={props.placeholder || Config.bulkHolder}
      inputAttrs={{ 'data-kb-shortcuts': shortCuts?.join(',') }}
      modifiers={joinClassNames('m-numeric', props.modifiers)}
      iconsConfig={mergeIconsConfig({
        customConfig: props.customConfig ?? props.customIconsConfig,
        componentConfig: isDisplayIcon ? CLOCK : null,
      })}
      onCopy={(event) => {
        // The browser would otherwise copy its own selection and ignore the data set below. The
        // clipboard gets the whole completed amount, even if only a part of it is selected.
        if (typed.text) event.preventDefault();
        event.clipboardData.setData('text/plain', mask.complete(typed.text));
        props.onCopy?.(event);
      }}
      onPaste={(event) => {
        // A pasted amount is reported at once, not when the field is left.
        setTimeout(() => typed.settle(false));
        // Runs before the timeout above, which waits until the browser has put the pasted text
        // into the field.
        props.onPaste?.(event);
      }}
    />
  );
}
BulkTimeInputView.displayName = 'BulkTimeInputUnified';

/** A number of hours, shown in the company's format for totals. The value is in milliseconds. */
export const BulkTimeInputUnified = Object.assign(memo(BulkTimeInputView), baseInputStatics);
