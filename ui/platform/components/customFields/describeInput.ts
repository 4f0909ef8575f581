/*
 * Translates a custom field's config into the kind of input to use and the props that are special
 * to that kind. `renderCustomField` looks up the component by `kind`, adds the props that inputs
 * share, and spreads the props from here last, so they win over shared ones of the same name.
 * Values are converted on the way: texts through `toText`, numbers through `readNumber`. Lists and
 * comboboxes have their own helpers because their options need more preparation.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { isNumber } from '../../core/numbers/numberUtils';
import { CustomFieldValueHelper } from '../../core/transformers/CustomFieldValueHelper';
import type { SimpleComboBoxProps } from '../comboBoxes/SimpleComboBox';
import type { DatePickerProps } from '../formControls/dates/DatePickerUnified';
import type { LinkInputProps } from '../formControls/inputs/LinkInput';
import type { TextAreaProps } from '../formControls/inputs/TextAreaUnified';
import type { TextInputProps } from '../formControls/inputs/TextInput';
import type { CurrencyInputProps } from '../formControls/numbers/CurrencyInput';
import type { NumInputProps } from '../formControls/numbers/NumInput';
import type { TimeInputProps } from '../formControls/time/TimeInput2';
import type { EmployeeSingleSelectReportLookup } from '../lookupsReportBased/catalog/EmployeeReportLookups';
import type { CheckBoxProps } from '../selection/CheckBox';
import type { SelectUnifiedProps } from '../selection/SelectUnified';
import { readField, toText } from '../selection/selectEntries';
import type { CustomFieldConfig } from './customFieldConfig';
import './texts';
import '../selection/texts';

/**
 * Ties each kind to the props of its component. A kind added here must also be added to the tables
 * in `CustomField` and `CustomFieldControl`, or they no longer compile.
 */
interface InputProps {
  Text: TextInputProps;
  TextArea: TextAreaProps;
  Num: NumInputProps;
  Currency: CurrencyInputProps;
  Select: SelectUnifiedProps;
  ComboBox: SimpleComboBoxProps;
  DatePicker: DatePickerProps;
  Time: TimeInputProps;
  Link: LinkInputProps;
  CheckBox: CheckBoxProps;
  Employee: ComponentProps<typeof EmployeeSingleSelectReportLookup>;
}
export type InputKind = keyof InputProps;

/**
 * A union with one member for each kind, so the compiler rejects a `kind` that is returned with
 * the props of another.
 */
type InputDescription = { [Kind in InputKind]: { kind: Kind; props: InputProps[Kind] } }[InputKind];

/** Returns the input for a custom field, and the props that only this type of input has. */
export function describeInput(
  config: CustomFieldConfig,
  isInForm = false,
): InputDescription | undefined {
  const { type, value, maxLength: maxlength, min, max, disabled } = config;
  const text = toText(value);
  switch (type) {
    case 'CHAR':
      return { kind: 'Text', props: { value: text, maxlength } };
    case 'TEXT_AREA':
      return { kind: 'TextArea', props: { value: text, maxlength } };
    case 'INT':
      // Whole numbers only: a `fraction` in the config is ignored for this type.
      return { kind: 'Num', props: { value: readNumber(value), fraction: 0, maxlength, min, max } };
    case 'NUMERIC':
    case 'FLOAT': {
      const { negative, fraction, textAlign, isFixedFraction = false } = config;
      const look = { negative, fraction, textAlign, isFixedFraction };
      return { kind: 'Num', props: { value: readNumber(value), maxlength, min, max, ...look } };
    }
    case 'CURRENCY': {
      const { currencyCode, decimalLength, isCurrencyIconHidden } = config;
      const money = { currencyCode, decimalLength, isCurrencyIconHidden };
      return {
        kind: 'Currency',
        props: { value: readNumber(value), maxlength, min, max, ...money },
      };
    }
    case 'LIST':
      return { kind: 'Select', props: describeList(config, isInForm) };
    case 'COMBOBOX':
      return { kind: 'ComboBox', props: describeComboBox(config) };
    case 'DATE': {
      const { minDate, maxDate } = config;
      return { kind: 'DatePicker', props: { value: text, minDate, maxDate } };
    }
    case 'TIME': {
      const { isApplyChangeOnBlur } = config;
      return { kind: 'Time', props: { value: text, isApplyChangeOnBlur } };
    }
    case 'LINK':
    case 'EMAIL':
      return { kind: 'Link', props: { value: text, savedValue: text, inputType: type, maxlength } };
    case 'BOOLEAN': {
      // `renderCustomField` doesn't pass `isReadOnly` to checkboxes, so a read-only one is
      // disabled instead. This `disabled` replaces the shared one, which knows nothing of
      // `isReadOnly`.
      const isFixed = disabled || config.isReadOnly;
      const { modifiers } = config;
      return { kind: 'CheckBox', props: { checked: Boolean(value), disabled: isFixed, modifiers } };
    }
    // Only a record reaches the lookup. A bare id or name is passed as null.
    case 'ACCOUNT':
      return {
        kind: 'Employee',
        props: {
          value: value instanceof Object ? value : null,
          popupTitle: localize('core.employeeLookup'),
          isDisplayLabel: config.displayLabel,
          filter: config.filter,
        },
      };
    default:
      // An unset or unknown type has no input, and `renderCustomField` then renders nothing.
      return undefined;
  }
}

/** Converts a record's value to a number. The value may be a text, for money also with commas. */
function readNumber(value: unknown) {
  const number = CustomFieldValueHelper.normalizeCurrencyValue(value);
  // Inputs receive a number or null, never a text that couldn't be converted.
  return isNumber(number) ? number : null;
}

/**
 * Outside of forms, the label is always read from `value`, whatever `labelFieldName` says. The
 * empty option is also forced when the stored value is lost, because that option is what displays
 * it.
 */
function describeList(config: CustomFieldConfig, isInForm: boolean): SelectUnifiedProps {
  const { value, items = [], isSortAscending, addEmpty, labelFieldName = 'value' } = config;
  // A list stores the option's `value`, not its `index`. With the options Small, Medium and Large,
  // a stored 'Extra large' is unknown and not empty, so it is lost, and the empty option takes it
  // as both label and value.
  const isKnown = items.some((item) => toText(readField(item, 'value')) === toText(value));
  const isLost = !isKnown && toText(value) !== '';
  return {
    value,
    options: items,
    isAscending: isSortAscending,
    allowEmpty: !isInForm || addEmpty || isLost,
    unansweredLabel: localize('core.notAnswered'),
    labelFieldName: isInForm ? labelFieldName : 'value',
    // A stored value that is no longer among the options is still shown.
    ...(isLost && { emptyLabel: toText(value), emptyValue: value }),
  };
}

/**
 * Numbers and booleans keep their type, and everything else becomes text. Unlike a list, a
 * combobox stores the option's `index` by default. `ReadOnlyCustomField` uses the same default
 * field names, and both must change together, or a field would read differently once it can't be
 * edited.
 */
function describeComboBox(config: CustomFieldConfig): SimpleComboBoxProps {
  const { value, items, isSortAscending, labelFieldName = 'value' } = config;
  return {
    value: typeof value === 'number' || typeof value === 'boolean' ? value : toText(value),
    options: items,
    labelFieldName,
    valueFieldName: config.valueFieldName ?? 'index',
    sortOptions: isSortAscending ? { isAscending: true } : undefined,
    isDisplayLabel: config.displayLabel,
    maxlength: config.maxLength,
    isAllowNew: true,
    isHighlight: true,
  };
}
