import { localize } from '@tovu/i18n';
import { type ComponentProps, memo, useMemo, useState } from 'react';
import {
  ADDRESS_FIELD_KEY,
  type AddressFieldEntry,
  type AddressOption,
  AddressService,
} from '../../services/address/AddressService';
import type { AddressRecord } from '../../services/address/withCountry';
import { SimpleComboBox } from '../comboBoxes/SimpleComboBox';
import type {
  FieldErrors,
  FieldErrorsMap,
  FieldPartErrors,
} from '../formControls/control/fieldErrors';
import { describePartErrors } from '../formControls/control/formErrorUtils';
import { TextInput } from '../formControls/inputs/TextInput';
import { PatternInput } from '../formControls/patterns/PatternInput';
import { LayoutColumns } from '../layout/LayoutColumns';
import { SelectUnified } from '../selection/SelectUnified';
import { withOption } from './withOption';
import './texts';

export interface AddressViewProps {
  address: AddressRecord;
  /** The fields that an address has in its country. */
  layout: readonly AddressFieldEntry[];
  /** The states to which the zip code belongs. Without them, all states are offered. */
  states?: readonly AddressOption[];
  cities?: readonly AddressOption[];
  layoutWrapperProps?: Partial<ComponentProps<typeof LayoutColumns>>;
  isRequired?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  isCountryHidden?: boolean;
  /** Errors of the address, by the name of their field. */
  errors?: FieldErrorsMap | null;
  onChange: (value: string, key: string) => void;
  onTextErrorsChange?: AddressFieldProps['onTextErrorsChange'];
  onCountryChanged: (country: string) => void;
}

/** Renders an address as it is written in its country. */
export function AddressView({
  address,
  layout,
  states,
  cities,
  layoutWrapperProps,
  isRequired = false,
  isDisabled,
  isReadOnly,
  isCountryHidden,
  errors,
  onChange,
  onTextErrorsChange,
  onCountryChanged,
}: AddressViewProps) {
  const { country } = address;
  const [countries] = useState(() => AddressService.Countries);
  const getOptions = ({ key, options }: AddressFieldEntry) => {
    if (key === ADDRESS_FIELD_KEY.City && cities?.length) return cities;
    if (key !== ADDRESS_FIELD_KEY.State) return options;
    return states?.length ? states : (AddressService.getCountryStates(country) ?? options);
  };
  return (
    <LayoutColumns {...layoutWrapperProps}>
      {!isCountryHidden && (
        <SelectUnified
          name="country"
          label={localize('employee.country')}
          options={countries}
          value={country}
          required={isRequired}
          disabled={isDisabled}
          isReadOnly={isReadOnly}
          {...describePartErrors(errors?.country)}
          onChange={onCountryChanged}
        />
      )}
      {layout
        .filter(({ control }) => control !== 'select')
        .map((field) => (
          <AddressField
            key={`${country} ${field.key}`}
            field={field}
            value={address[field.key] ?? ''}
            options={getOptions(field)}
            errors={errors?.[field.key]}
            isRequired={isRequired && field.required}
            isDisabled={isDisabled}
            isReadOnly={isReadOnly}
            onChange={onChange}
            onTextErrorsChange={onTextErrorsChange}
          />
        ))}
    </LayoutColumns>
  );
}

interface AddressFieldProps {
  field: AddressFieldEntry;
  value: string;
  /** The options of the address's field, if the field has a list. */
  options?: readonly AddressOption[];
  errors?: FieldPartErrors;
  isRequired?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  onChange: (value: string, key: string) => void;
  /** Called when the field starts or stops containing text that matches none of its options. */
  onTextErrorsChange?: (errors: FieldErrors, key: string) => void;
}

const NONE: readonly AddressOption[] = [];

/** A field of an address. Typing into other fields doesn't render it again. */
const AddressField = memo(function AddressField({
  field,
  value,
  options = NONE,
  errors,
  onChange,
  onTextErrorsChange,
  ...state
}: AddressFieldProps) {
  const { key, control, required: _required, pattern = '', isAllowNew, ...ofInput } = field;
  // Adds the stored value to the options if it is missing. Otherwise, the field would look empty.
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
