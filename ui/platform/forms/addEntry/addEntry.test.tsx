/*
 * Covers payment entries from the pure functions up to the rendered form. The first tests build
 * items with createEntry and the change functions and compare what the balance functions and
 * validate return. The later ones render the container in a small owner that keeps the payments in
 * state, with a fake service standing in for lookups and bank accounts. Answers are held back by
 * hand there, so that edits can happen between a choice and its answer.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { fakeService } from '../../core/http/fakeService';
import { AddEntryGroupContainer } from './AddEntryGroupContainer';
import type { AddEntryItem, CellKey } from './addEntryTypes';
import { getBalancedDCValues, isBalanced } from './balance';
import { changeCell, changeType, fillAccount } from './changeEntry';
import { createEntry } from './createEntry';

setUpPopupPage();
// Amounts are texts in the user's number format, so "1,000.50" is only readable with these
// separators. User is shared by the tests, which is why the locale is removed again after each
// one.
beforeEach(() => User.set({ locale: { decimal_separator: '.', group_separator: ',' } }));
afterEach(() => {
  vi.restoreAllMocks();
  User.set({ locale: undefined });
});

/**
 * Starts from a new payment, so cells that aren't listed keep their defaults: for "USA" that is a
 * manual payment with an empty amount, for "CAN" a bank payment.
 */
function entry(values: Partial<Record<CellKey, string>>, countryId = 'USA') {
  let item = createEntry([], countryId);
  for (const [key, value] of Object.entries(values)) {
    item = changeCell(item, key as CellKey, { value });
  }
  return item;
}
/**
 * The first character of a text is its sign and is cut off: "+0.10" becomes a debit of 0.10, "-x"
 * a credit with the amount "x".
 */
const amounts = (...list: string[]) =>
  list.map((text) => entry({ dc: text.startsWith('-') ? 'C' : 'D', amount: text.slice(1) }));

// The last column is the proposal for the next payment. Debits of 0.10 and 0.20 equal a credit of
// 0.30 only because sums are in cents: 10 + 20 - 30 = 0. An unreadable amount prevents balance but
// counts as 0 in the proposal, so 5.00 against "x" proposes a credit of 5.00. A single payment is
// never balanced, not even with 0.00.
test.each([
  [['+0.10', '+0.20', '-0.30'], true, { dc: 'C', amount: '' }],
  [['+100.00', '-40.00'], false, { dc: 'C', amount: '60.00' }],
  [['+1,000.50', '-2,500.00'], false, { dc: 'D', amount: '1,499.50' }],
  [['+5.00', '-x'], false, { dc: 'C', amount: '5.00' }],
  [['+0.00'], false, { dc: 'C', amount: '' }],
])('of %j, balanced is %s', (list, balanced, next) => {
  expect(isBalanced(amounts(...list))).toBe(balanced);
  expect(getBalancedDCValues(amounts(...list))).toEqual(next);
});

/**
 * Passes the Canadian checks too: nine digits starting with 0, and an account of seven digits, the
 * shortest length allowed.
 */
const PAID = { aba: '012345678', account: '1234567', receivingName: 'Ann', amount: '1.00' };

// The last column has the keys of the errors. Keys of cells start with the position of the
// payment, while errors about amounts share "pay_amount".
test.each<[string, AddEntryItem[], object, string[]]>([
  ['nothing', [], { isDebitCreditBalanced: true }, ['pay', 'pay_amount']],
  ['a whole one', [entry(PAID)], {}, []],
  ['a typo', [entry({ ...PAID, amount: '1o.00' })], {}, ['pay_amount']],
  ['an open one', [entry({ ...PAID, aba: '' })], {}, ['0_pay_aba']],
  ['a short number', [entry({ ...PAID, aba: '01234567' })], { countryId: 'CAN' }, ['0_pay_aba']],
  [
    'a long account',
    [entry({ ...PAID, account: '1234567890123' })],
    { countryId: 'CAN' },
    ['0_pay_account'],
  ],
])('%s is checked', (_name, items, props, keys) => {
  const errors = AddEntryGroupContainer.validate({ items, props: { name: 'pay', ...props } });
  expect(Object.keys(errors)).toEqual(keys);
});

