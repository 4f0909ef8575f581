/*
 * Picks the input for a filter's value and converts what the user enters. The kind of the operator
 * selects the component; for a single value the data type then selects a text, number, date or
 * time control, while lists and ranges are typed as text. The controls report through
 * `changeValue`, which passes the values for the server, the raw text and the validation errors on
 * together. No component here keeps state: what is shown is derived from the `value` prop, so the
 * owner must pass the changed value back.
 */
import type { KeyboardEvent, Ref } from 'react';
import type { FieldElement } from '../../../components/formControls/baseInput/BaseInputProps';
import { DatePickerUnified } from '../../../components/formControls/dates/DatePickerUnified';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { NumInputComp } from '../../../components/formControls/numbers/NumInput';
import { TimeInput } from '../../../components/formControls/time/TimeInput2';
import { INPUT_STYLE, INPUT_WIDTH_SETTINGS } from '../../../components/LibraryConstants';
import { reportToggles } from '../../model/reportToggles';
import { getFilterOperatorKind } from './filterOperatorKinds';
import { FilterInputConverterFactory, FilterValueConverterFactory } from './filterValueConverters';
import type { FilterEditValue, FilteredData, FilterValue } from './filterValueTypes';

export interface FilterEditorProps extends FilteredData {
  /**
   * Holds the value in two forms: `values` as the server gets them and `rawValues` as the user
   * typed them. They differ while the typed text is invalid.
   */
  value: FilterEditValue;
  name: string;
  disabled?: boolean;
  error?: boolean;
  allowEmpty?: boolean;
  /** Whether the editor stands in the table's filter row, where it shows its errors itself. */
  isInline?: boolean;
  inputRef?: Ref<FieldElement>;
  onChange: (value: FilterEditValue) => void;
  onFocusChange?: (change: { isInFocus: boolean }) => void;
  onKeyDown?: (event: KeyboardEvent) => void;
  ariaLabelledBy?: string;
}

interface OperatorProps extends FilterEditorProps {
  operator: string;
}

/** Renders the input for a filter's value, which depends on the operator. */
export const ColumnFilterEditorFactory = {
  getColumnFilter(operator: string, props: FilterEditorProps) {
    const { isInline } = props;
    switch (getFilterOperatorKind(operator)) {
      case 'SINGLE_VALUE':
        return <SingleValueColFilter {...props} operator={operator} />;
      case 'LIST_VALUE':
        return <ListValueColFilter {...props} operator={operator} />;
      case 'RANGE_VALUE':
        return <RangeValueColFilter {...props} operator={operator} />;
      // Operators that take no value get a disabled, empty input as a placeholder. In the filter
      // row of the modern look even that is left out.
      default:
        return isInline && reportToggles.isModern() ? null : (
          <NoValueColFilter isInline={isInline} />
        );
    }
  },
};

export function SingleValueColFilter(props: OperatorProps) {
  const { dataType, value } = props;
  // A single-value operator uses only the first value. It is undefined if the filter has none.
  const [stored] = value.values;
  const field = { ...toFieldProps(props), error: !props.disabled && props.error };
  const change = (typed: FilterValue | null) => changeValue(props, typed);
  switch (dataType) {
    case 'STRING':
    case 'NUMERIC':
    case 'SSN':
    case 'TIME_AMOUNT':
      // Gets the plain props instead of `field`, because `TextFilter` works out its own error
      // state, including the errors of the typed text.
      return <TextFilter {...props} />;
    case 'DATE':
      return <DatePickerUnified {...field} value={String(stored ?? '')} onChange={change} />;
    case 'INT':
    case 'MONEY':
      // The empty string needs its own check: `Number('')` is 0, so a cleared field would show 0
      // instead of staying empty.
      return (
        <NumInputComp
          {...field}
          fraction={dataType === 'MONEY' ? 2 : 0}
          value={stored === undefined || stored === '' ? null : Number(stored)}
          onChange={change}
        />
      );
    case 'TIME':
      return <TimeInput {...field} value={String(stored ?? '')} onChange={change} />;
    default:
      console.error('Unsupported data type', dataType);
      return null;
  }
}

export const ListValueColFilter = (props: OperatorProps) => <TextFilter {...props} />;

export const RangeValueColFilter = (props: OperatorProps) => <TextFilter {...props} />;

export const NoValueColFilter = ({ isInline }: Pick<FilterEditorProps, 'isInline'>) => (
  <TextInput value="" disabled inputStyle={isInline ? INPUT_STYLE.MINIMIZED : undefined} />
);

function TextFilter(props: OperatorProps) {
  const { operator, value, disabled, isInline, onFocusChange } = props;
  // The formatters look for the value under the name `filterValue`, so it is passed under that
  // name too.
  const stored = { ...props, filterValue: value };
  const text = FilterValueConverterFactory.getFormatter(operator, stored).getUiValue() ?? '';
  const errors = value.rawValuesErrors ?? [];
  return (
    <TextInput
      {...toFieldProps(props)}
      value={text}
      error={!disabled && (props.error || errors.length > 0)}
      errors={isInline ? errors : undefined}
      isErrorIconShown={isInline && !disabled && errors.length > 0}
      onChange={(typed) => changeValue(props, typed)}
      onKeyDown={props.onKeyDown}
      onFocus={() => onFocusChange?.({ isInFocus: true })}
      onBlur={() => {
        // Clears only what the user has typed: focusing and leaving a field must not create a filter.
        const isBlank = getFilterOperatorKind(operator) === 'SINGLE_VALUE' && !text.trim();
        // Typing three spaces makes `rawValues[0]` a non-empty string, so leaving the field
        // reports ''. After that `rawValues[0]` is '' and leaving the field again reports nothing.
        if (isBlank && value.rawValues[0]) changeValue(props, '');
        // Comes after the change above, because `ColumnFilterValue` hands its pending value over
        // when the focus leaves. In the other order the cleared value would have to wait for the
        // typing pause.
        onFocusChange?.({ isInFocus: false });
      }}
    />
  );
}

const toFieldProps = (props: OperatorProps) => ({
  name: props.name,
  disabled: props.disabled,
  inputRef: props.inputRef,
  labelledBy: props.ariaLabelledBy,
  inputStyle: props.isInline ? INPUT_STYLE.MINIMIZED : undefined,
  widthSettings: INPUT_WIDTH_SETTINGS.FULL_WIDTH,
});

/** Reports the typed text. If the text is invalid, the filter's previous values stay. */
function changeValue(props: OperatorProps, typed: FilterValue | null) {
  const { operator, value, onChange } = props;
  const converter = FilterInputConverterFactory.getFormatter(operator, {
    ...props,
    valueObtainedFromUiControl: typed,
  });
  // Valid input must give null or undefined here: an empty array would be truthy below and would
  // keep the previous values.
  const errors = converter.validate();
  // The raw text is reported even if it is invalid, so that the field can go on showing what was
  // typed. A number 5 becomes `['5']`, and null from an emptied control becomes `['']`.
  onChange({
    values: errors ? value.values : (converter.getValueConvertedToServerFormat() ?? []),
    rawValues: [String(typed ?? '')],
    rawValuesErrors: errors ?? [],
  });
}
