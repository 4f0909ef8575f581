/*
 * Edits a number whose decimals are neither limited nor padded. The mask checks what is typed, and
 * useTypedValue keeps the text and reports its value, which can be a string while the number is
 * unfinished. Leaving the field doesn't rewrite the text.
 */
import { memo } from 'react';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { callOnChange } from '../control/inputUtils';
import { isCustomKeyboardUsed } from '../keypad/useKeypad';
import { MaskedInput } from '../masked/MaskedInput';
import { useTypedValue } from '../masked/useTypedValue';
import { DecimalMask } from '../masks/DecimalMask';
import { type NumericMaskSettings, readTypedNumber } from '../masks/NumericMask';

/** Zero and text that isn't a number yet, such as "-" and "0.", are reported as typed. */
type DecimalValue = number | string | null;

/**
 * The two settings for decimals are left out, because their number is free in this field.
 */
export interface DecimalInputProps
  extends InputProps<DecimalValue>,
    Omit<NumericMaskSettings, 'fraction' | 'isFixedFraction'> {
  placeholder?: string;
  readOnly?: boolean;
}

function DecimalInputView(props: DecimalInputProps) {
  const { name = '' } = props;
  const mask = new DecimalMask(props);
  const typed = useTypedValue<DecimalValue>({
    value: props.value ?? '',
    // Writes an empty text, a lone minus sign and whatever contains a digit. Other values, such as
    // "." or NaN, leave the field empty.
    write: (value) => (/^-?$|\d/.test(String(value)) ? mask.write(value ?? '') : ''),
    // With "||", 0 falls back to the text just as null does. So "0.0" is reported as "0.0" and
    // keeps its decimals on the way to "0.05", which is then reported as a number.
    read: (text) => readTypedNumber(text) || text,
    isReportedLate: isCustomKeyboardUsed(),
    report: (value) => callOnChange(value, { onChange: props.onChange, name }),
  });

  return (
    <MaskedInput
      componentName="DecimalInput"
      {...toFieldProps(props)}
      name={name}
      mask={mask}
      hasKeypad
      // When the field is left, the text stays as it was typed.
      typed={{ ...typed, settle: () => typed.settle(false) }}
      isReadOnly={props.isReadOnly || props.readOnly}
      placeHolder={props.placeholder}
      iconsConfig={props.customIconsConfig}
    />
  );
}
DecimalInputView.displayName = 'DecimalInput';

/** A number with any number of decimals. */
export const DecimalInput = Object.assign(memo(DecimalInputView), baseInputStatics);
