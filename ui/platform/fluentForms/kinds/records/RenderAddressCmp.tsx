/*
 * Shows an address either as parts that can be edited, through `AddressContainer`, or as one line
 * of text. The disabled input and the read-only view both get that line from `formatAddressLine`
 * below, so they read the same.
 */
import { localize } from '@tovu/i18n';
import { AddressContainer } from '../../../components/contactData/AddressContainer';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import type { AddressRecord } from '../../../services/address/withCountry';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { toErrorsMap } from '../../frame/toErrorsMap';
import './texts';

interface AddressSettings {
  layout?: 1 | 2 | 3;
  isCountryHidden?: boolean;
}

/** A field for an address and its parts. If the field is disabled, the address is a single line. */
export const RenderAddressCmp = buildFieldComponent<AddressRecord, AddressSettings>({
  name: 'RenderAddressCmp',
  // An empty value is returned as it is, so the formatter runs only for a real address.
  formatReadOnlyValue: (value) => value && formatAddressLine(value),
  // The disabled input takes all props of `input`, then replaces `onChange` with undefined, so the
  // joined line can't be reported back as if it were an address. The editable branch passes errors
  // only while `input.error` is set, and drops the name and part that the container reports with a
  // change.
  Component: ({ input, settings: { layout, isCountryHidden }, fieldModel }) =>
    input.disabled ? (
      <TextInput
        {...input}
        label={input.label || localize('core.address')}
        value={formatAddressLine(input.value)}
        onChange={undefined}
      />
    ) : (
      <FieldParts fieldModel={fieldModel}>
        <AddressContainer
          name={input.name}
          value={input.value}
          isRequired={input.required}
          errors={input.error ? toErrorsMap(fieldModel) : undefined}
          layoutWrapperProps={{ layout }}
          isCountryHidden={isCountryHidden}
          onChange={(address, _name, _part, options) => input.onChange(address, options)}
          onInternalErrorsChange={input.onInternalErrorsChange}
        />
      </FieldParts>
    ),
});

/**
 * Each inner list is one section of the line. The order of the keys is the order in the text.
 */
const GROUPS = [
  ['address_line_1', 'address_line_2', 'address_line_3', 'city'],
  ['state', 'zip', 'country', 'number', 'number_addition'],
];

/**
 * `|| []` drops missing and empty parts, and `filter(Boolean)` drops a group with no parts, so no
 * stray spaces or commas remain. With "Lange Straße", "Berlin", zip "10115" and country "DEU" the
 * result is "Lange Straße Berlin, 10115 DEU". Null gives an empty string.
 */
const formatAddressLine = (address: AddressRecord | null | undefined) =>
  GROUPS.map((keys) => keys.flatMap((key) => address?.[key] || []).join(' '))
    .filter(Boolean)
    .join(', ');
