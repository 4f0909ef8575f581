/*
 * Picks one of three lookups by `kind` and hides their differences from the payment. The selected
 * payee goes in as an id and a name, is turned into a record that each lookup can read, and the
 * record that the user selects is reduced to an id and a name again.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import {
  DirectDepositBankAccountLookup,
  ReceivingBankSingleSelectLookup,
  VendorSingleSelectLookup,
} from '../../components/lookups/entities/EntityLookups';
import { capitalize } from '../../core/text/stringUtils';
import type { LookupKey } from './addEntryTypes';
import './texts';

/** The bank, employee or vendor that the user has selected for a payment. */
export interface Chosen {
  id: string | number;
  name?: string;
}

interface EntryLookupProps {
  kind: LookupKey;
  value: Chosen | null;
  isRequired?: boolean;
  isError: boolean;
  isDisabled: boolean;
  countryId?: string;
  onChange: (value: Chosen | null) => void;
}

/**
 * Defined outside the component so that each render passes the same object.
 */
const VENDORS_FOR_PAYROLL = { pr_enabled: true };

/** The control in which the user finds a payment's payee: a bank, an employee or a vendor. */
export function EntryLookup({
  kind,
  value,
  isRequired,
  isError,
  isDisabled,
  countryId,
  onChange,
}: EntryLookupProps) {
  const { id, name = '' } = value ?? {};
  // Each kind of record has its name in a different field, so the name is stored under all three.
  // The object stays the same until the id or the name changes.
  const stored = useMemo(
    () =>
      id === undefined ? null : { id, bank_name: name, employee_name: name, vendor_name: name },
    [id, name],
  );
  const common = {
    countryId,
    value: stored,
    disabled: isDisabled,
    required: isRequired,
    error: isError,
  };
  // Here and below, an empty selection is passed on as it is, which clears the payee.
  if (kind === 'bank') {
    return (
      <ReceivingBankSingleSelectLookup
        {...common}
        label={capitalize(localize('core.bank'))}
        onChange={(bank) => onChange(bank && { id: bank.id, name: bank.bank_name })}
      />
    );
  }
  if (kind === 'employee') {
    return (
      <DirectDepositBankAccountLookup
        {...common}
        label={localize('core.EMPLOYEE')}
        onChange={(account) => onChange(account && { id: account.id, name: account.employee_name })}
      />
    );
  }
  return (
    <VendorSingleSelectLookup
      {...common}
      label={capitalize(localize('core.vendor'))}
      modules={VENDORS_FOR_PAYROLL}
      onChange={(vendor) => onChange(vendor && { id: vendor.id, name: vendor.vendor_name })}
    />
  );
}
