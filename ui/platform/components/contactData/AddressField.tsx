import { memo, useMemo } from 'react';
import type { AddressFieldEntry, AddressOption } from '../../services/address/AddressService';
import { SimpleComboBox } from '../comboBoxes/SimpleComboBox';
import type { FieldErrors, FieldPartErrors } from '../formControls/control/fieldErrors';
import { describePartErrors } from '../formControls/control/formErrorUtils';
import { TextInput } from '../formControls/inputs/TextInput';
import { PatternInput } from '../formControls/patterns/PatternInput';
import { withOption } from './withOption';

export interface AddressFieldProps {
  field: AddressFieldEntry;
  value: string;
  /** Of a list. */
  options?: readonly AddressOption[];
  errors?: FieldPartErrors;
  isRequired?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  onChange: (value: string, key: string) => void;
  /** Tells of text that the field's list doesn't have, and when that is over. */
  onTextErrorsChange?: (errors: FieldErrors, key: string) => void;
}

const NONE: readonly AddressOption[] = [];

/** One line of an address. A key typed into another one doesn't draw it anew. */
export const AddressField = memo(function AddressField({
  field,
  value,
  options = NONE,
  errors,
  onChange,
  onTextErrorsChange,
  ...state
}: AddressFieldProps) {
  const { key, control, required: _required, pattern = '', isAllowNew, ...ofInput } = field;
  // A list that lacks the value would show an empty field.
  const offered = useMemo(
    () => (isAllowNew ? options : withOption(options, value)),
    [options, value, isAllowNew],
  );
  const props = { ...ofInput, ...state, ...describePartErrors(errors), name: key, value };
  const change = (text: unknown) => onChange(String(text ?? ''), key);
  if (control === 'combobox') {
    return (
      <SimpleComboBox
        {...props}
        isAllowNew={isAllowNew}
        options={offered}
        onChange={change}
        onInternalErrorsChange={onTextErrorsChange && ((errors) => onTextErrorsChange(errors, key))}
      />
    );
  }
  if (control === 'patternInput') {
    return <PatternInput {...props} pattern={pattern} onChange={change} />;
  }
  return <TextInput {...props} onChange={change} />;
});