// The first answer has no account number, so a required cell stays empty and the warning is
// reported. The second answer fills both numbers and has no messages.
test('the bank’s doubts stay until nothing is missing, and its numbers aren’t doubted', () => {
  const bank = changeType(entry({ receivingName: 'Ann', amount: '1' }, 'CAN'), '1');
  const doubt = { messages: [{ severity: 'WARN', text: 'New number' }], routing_num: '1' };
  const props = { name: 'pay', countryId: 'CAN' };
  const open = fillAccount(bank, 'bank', 7, doubt, 'Ann');
  // A warning unlocks the numbers, so that the user can correct them.
  expect(open.aba.isReadOnly).toBe(false);
  const errors = AddEntryGroupContainer.validate({ items: [open], props });
  expect(errors['0_pay_bank']?.errorCodes).toEqual(['New number']);
  // The routing number "1" would fail the Canadian check, but without doubts it is read-only and
  // is skipped. "Ann" differs from the name at the time of the choice, so it counts as typed later
  // and stays.
  const sure = fillAccount(bank, 'bank', 7, { routing_num: '1', account_num: '2' }, 'typed since');
  expect(sure).toMatchObject({ bank: { value: '7' }, receivingName: { value: 'Ann' } });
  expect(AddEntryGroupContainer.validate({ items: [sure], props })).toEqual({});
});

// Changing the type empties the bank, its messages and the account, but keeps the receiving name.
test('an entry of another type no longer pays whom it did before', () => {
  const doubt = { messages: [{ severity: 'WARN', text: 'New number' }], name: 'Ann' };
  const bank = fillAccount(changeType(entry({ amount: '1' }), '1'), 'bank', 7, doubt, '');
  const manual = changeType(bank, '3');
  expect(manual).toMatchObject({ bank: { value: '' }, receivingName: { value: 'Ann' } });
  const validate = (item: AddEntryItem) =>
    Object.keys(AddEntryGroupContainer.validate({ items: [item], props: { name: 'pay' } }));
  expect(validate(manual)).toEqual(['0_pay_aba', '0_pay_account']);
  // Back at type "1", the bank is required again, and its error comes first because cells are
  // checked in the order of CELL_KEYS.
  expect(validate(changeType(manual, '1'))).toEqual(['0_pay_bank', '0_pay_aba', '0_pay_account']);
  // Earlier versions left the bank in a payment whose type had changed. Such a bank isn't checked.
  const kept = { ...manual, bank: { ...bank.bank, isRequired: false } };
  // The empty numbers make this payment incomplete, the state in which the bank's warning would be
  // reported if the bank matched the type.
  expect(validate(kept)).toEqual(['0_pay_aba', '0_pay_account']);
});

/** Renders three payments, the second one to a bank. Returns an object with the current payments. */
async function renderForm(isDisabled = false) {
  const form = { items: [] as readonly AddEntryItem[] };
  function Owner() {
    const [value, setValue] = useState<readonly AddEntryItem[]>(() => [
      entry({ amount: '1.00' }),
      changeType(entry({ amount: '2.00' }), '1'),
      entry({ amount: '3.00' }),
    ]);
    // Updated on each render, so a test that holds the returned object reads the current payments.
    form.items = value;
    return (
      <AddEntryGroupContainer
        name="pay"
        fieldModel={{ value }}
        isDisabled={isDisabled}
        onChange={setValue}
      />
    );
  }
  await render(<Owner />);
  return form;
}

