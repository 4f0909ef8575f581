import { type ClipboardEvent, memo } from 'react';
import type { InputTextAlign } from '../../LibraryConstants';
import type { FieldElement } from '../baseInput/BaseInputProps';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { callOnChange } from '../control/inputUtils';
import { isCustomKeyboardUsed } from '../keypad/useKeypad';
import { MaskedInput } from '../masked/MaskedInput';
import { useTypedValue } from '../masked/useTypedValue';
import { NumericMask, type NumericMaskSettings, readTypedNumber } from '../masks/NumericMask';

export interface NumInputProps extends InputProps<number | null>, NumericMaskSettings {
  placeholder?: string;
  readOnly?: boolean;
  isDisablePaste?: boolean;
  /** Whether the number is reported only when the field is left, or on Enter. */
  isApplyChangeOnBlur?: boolean;
  textAlign?: InputTextAlign;
}

function NumInputView(props: NumInputProps) {
  const { name = '', textAlign } = props;
  const mask = new NumericMask(props);
  const typed = useTypedValue<number | null>({
    value: props.value ?? null,
    write(value) {
      const number = readTypedNumber(String(value ?? ''));
      return number === null ? '' : mask.write(number);
    },
    read: readTypedNumber,
    finish(text) {
      const value = readTypedNumber(text);
      // A lone minus sign counts as no value. An empty text becomes the allowed number that is nearest to 0,
      // unless 0 itself is allowed.
      if (value === null && text) return null;
      const bounded = mask.holdInRange(value ?? 0);
      return value === null && bounded === 0 ? null : bounded;
    },
    isReportedLate: props.isApplyChangeOnBlur || isCustomKeyboardUsed(),
    report: (value) => callOnChange(value, { onChange: props.onChange, name }),
  });

  return (
    <MaskedInput
      componentName="NumInput"
      {...toFieldProps(props)}
      name={name}
      mask={mask}
      hasKeypad
      typed={typed}
      isReadOnly={props.isReadOnly || props.readOnly}
      placeHolder={props.placeholder}
      customProps={{ textAlign, ...props.customProps }}
      iconsConfig={props.customIconsConfig}
      onPaste={(event: ClipboardEvent<FieldElement>) => {
        if (props.isDisablePaste) event.preventDefault();
        props.onPaste?.(event);
      }}
    />
  );
}
NumInputView.displayName = 'NumInput';

/** A number within a range. If the range excludes 0, an emptied field takes the nearest bound. */
export const NumInput = Object.assign(memo(NumInputView), baseInputStatics);
export { NumInput as NumInputComp };
