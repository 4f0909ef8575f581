import { localize } from '@tovu/i18n';
import { type ComponentProps, useState } from 'react';
import {
  ADDRESS_FIELD_KEY,
  type AddressFieldEntry,
  type AddressOption,
  AddressService,
} from '../../services/address/AddressService';
import type { AddressRecord } from '../../services/address/withCountry';
import type { FieldErrorsMap } from '../formControls/control/fieldErrors';
import { describePartErrors } from '../formControls/control/formErrorUtils';
import { LayoutColumns } from '../layout/LayoutColumns';
import { SelectUnified } from '../selection/SelectUnified';
import { AddressField, type AddressFieldProps } from './AddressField';
import './texts';

export interface AddressViewProps {
  address: AddressRecord;
  /** The fields of the address's country. */
  layout: readonly AddressFieldEntry[];
  /** Those of its zip code; without them all are offered. */
  states?: readonly AddressOption[];
  cities?: readonly AddressOption[];
  layoutWrapperProps?: Partial<ComponentProps<typeof LayoutColumns>>;
  isRequired?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  isCountryHidden?: boolean;
  /** By field. */
  errors?: FieldErrorsMap | null;
  onChange: (value: string, key: string) => void;
  onTextErrorsChange?: AddressFieldProps['onTextErrorsChange'];
  onCountryChanged: (country: string) => void;
}

/** Draws an address as it is written in its country. */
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
