import { User } from '@tovu/runtime';
import { fnum, pnum } from '../../core/numbers/userNumbers';
import {
  ACCOUNT_TYPE,
  type AddEntryCell,
  type AddEntryItem,
  type CellKey,
  isDoubt,
  LOOKUP_KEYS,
  LOOKUP_OF_TYPE,
  type LookupKey,
  type ReceivingBankInfo,
} from './addEntryTypes';

const MOST_DIGITS = 13;

export const changeCell = (
  item: AddEntryItem,
  key: CellKey,
  change: Partial<AddEntryCell>,
): AddEntryItem => ({ ...item, [key]: { ...item[key], ...change } });

/** Clears the bank account of a payment, so that the user can enter another one. */
const clearAccount = (item: AddEntryItem): AddEntryItem => ({
  ...item,
  aba: { ...item.aba, value: '', isReadOnly: false },
  account: { ...item.account, value: '', isReadOnly: false },
  entryType: { ...item.entryType, value: ACCOUNT_TYPE.CHECKING, isReadOnly: false },
});

/** Whether an amount has few enough digits before the decimal separator to be accepted. */
export function isAmountTaken(text: string) {
  const [whole = ''] = fnum(text, false).split(User.locale?.decimal_separator || '.');
  return whole.length <= MOST_DIGITS;
}

/** Formats an amount. A text that isn't a number stays as it is, for the user to correct. */
export const formatAmount = (text: string) =>
  text.trim() && !Number.isNaN(pnum(text)) ? fnum(text) : text;

/** Changes a payment's type and removes the previous payee, since the new type doesn't show it. */
export function changeType(item: AddEntryItem, type: string) {
  const changed = changeCell(clearAccount(item), 'type', { value: type });
  for (const key of LOOKUP_KEYS) {
    const isRequired = LOOKUP_OF_TYPE[type] === key;
    changed[key] = { ...changed[key], value: '', messages: [], isRequired };
  }
  return changed;
}

export const clearLookup = (item: AddEntryItem, key: LookupKey) =>
  changeCell(clearAccount(item), key, { value: '', messages: [] });

/**
 * Fills in the bank account of the selected payee. The user can edit the account only if the service has
 * doubts about it. A name that the user has typed since the selection stays.
 */
export function fillAccount(
  item: AddEntryItem,
  key: LookupKey,
  id: string | number,
  { messages = [], routing_num, account_num, account_type, name }: ReceivingBankInfo,
  nameAtChoice: string,
): AddEntryItem {
  const isReadOnly = !messages.some(isDoubt);
  const isNameKept = item.receivingName.value !== nameAtChoice;
  return {
    ...item,
    [key]: { ...item[key], value: String(id), messages },
    aba: { ...item.aba, value: routing_num ?? '', isReadOnly },
    account: { ...item.account, value: account_num ?? '', isReadOnly },
    entryType: { ...item.entryType, value: account_type ?? ACCOUNT_TYPE.CHECKING, isReadOnly },
    receivingName: isNameKept ? item.receivingName : { ...item.receivingName, value: name ?? '' },
  };
}
