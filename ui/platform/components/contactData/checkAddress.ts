/*
 * Collects the errors of an address by field key, going through the country first and then the
 * fields of that country's layout. The result is null if there are none.
 */
import { localize } from '@tovu/i18n';
import { getLayout } from '../../services/address/addressLayouts';
import type { AddressRecord } from '../../services/address/withCountry';
import { type Candidate, checkRequired, type RequiredProps } from '../formControls/control/checks';
import {
  type FieldErrors,
  type FieldErrorsMap,
  type FieldPartErrors,
  isCodeList,
} from '../formControls/control/fieldErrors';
import './texts';

/** Validates an address. If it is required, all fields that its country needs have to be filled in. */
export function checkAddress({ value, props }: Candidate<RequiredProps>): FieldErrorsMap | null {
  const address = (value ?? {}) as AddressRecord;
  const errors: Record<string, FieldPartErrors> = {};
  const add = (key: string, fieldLabel: string, codes: FieldErrors) => {
    if (codes && isCodeList(codes)) errors[key] = { errorCodes: codes, fieldLabel };
  };
  // An optional field is checked with empty props, so the address being required doesn't carry
  // over to it.
  const check = (key: string, isNeeded = true) =>
    checkRequired({ value: address[key], props: isNeeded ? props : {} });
  // Checked apart from the layout, whose 'select' entries are skipped below. Without a country
  // there is no layout, so this is the only possible error.
  add('country', localize('employee.country'), check('country'));
  for (const field of address.country ? getLayout(address.country) : []) {
    const { key, control, label = '', required } = field;
    if (control !== 'select') add(key, label, check(key, required));
  }
  return Object.keys(errors).length ? errors : null;
}
