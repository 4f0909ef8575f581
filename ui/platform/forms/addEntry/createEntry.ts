/*
 * Builds the cells of a new payment, with their options and required marks, from the payments that
 * exist already. The balance decides its side and amount, and the country decides its type and the
 * label of checking accounts.
 */
import { localize } from '@tovu/i18n';
import { capitalize } from '../../core/text/stringUtils';
import {
  ACCOUNT_TYPE,
  type AddEntryCell,
  type AddEntryItem,
  CANADA,
  DEBIT_CREDIT_TYPE,
  ENTRY_TYPE,
} from './addEntryTypes';
import { getBalancedDCValues } from './balance';
import './texts';
import '../../components/lookups/texts';

const option = (value: string, label: string) => ({ value, label: capitalize(localize(label)) });
/**
 * The extra properties come last, so they can override the defaults.
 */
const cell = (value = '', isRequired = false, more?: Partial<AddEntryCell>): AddEntryCell => ({
  value,
  isRequired,
  isHasError: false,
  ...more,
});

/** A new payment whose amount makes debits equal credits. In Canada, the first one has the type "bank". */
export function createEntry(items: readonly AddEntryItem[], countryId?: string): AddEntryItem {
  const isCanada = countryId === CANADA;
  // The first Canadian payment is fixed to a bank: "bank" is its only type option, and the bank
  // cell is required. Later ones start as manual and offer all four types.
  const isFirstInCanada = isCanada && !items.length;
  // With a debit of 100.00 and a credit of 40.00, the new payment is a credit of 60.00. If the
  // sides are equal already, the amount is empty.
  const { dc, amount } = getBalancedDCValues(items);
  const bank = option(ENTRY_TYPE.BANK, 'core.bank');
  const types = [
    bank,
    option(ENTRY_TYPE.EMPLOYEE, 'core.EMPLOYEE'),
    option(ENTRY_TYPE.MANUAL, 'core.manual'),
    option(ENTRY_TYPE.VENDOR, 'core.vendor'),
  ];
  return {
    dc: {
      value: dc,
      isHasError: false,
      options: [
        option(DEBIT_CREDIT_TYPE.CREDIT, 'core.creditLabel'),
        option(DEBIT_CREDIT_TYPE.DEBIT, 'core.debit'),
      ],
    },
    amount: cell(amount, true),
    type: cell(isFirstInCanada ? ENTRY_TYPE.BANK : ENTRY_TYPE.MANUAL, true, {
      options: isFirstInCanada ? [bank] : types,
      countryId,
    }),
    bank: cell('', isFirstInCanada),
    employee: cell(),
    vendor: cell(),
    aba: cell('', true),
    account: cell('', true),
    entryType: cell(ACCOUNT_TYPE.CHECKING, true, {
      options: [
        option(ACCOUNT_TYPE.CHECKING, isCanada ? 'core.chequing' : 'core.checking'),
        option(ACCOUNT_TYPE.SAVING, 'core.savings'),
      ],
    }),
    receivingName: cell('', true),
    addenda: cell(),
  };
}
