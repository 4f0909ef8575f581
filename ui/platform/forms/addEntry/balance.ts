import { roundToText } from '../../core/numbers/numberUtils';
import { fnum, pnum } from '../../core/numbers/userNumbers';
import { type AddEntryItem, DEBIT_CREDIT_TYPE } from './addEntryTypes';

const { CREDIT, DEBIT } = DEBIT_CREDIT_TYPE;

/** An amount in whole cents, which add up exactly. `NaN` if the text isn't a number. */
const toCents = (amount: string) => Number(roundToText(pnum(amount), 2).replace('.', ''));

/** The sum of the debits minus the sum of the credits, in cents. */
const sumUp = (items: readonly AddEntryItem[], read: (amount: string) => number) =>
  items.reduce(
    (sum, { dc, amount }) => sum + (dc.value === DEBIT ? 1 : -1) * read(amount.value),
    0,
  );

/** The amount of a new payment that makes debits equal credits, and whether it is a debit or credit. */
export function getBalancedDCValues(items: readonly AddEntryItem[]) {
  const cents = sumUp(items, (amount) => toCents(amount) || 0);
  if (!cents) return { dc: CREDIT, amount: '' };
  return { dc: cents > 0 ? CREDIT : DEBIT, amount: fnum(Math.abs(cents) / 100) };
}

/** Whether debits equal credits over all payments: at least two, each of which needs an amount. */
export const isBalanced = (items: readonly AddEntryItem[]) =>
  items.length > 1 && Boolean(items.at(-1)?.amount.value) && sumUp(items, toCents) === 0;
