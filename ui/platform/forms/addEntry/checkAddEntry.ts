/*
 * Checks payments in two steps: validation turns a list of payments into errors by field, and the
 * display functions turn the form's error codes back into marks on single cells. Both use the same
 * tests for empty cells, Canadian numbers and balance, so a cell is marked by the rule that
 * produced its error. The form model only carries codes without positions, which is why
 * isCellWrong tests the cell again.
 */
import { localize } from '@tovu/i18n';
import type {
  FieldErrorsMap,
  FieldPartErrors,
} from '../../components/formControls/control/fieldErrors';
import { ERROR_CODE } from '../../components/LibraryConstants';
import { isNumericString, pnum } from '../../core/numbers/userNumbers';
import { capitalize } from '../../core/text/stringUtils';
import {
  type AddEntryCell,
  type AddEntryItem,
  CANADA,
  CELL_KEYS,
  type CellKey,
  isDoubt,
  LOOKUP_KEYS,
  LOOKUP_OF_TYPE,
} from './addEntryTypes';
import { isBalanced } from './balance';
import './texts';
import '../../components/lookups/texts';

export interface AddEntryCheckProps {
  name: string;
  /** Whether the debits of the payments have to equal the credits. */
  isDebitCreditBalanced?: boolean;
  countryId?: string;
}

/**
 * The record type demands a label for every cell key, so a new cell doesn't compile without one.
 */
const LABELS: Record<CellKey, string> = {
  dc: 'core.dc',
  amount: 'core.amount',
  type: 'core.type',
  bank: 'core.bank',
  employee: 'core.EMPLOYEE',
  vendor: 'core.vendor',
  entryType: 'core.entryType',
  aba: 'core.aba',
  account: 'core.account',
  receivingName: 'core.receivingName',
  addenda: 'core.addenda',
};
const getLabel = (key: CellKey) => capitalize(localize(LABELS[key]));

/** Errors for numbers that are invalid for Canadian banks, by cell. */
const CANADIAN_ERRORS = { aba: 'core.invalidEFT', account: 'core.invalidAccountEFT' } as const;
export type CanadianCell = keyof typeof CANADIAN_ERRORS;

/** Whether a cell has a payee of another type than the payment, as earlier versions could store. */
const isLeftover = ({ type }: AddEntryItem, key: CellKey) =>
  LOOKUP_KEYS.some((lookup) => lookup === key) && LOOKUP_OF_TYPE[type.value] !== key;

/**
 * Only the empty string counts as open; a value of spaces passes. A cell without isRequired, such
 * as "dc" in a new payment, is never open.
 */
const isOpen = ({ isRequired, value }: AddEntryCell) => Boolean(isRequired) && value === '';

/** Whether a number is invalid for Canadian banks. Read-only numbers of the service aren't checked. */
function isWrongInCanada(key: CanadianCell, { value, isReadOnly }: AddEntryCell) {
  if (isReadOnly) return false;
  // The routing number needs nine characters with a leading 0, as in "012345678", and the account
  // 7 to 12. The patterns accept any characters, so the next line also demands a numeric string.
  const isRight = key === 'aba' ? /^0.{8}$/.test(value) : /^.{7,12}$/.test(value);
  return !isRight || !isNumericString(value);
}

/** Returns the errors in a list of payments, by field. */
export function validateAddEntryItems({
  items,
  props: { name, isDebitCreditBalanced, countryId },
}: {
  items?: readonly AddEntryItem[] | null;
  props: AddEntryCheckProps;
}): FieldErrorsMap {
  const errors: Record<string, FieldPartErrors> = {};
  // Each key holds one error, and a later call replaces an earlier one. The order of the checks
  // below therefore decides which error remains.
  const add = (key: string, code: string, fieldLabel = '') => {
    errors[key] = { errorCodes: [code], fieldLabel };
  };
  // The key has no position, so all payments share one amount error, and the last one found stays.
  const addToAmount = (code: string) => add(`${name}_amount`, code, localize('core.amount'));
  const entries = items ?? [];

  if (!entries.length) add(name, localize('core.addEntryReq'));
  if (isDebitCreditBalanced && !isBalanced(entries)) addToAmount(ERROR_CODE.AMOUNT_BALANCE);
  for (const [position, item] of entries.entries()) {
    const amount = pnum(item.amount.value);
    // A text that isn't a number gives NaN, for which "<= 0" is false, so it reaches the format
    // check instead.
    if (amount <= 0) addToAmount(ERROR_CODE.AMOUNT_ZERO);
    else if (item.amount.value && Number.isNaN(amount)) addToAmount(ERROR_CODE.INVALID_FORMAT);

    // Runs before the check for required cells, so an empty number ends up with the error for a
    // missing value rather than an invalid one.
    for (const key of Object.keys(CANADIAN_ERRORS) as CanadianCell[]) {
      if (countryId !== CANADA || !isWrongInCanada(key, item[key])) continue;
      add(`${position}_${name}_${key}`, localize(CANADIAN_ERRORS[key]), getLabel(key));
    }
    const isIncomplete = CELL_KEYS.some((key) => isOpen(item[key]));
    for (const key of CELL_KEYS) {
      if (isOpen(item[key])) {
        add(`${position}_${name}_${key}`, localize('core.pleaseFillRequired'), getLabel(key));
      }
      // The service's doubts are added only while the payment lacks a required value. A complete
      // payment passes in spite of them.
      if (!isIncomplete || isLeftover(item, key)) continue;
      for (const [place, message] of (item[key].messages ?? []).entries()) {
        if (isDoubt(message)) add(`${place}_${name}_${key}`, message.text);
      }
    }
  }
  return errors;
}

/** The types of errors that the form shows. Each type marks all fields that have such an error. */
export interface ShownErrors {
  isRequired: boolean;
  aba: boolean;
  account: boolean;
  isUnbalanced: boolean;
}

export interface AddEntryFieldModel {
  name?: string;
  value?: readonly AddEntryItem[] | null;
  _display?: { isErrorVisible?: boolean; errors?: readonly { errorCode?: string }[] };
}

/** Returns `undefined` while the form doesn't show its errors. */
export function readShownErrors(
  { value, _display = {} }: AddEntryFieldModel,
  isDebitCreditBalanced?: boolean,
): ShownErrors | undefined {
  if (!_display.isErrorVisible) return undefined;
  // Errors about numbers and missing values have a localized text as their code, so they are
  // recognized by localizing the same keys again.
  const codes = new Set(_display.errors?.map(({ errorCode }) => errorCode));
  return {
    isRequired: codes.has(ERROR_CODE.REQUIRED) || codes.has(localize('core.pleaseFillRequired')),
    aba: codes.has(localize(CANADIAN_ERRORS.aba)),
    account: codes.has(localize(CANADIAN_ERRORS.account)),
    isUnbalanced: Boolean(isDebitCreditBalanced) && !isBalanced(value ?? []),
  };
}

export function isCellWrong(item: AddEntryItem, key: CellKey, shown?: ShownErrors) {
  if (!shown) return false;
  // The negated comparison also catches NaN, so unreadable amounts are marked along with zero and
  // negative ones.
  if (key === 'amount') return shown.isUnbalanced || !(pnum(item.amount.value) > 0);
  if ((key === 'aba' || key === 'account') && shown[key] && isWrongInCanada(key, item[key])) {
    return true;
  }
  // The code only says that some field is missing, so the cell itself has to be open to be marked.
  return shown.isRequired && isOpen(item[key]);
}