test('a slow bank’s account lands where it belongs, whatever happens meanwhile', async () => {
  // Holds the function that answers each pending account request, by the bank's id, so the test
  // decides the order of the answers.
  const answers: Record<string, (response: Response) => void> = {};
  fakeService(({ url }) => {
    if (url.includes('/lookup/')) {
      const items = ['Slow Bank', 'Late Bank'].map((name, id) => ({ id: id + 1, name }));
      return Response.json({ items, _total_count: 2 });
    }
    return new Promise((resolve) => {
      answers[url.match(/info\/(\d+)/)?.[1] ?? ''] = resolve;
    });
  });
  const form = await renderForm();
  const bank = page.getByRole('combobox', { name: 'Bank' });
  const choose = async (name: string, id: string) => {
    await userEvent.fill(bank, name.slice(0, 4));
    await page.getByRole('option', { name }).click();
    await vi.waitFor(() => expect(answers[id]).toBeDefined());
  };
  // Both requests are pending before anything is answered. Choosing the second bank makes the
  // first request outdated.
  await choose('Slow Bank', '1');
  await choose('Late Bank', '2');
  // The bank payment moves from position 1 to 0 while its request is open, so an answer stored by
  // position would reach the wrong payment.
  await page.getByRole('button', { name: 'Delete payment 1' }).click();
  await userEvent.fill(page.getByLabelText('Amount').nth(1), '30');
  answers[2]?.(Response.json({ routing_num: '22', account_num: '222', name: 'Late' }));
  await vi.waitFor(() => expect(form.items[0]?.aba.value).toBe('22'));
  answers[1]?.(Response.json({ routing_num: '11', account_num: '111', name: 'Slow' }));
  // The outdated answer must change nothing, so there is no change to wait for. The pause gives a
  // wrong update time to appear.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(form.items).toMatchObject([
    { bank: { value: '2' }, aba: { value: '22' }, receivingName: { value: 'Late' } },
    { amount: { value: '30' }, aba: { value: '' } },
  ]);
  // Leaving the cell formats the amount. Until then the text stays as typed.
  await userEvent.tab();
  expect(form.items[1]?.amount.value).toBe('30.00');
});

test('a bank whose account isn’t in the answer is no longer chosen, and the person hears of it', async () => {
  const banks = ['Mute Bank', 'Slow Bank'].map((name, index) => ({ id: index + 1, name }));
  fakeService(({ url }) => {
    if (url.includes('/lookup/')) return Response.json({ items: banks, _total_count: 2 });
    // Bank 2 gets a promise that never settles, and bank 1 an answer without an account.
    return url.includes('info/2') ? new Promise<Response>(() => {}) : new Response('');
  });
  await renderForm();
  const bank = page.getByRole('combobox', { name: 'Bank' });
  // The service never returns the account of "Slow Bank", so the payment can't go to this bank.
  await userEvent.fill(bank, 'Slow');
  await page.getByRole('option', { name: 'Slow Bank' }).click();
  // Replaces a choice that is still waiting. After the failure the field has to be empty, rather
  // than go back to "Slow Bank".
  await userEvent.fill(bank, 'Mute');
  await page.getByRole('option', { name: 'Mute Bank' }).click();
  await expect.element(page.getByText('Something went wrong on our side.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect.element(bank).toHaveValue('');
});

test('a typo stays to be mended, and a form that can’t be changed can’t be changed', async () => {
  const form = await renderForm();
  const amount = page.getByLabelText('Amount').first();
  await userEvent.fill(amount, '1o');
  await userEvent.tab();
  expect(form.items[0]?.amount.value).toBe('1o');
  // Fourteen digits, one more than isAmountTaken allows, so the input is refused and the earlier
  // text stays.
  await userEvent.fill(amount, '12345678901234');
  await expect.element(amount).toHaveValue('1o');

  // Removes the first form, since the query below covers the whole document and would also find
  // its enabled controls.
  document.body.replaceChildren();
  await renderForm(true);
  const controls = document.querySelectorAll('input, select, button');
  expect([...controls].filter((control) => !control.matches(':disabled'))).toEqual([]);
});
