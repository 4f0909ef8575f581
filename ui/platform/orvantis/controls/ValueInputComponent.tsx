import type { ComponentType } from 'react';
import { DatePickerUnified } from '../../components/formControls/dates/DatePickerUnified';
import { TextInput } from '../../components/formControls/inputs/TextInput';
import { TextInputControl } from '../../components/formControls/inputs/TextInputControl';
import { NumInput } from '../../components/formControls/numbers/NumInput';
import { NumInputControl } from '../../components/formControls/numbers/NumInputControl';
import { BulkTimeInputControl } from '../../components/formControls/time/BulkTimeInputControl';
import { BulkTimeInputUnified } from '../../components/formControls/time/BulkTimeInputUnified';
import { SelectUnified } from '../../components/selection/SelectUnified';
import type { ValueFormat } from '../formats/formatServices';
import {
  getPeriodOptions,
  getValueInput,
  toKeptValue,
  toShownValue,
  VALUE_INPUT_LIMITS,
  type ValueInput,
} from '../rules/valueInputs';

interface ValueInputProps {
  /** The data type of the field or metric, see `FILTER_DATA_TYPES`. */
  dataType?: string;
  /** The id of the condition that uses the value. */
  condition?: string;
  /** The condition's value. Times are in hours, and percentages are fractions. */
  value: unknown;
  onChange: (value: unknown, name?: string) => void;
  formatSettings?: ValueFormat;
  /** The metric's aggregation. If the aggregation changes, a new input is rendered. */
  aggregation?: string;
  /** Whether the input always shows as many decimals as the format allows, even if they are zeros. */
  isFixedFraction?: boolean;
  /** Whether the input belongs to the form around it. */
  isControl?: boolean;
  name?: string;
  label?: string;
  ariaLabel?: string;
  displayLabel?: boolean;
  required?: boolean;
  isReadOnly?: boolean;
}

/** The input for a condition's value, in the format of the field or metric. */
export function ValueInputComponent({
  dataType,
  condition,
  value,
  onChange,
  formatSettings,
  aggregation,
  isFixedFraction,
  isControl = false,
  displayLabel = false,
  ...field
}: ValueInputProps) {
  const input = getValueInput({ dataType, condition, formatSettings, isFixedFraction });
  const { Input, settings } = pickInput(input, isControl);
  return (
    <Input
      key={[aggregation, condition, formatSettings?.type].join()}
      {...field}
      {...settings}
      displayLabel={displayLabel}
      value={toShownValue(value, input)}
      onChange={(shown: unknown) => onChange(toKeptValue(shown, input), field.name)}
    />
  );
}

interface PickedInput {
  // Accepts any props, since each input takes its own type of value, such as a date or a number.
  Input: ComponentType<Record<string, unknown>>;
  settings?: object;
}

function pickInput(input: ValueInput, isControl: boolean): PickedInput {
  const pick = (Free: unknown, Bound: unknown, settings?: object) => ({
    Input: (isControl ? Bound : Free) as PickedInput['Input'],
    settings,
  });
  switch (input.kind) {
    case 'text':
      return pick(TextInput, TextInputControl);
    case 'date':
      return pick(DatePickerUnified, DatePickerUnified);
    case 'period':
      return pick(SelectUnified, SelectUnified, { options: getPeriodOptions(), allowEmpty: true });
    case 'duration':
      return pick(BulkTimeInputUnified, BulkTimeInputControl, {
        placeholder: input.placeholder,
        min: VALUE_INPUT_LIMITS.MIN,
        max: VALUE_INPUT_LIMITS.MAX,
        isAllowEmptyValue: true,
        isApplyChangeOnBlur: true,
      });
    case 'number':
      return pick(NumInput, NumInputControl, {
        fraction: input.decimalPlaces,
        isFixedFraction: input.isFixed,
        separator: input.decimalSeparator,
        isApplyChangeOnBlur: input.isFraction,
      });
  }
}
