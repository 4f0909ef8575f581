/*
 * Shows the identity number components in typical states: editable, read-only, invalid, one input
 * per kind, and as separate document fields. `TYPES` supplies the kinds for all but the last
 * example, and `NUMBERS` the values for the first two. Editable examples keep their values in
 * React state and pass them back in after each change.
 */
import { useState } from 'react';
import { FormControl } from '../formControls/control/FormControl';
import { LayoutColumns } from '../layout/LayoutColumns';
import { AccountNationalIdNumbers } from './AccountNationalIdNumbers';
import { AccountNationalIdNumbersControl } from './AccountNationalIdNumbersControl';
import { DocumentId } from './DocumentId';
import { NATIONAL_ID_KINDS } from './nationalIdKinds';
import type { NationalIdNumbers, NationalIdTypeConfig } from './nationalIdNumbersUtils';

/**
 * Full access, spread into the entries below so that each names only what differs.
 */
const FREE = { view: true, edit: true, masked: false };
const TYPES: NationalIdTypeConfig[] = [
  { id: 'SSN', display_name: 'Social Security number', _access: { ...FREE, masked: true } },
  { id: 'BSN', display_name: 'Citizen service number', _access: FREE },
  { id: 'SIN', display_name: 'Social insurance number', _access: FREE },
  { id: 'NIN', display_name: 'National insurance number', _access: FREE },
  { id: 'NSS', display_name: 'French social security', _access: { ...FREE, edit: false } },
  { id: 'TFN', display_name: 'Tax file number', _access: FREE },
  {
    id: 'OTHER_1',
    display_name: 'Tax identification number',
    _access: FREE,
    format: { type: 'NUMERIC', min_length: 11, max_length: 11 },
  },
  { id: 'NO_ID_NEEDED', display_name: 'No number needed', _access: FREE },
];
/**
 * The primary value is already masked, as `masked: true` on its kind allows for. The value of
 * `OTHER_1` has exactly eleven digits, because its minimum and maximum are both 11.
 */
const NUMBERS: NationalIdNumbers = {
  primary_number: { type: 'SSN', value: '*****1001' },
  secondary_numbers: [
    { type: 'NSS', value: '269054958815780' },
    { type: 'OTHER_1', value: '47036892816' },
  ],
};

export function NumbersOfOnePerson() {
  const [numbers, setNumbers] = useState(NUMBERS);
  return (
    <AccountNationalIdNumbers
      value={numbers}
      configSet={TYPES}
      isCanMask
      isMaskedControl
      onChange={setNumbers}
    />
  );
}

export const OnlyToRead = () => (
  <AccountNationalIdNumbers value={NUMBERS} configSet={TYPES} isReadonly isMaskedControl />
);

/**
 * Both numbers fail their checks. The weighted sum for 123456789 is 147, which leaves 4 when
 * divided by 11 instead of 0, and "4703" is shorter than the required eleven characters.
 */
export const WrongNumbers = () => (
  <FormControl displayErrors>
    <AccountNationalIdNumbersControl
      configSet={TYPES}
      isRequired
      value={{
        primary_number: { type: 'BSN', value: '123456789' },
        secondary_numbers: [{ type: 'OTHER_1', value: '4703' }],
      }}
    />
  </FormControl>
);

export function EachKind() {
  // Values are stored by kind, and the updater copies the old record so that a change to one input
  // keeps the others.
  const [values, setValues] = useState<Record<string, string>>({ SSN: '123456789' });
  return (
    <LayoutColumns isForm>
      {TYPES.flatMap((config) => {
        // A kind without an input component yields an empty array, which `flatMap` removes. The
        // remaining kinds get `FREE` access, so even `NSS` can be edited here.
        const Input = NATIONAL_ID_KINDS[config.id]?.component;
        if (!Input) return [];
        return (
          <Input
            key={config.id}
            config={{ ...config, _access: FREE }}
            displayLabel
            value={values[config.id]}
            onChange={(value) => setValues((old) => ({ ...old, [config.id]: value }))}
          />
        );
      })}
    </LayoutColumns>
  );
}

/**
 * `DocumentId` also reports a name and a label, but a state setter uses just the value. The
 * driving licence needs no state, since it is disabled.
 */
export function DocumentNumbers() {
  const [passport, setPassport] = useState('C01X00T47');
  const [permit, setPermit] = useState('884213');
  return (
    <LayoutColumns isForm noPadding>
      <DocumentId label="Passport" value={passport} isCanMask onChange={setPassport} />
      <DocumentId label="Work permit" value={permit} required onChange={setPermit} />
      <DocumentId label="Driving licence" value="B072RRE2I55" isCanMask disabled />
    </LayoutColumns>
  );
}
