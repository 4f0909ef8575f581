/*
 * Describes how lookups find, show and store direct deposit accounts, receiving banks and vendors.
 * `toValue` reduces a chosen row to what is stored, and `toRow` turns a stored value back into a
 * partial row that has a name to show. Searches go through `searchOnService`, which is given
 * functions that build filters from the scope and a `load` that renames the service's reply to
 * `rows` and `total`. The country of the scope is part of both the list's and the table's filter.
 */
import {
  type DirectDepositAccount,
  DirectDepositBankAccountService,
  type ReceivingBank,
  ReceivingBankService,
  type Vendor,
  VendorLookupService,
} from '../../../services/lookups/paymentLookups';
import type { LookupTableSettings } from '../lookupTable';
import { createColumns } from './columns';
import { type LookupKind, searchOnService } from './LookupKind';
import { type FilterScope, getFilter } from './recruitmentLookupKinds';
import '../texts';

type Id = number | string;

export interface CountryScope extends FilterScope {
  countryId?: string;
}

const LOOK = { isSortable: true, isTransformOnMobile: true };

/**
 * The table starts sorted by ascending id, although the highlighted column is another one.
 */
const describeTable = (
  labels: Readonly<Record<string, string>>,
  highlighted: string,
): LookupTableSettings => ({
  columns: createColumns(labels, LOOK),
  rowKey: 'id',
  highlightColumns: [highlighted],
  sorting: [{ name: 'id', isDescending: false }],
});

export interface DirectDepositValue {
  id: Id;
  employee_name?: string;
}

export const directDepositLookupKind: LookupKind<
  DirectDepositAccount,
  DirectDepositValue,
  CountryScope
> = {
  valueField: 'id',
  labelField: 'full_name',
  // The stored name moves to `full_name`, the label field, so a stored value can be named without
  // loading its account.
  toRow: ({ id, employee_name }) => ({ id, full_name: employee_name }),
  // Falls back to `full_name` only if `name` is null or undefined; an empty `name` is kept.
  toValue: ({ id, name, full_name }) => ({ id, employee_name: name ?? full_name }),
  scope: ['filter', 'countryId'],
  // The call inside reaches the module's function of the same name, since a method adds no name to
  // its own scope.
  describeTable(_rows, { countryId }) {
    const settings = describeTable(
      {
        full_name: 'core.fullName',
        id: 'core.toEmplDirectDepositId',
        account_type: 'core.accountType',
        aba: countryId === 'CAN' ? 'core.aftNumber' : 'core.abaNumber',
        account_num: 'core.accountNum',
      },
      'full_name',
    );
    // The keys must equal column names in the labels above, or the column shows its plain field.
    const cells: Record<string, (row: DirectDepositAccount) => string> = {
      // Trimming removes the space that a missing part leaves: "Ann" without a last name gives
      // "Ann", and no names at all give an empty text.
      full_name: ({ first_name, last_name }) => `${first_name ?? ''} ${last_name ?? ''}`.trim(),
      aba: ({ routing_number }) => routing_number ?? '',
    };
    // Columns with a renderer are copied rather than changed; the others are passed on as they
    // are.
    const columns = settings.columns.map((column) => {
      const render = cells[column.name];
      const cellRender = ({ data }: { data: object }) => render?.(data as DirectDepositAccount);
      return render ? { ...column, cellRender } : column;
    });
    return { ...settings, columns };
  },
  ...searchOnService<DirectDepositAccount, CountryScope>({
    // The country is added last, so it wins over a `countryId` inside `filter`. With "CAN" and no
    // filter, the result is `{ allOrNothing: false, countryId: 'CAN' }`.
    getFilter: ({ countryId, ...scope }) => ({ ...getFilter(scope), countryId }),
    // Unlike the filter above, this one holds nothing from the scope's `filter`.
    getTableFilter: ({ countryId }) => ({ countryId }),
    async load(search) {
      const { bankAccounts, total } = await DirectDepositBankAccountService.getAccounts(search);
      return { rows: bankAccounts, total };
    },
  }),
};

export interface ReceivingBankValue {
  id: Id;
  bank_name: string;
}

export const receivingBankLookupKind: LookupKind<ReceivingBank, ReceivingBankValue, CountryScope> =
  {
    valueField: 'id',
    labelField: 'name',
    toRow: ({ id, bank_name }) => ({ id, name: bank_name }),
    toValue: ({ id, name }) => ({ id, bank_name: name }),
    scope: ['filter', 'countryId'],
    describeTable: () => describeTable({ name: 'core.name' }, 'name'),
    ...searchOnService<ReceivingBank, CountryScope>({
      getFilter: ({ countryId, ...scope }) => ({ ...getFilter(scope), countryId }),
      getTableFilter: ({ countryId }) => ({ countryId }),
      async load(search) {
        const { banks, total } = await ReceivingBankService.getBanks(search);
        return { rows: banks, total };
      },
    }),
  };

export interface VendorValue {
  id: Id;
  vendor_name: string;
}

export interface VendorScope extends CountryScope {
  /** Limits the table to vendors that are enabled for payroll, or for HR. */
  modules?: { pr_enabled?: boolean; hr_enabled?: boolean };
}

export const vendorLookupKind: LookupKind<Vendor, VendorValue, VendorScope> = {
  valueField: 'id',
  labelField: 'name',
  toRow: ({ id, vendor_name }) => ({ id, name: vendor_name }),
  toValue: ({ id, name }) => ({ id, vendor_name: name }),
  scope: ['filter', 'countryId', 'modules'],
  describeTable: () =>
    describeTable(
      { name: 'core.name', payee: 'core.payee', vendor_code: 'core.vendorCode' },
      'name',
    ),
  ...searchOnService<Vendor, VendorScope>({
    // `modules` stays in `scope` here, but `getFilter` reads only `filter`, so the modules don't
    // limit this search.
    getFilter: ({ countryId, ...scope }) => ({ ...getFilter(scope), countryId }),
    // Later entries win: a flag in `modules` replaces one of the same name in `filter`. Without
    // modules, the spread adds nothing.
    getTableFilter: ({ countryId, modules, ...scope }) => ({
      ...getFilter(scope),
      ...modules,
      countryId,
    }),
    async load(search) {
      const { vendors, total } = await VendorLookupService.getVendors(search);
      return { rows: vendors, total };
    },
  }),
};
