/*
 * Shows the address and phone editors with sample data: some alone, with their value kept in local
 * state, and some inside a form that displays errors. In the first kind, a change goes through
 * `onChange` into the state and returns as the new `value`.
 */
import { useState } from 'react';
import { FormControl } from '../formControls/control/FormControl';
import { AddressContainer, type AddressContainerProps } from './AddressContainer';
import { AddressControl } from './AddressControl';
import { PhoneNumberContainer, type PhoneNumberContainerProps } from './PhoneNumberContainer';
import { PhoneNumbersControl } from './PhoneNumbersControl';

function Address({ value: first, ...props }: AddressContainerProps) {
  const [address, setAddress] = useState(first);
  return <AddressContainer {...props} value={address} onChange={setAddress} />;
}

export const AmericanAddress = () => (
  <Address
    isRequired
    value={{
      country: 'USA',
      address_line_1: '418 Ferry Street',
      address_line_2: 'Apt 3B',
      zip: '07105',
      city: 'Newark',
      state: 'NJ',
    }}
  />
);

export const DutchAddress = () => (
  <Address
    isReadOnly
    value={{
      country: 'NLD',
      address_line_1: 'Oosterhaven',
      number: '12',
      number_addition: 'bis',
      zip: '9723 AS',
      city: 'Groningen',
      state: 'GR',
    }}
  />
);

export const MissingAddress = () => (
  <FormControl displayErrors>
    <AddressControl value={{ country: 'DEU', city: 'Hamburg' }} isRequired />
  </FormControl>
);

const PHONES = {
  work_phone: { code: 1, number: '555 0142', primary: true },
  cell_phone: { code: 49, number: '1512 1001 55', primary: false },
};

/**
 * `value` only sets the first state. From then on the state decides, since the container draws
 * just what it is given.
 */
function Phones({ value: first, ...props }: PhoneNumberContainerProps) {
  const [phones, setPhones] = useState(first);
  return <PhoneNumberContainer {...props} value={phones} onChange={setPhones} />;
}

export const PhoneNumbers = () => <Phones value={PHONES} />;

export const WithoutCodes = () => <Phones value={PHONES} isCountryCode={false} isDisabled />;

const NEEDED = { isEdit: true, isRequired: true, isView: true };

/**
 * Without a value, the check reports the work phone, the cell phone and the missing preferred one.
 * The work phone counts although `isView: false` keeps it from being drawn; the home phone falls
 * back to the default security, which requires nothing.
 */
export const MissingPhones = () => (
  <FormControl displayErrors>
    <PhoneNumbersControl
      cell_phone_security={NEEDED}
      work_phone_security={{ ...NEEDED, isView: false }}
      primary_preferred_phone_security={NEEDED}
    />
  </FormControl>
);
