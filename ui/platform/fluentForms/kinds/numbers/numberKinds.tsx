/*
 * Defines the form fields for plain numbers, decimals and currency amounts. Each pairs an input
 * component with a formatter for the read-only view, and buildFieldComponent joins the two into a
 * field. Number and decimal fields share formatNumber, which passes null and undefined through but
 * formats 0. Currency fields format by the currency in the field's own display settings.
 */
import {
  CurrencyInput,
  type CurrencyInputProps,
} from '../../../components/formControls/numbers/CurrencyInput';
import {
  DecimalInput,
  type DecimalInputProps,
} from '../../../components/formControls/numbers/DecimalInput';
import { NumInput, type NumInputProps } from '../../../components/formControls/numbers/NumInput';
import { formatMoney } from '../../../core/numbers/currencyUtils';
import { applyDecSep } from '../../../core/numbers/userNumbers';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { EMPTY_VALUE } from '../../frame/ReadOnlyField';

/** Formats a number with all its digits and the user's decimal separator. */
const formatNumber = (value?: number | string | null) =>
  value === null || value === undefined ? value : applyDecSep(value);

/**
 * The settings are a chosen part of the input's props. To support another one, add it both to this
 * type and to the element below.
 */
export const RenderNumberInputComp = buildFieldComponent<
  number | null,
  Pick<
    NumInputProps,
    | 'max'
    | 'min'
    | 'negative'
    | 'fraction'
    | 'isFixedFraction'
    | 'maxlength'
    | 'placeholder'
    | 'isApplyChangeOnBlur'
    | 'widthSettings'
    | 'isLabelWrap'
  >
>({
  name: 'RenderNumberInputComp',
  formatReadOnlyValue: formatNumber,
  // Settings are passed one by one, so others that a form defines, such as a text underneath,
  // don't reach NumInput.
  Component: ({ input, settings }) => (
    <NumInput
      {...input}
      max={settings.max}
      min={settings.min}
      negative={settings.negative}
      fraction={settings.fraction}
      isFixedFraction={settings.isFixedFraction}
      maxlength={settings.maxlength}
      placeholder={settings.placeholder}
      isApplyChangeOnBlur={settings.isApplyChangeOnBlur}
      widthSettings={settings.widthSettings}
      isLabelWrap={settings.isLabelWrap}
    />
  ),
});

/**
 * The value may also be a text, which formatNumber accepts as well.
 */
export const RenderDecimalInputComp = buildFieldComponent<
  number | string | null,
  Pick<DecimalInputProps, 'max' | 'min' | 'negative' | 'maxlength'>
>({
  name: 'RenderDecimalInputComp',
  formatReadOnlyValue: formatNumber,
  Component: ({ input, settings: { max, min, negative, maxlength } }) => (
    <DecimalInput
      {...input}
      max={max}
      min={min}
      negative={negative}
      maxlength={maxlength}
      displayLabel
    />
  ),
});

/** The settings that a form defines for a currency field override the props that all inputs get. */
export const RenderCurrencyInputComp = buildFieldComponent<
  number | null,
  Partial<CurrencyInputProps>
>({
  name: 'RenderCurrencyInputComp',
  // The formatter receives the field model and not the settings, so it reads the currency from
  // uiTypeProps. If a field has none, both values are undefined and formatMoney gets only the
  // amount.
  formatReadOnlyValue: (value, { _display }) => {
    const { currencyCode, decimalLength }: Partial<CurrencyInputProps> =
      _display?.uiTypeProps ?? {};
    return formatMoney(value, currencyCode, decimalLength);
  },
  // The order of the props matters. Settings come after the input's props and the read-only
  // placeholder, so they win over both. The label comes last: it shows only if the input wants it
  // and isDisplayLabel isn't false, so leaving that setting out keeps the label.
  Component: ({ input, settings }) => (
    <CurrencyInput
      {...input}
      placeholderReadOnly={EMPTY_VALUE}
      {...settings}
      displayLabel={input.displayLabel && settings.isDisplayLabel !== false}
    />
  ),
});
