/*
 * Shows an amount of money as grouped text and reports it as a number, or as null when there is
 * none. The props configure a mask, which decides what can be typed, and useTypedValue converts
 * between the text and the value. MaskedInput gets both, together with the currency icon at its
 * right. Changes go out through callOnChange under the field's name.
 */
import { memo } from 'react';
import { getCurrencyCodeOrSymbol } from '../../../core/numbers/currencyUtils';
import { isNumber } from '../../../core/numbers/numberUtils';
import { pnum } from '../../../core/numbers/userNumbers';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { CustomIconBuilder, ICON_TYPE, mergeIconsConfig } from '../baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { callOnChange } from '../control/inputUtils';
import { isCustomKeyboardUsed } from '../keypad/useKeypad';
import { MaskedInput } from '../masked/MaskedInput';
import { useTypedValue } from '../masked/useTypedValue';
import { CurrencyMask, type CurrencyMaskSettings } from '../masks/CurrencyMask';
import { CurrencyInputIcon } from './CurrencyInputIcon';

/**
 * The mask's settings are props of the field itself, which is why the whole props object can be
 * handed to the mask.
 */
export interface CurrencyInputProps extends InputProps<number | null>, CurrencyMaskSettings {
  placeholder?: string;
  /** Shown for a missing amount if the field is read-only. */
  placeholderReadOnly?: string;
  isDisplayLabel?: boolean;
  /**
   * Takes precedence over "error" when it is set; if it is false, "error" still counts.
   */
  isError?: boolean;
  /** By default, the user's own currency. */
  currencyCode?: string;
  isCurrencyIconHidden?: boolean;
  /** Whether the amount is reported only when the field is left, or on Enter. */
  isApplyChangeOnBlur?: boolean;
}

function CurrencyInputView(props: CurrencyInputProps) {
  const { name = '', isReadOnly, isDisplayLabel = true } = props;
  // Built on every render, so changed settings take effect with the next one.
  const mask = new CurrencyMask(props);
  const typed = useTypedValue<number | null>({
    value: props.value ?? null,
    // A missing amount has to become an empty text here, since the mask formats numbers.
    write: (value) => (isNumber(value) ? mask.toGroupedString(value, true) : ''),
    // A text that is no number yet, such as a lone minus sign, is reported as null.
    read: (text) => (isNumber(pnum(text)) ? pnum(text) : null),
    isReportedLate: props.isApplyChangeOnBlur || isCustomKeyboardUsed(),
    report: (value) => callOnChange(value, { onChange: props.onChange, name }),
  });
  // The order matters: a displayLabel among the props replaces the default before it, while the
  // combined error comes last so that the props can't overwrite it.
  const fieldProps = toFieldProps({
    displayLabel: isDisplayLabel,
    ...props,
    error: props.isError || props.error,
  });

  // In a read-only field without text, the placeholder stands in for the text alone. The value
  // stays as it is, and nothing is reported.
  return (
    <MaskedInput
      componentName="CurrencyInput"
      {...fieldProps}
      name={name}
      typed={
        isReadOnly && !typed.text ? { ...typed, text: props.placeholderReadOnly ?? '' } : typed
      }
      mask={mask}
      hasKeypad
      placeHolder={props.placeholder}
      iconsConfig={mergeIconsConfig({
        customConfig: props.customIconsConfig,
        componentConfig: buildCurrencyIcon(props),
      })}
    />
  );
}
CurrencyInputView.displayName = 'CurrencyInput';

/**
 * The icon is merged with the caller's own icons. It stays visible in a read-only field, and looks
 * disabled if either of the two disabling props is set.
 */
function buildCurrencyIcon({
  currencyCode,
  isCurrencyIconHidden,
  isDisabled,
  disabled,
}: CurrencyInputProps) {
  const icon = new CustomIconBuilder()
    .setId('currencyIcon')
    .setType(ICON_TYPE.CUSTOM_ICON)
    .setComponent(CurrencyInputIcon)
    .setComponentProps({
      currencySymbol: getCurrencyCodeOrSymbol(currencyCode),
      isDisabled: isDisabled || disabled,
    })
    .setCanRender(() => !isCurrencyIconHidden)
    .setIsInReadonlyVisible(true)
    .build();
  return { right: { icons: [icon] } };
}

/** An amount of money, with its currency. */
export const CurrencyInput = Object.assign(memo(CurrencyInputView), baseInputStatics);
export { CurrencyInput as CurrencyInputComp };
