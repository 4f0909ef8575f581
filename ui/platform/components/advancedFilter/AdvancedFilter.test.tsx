/*
 * Runs the advanced filter in a browser, from its text on the page through the popup to the value
 * that `onChange` receives. Most tests start with `open`, which renders `Field` and opens the
 * popup, then work through its buttons and menus and compare `summary`, the filter in words. A
 * fake service answers the requests for condition data, and a test can delay or fail an answer
 * through `answers`. That state, the log in `asked` and the `onChange` mock are shared, so they
 * are reset before each test.
 */
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import { fakeLookupReport } from '../../reportsFramework/report/fakeLookupReport';
import LookupReport from '../../reportsFramework/report/ReportBasedLookupEntry';
import { reportLookupSlot } from '../lookupsReportBased/LookupReportOnDemand';
import { setUpPopupPage } from '../popups/fakePage';
import { AdvancedFilter, type AdvancedFilterProps } from './AdvancedFilter';
import type { ConditionDescriptor } from './conditions/ConditionDescriptor';
import type { StoredFilter } from './tree/ExpressionTreeNode';

setUpPopupPage();

/**
 * Values count from 1 in the order of the names: `options('Days', 'Months')` gives Days the value
 * 1 and Months the value 2. A stored `period_type_value` of 2 therefore has to read as “Months”.
 */
const options = (...names: string[]) =>
  names.map((display_name, index) => ({ value: index + 1, display_name }));
const DATES = options('Hire date', 'Birthday');
/**
 * The service's usual answers by condition type. The periods 1 and 9 differ from those that the
 * tests store or type, so the summary reveals which source a number came from.
 */
const SENTENCES: Record<string, object> = {
  EmplDateBetween: {
    period_type_value: 1,
    period_type_list: options('Days', 'Months'),
    date_type: DATES[0],
    date_type_list: DATES,
    period_from: 1,
    period_to: 9,
  },
  EmplManager_UserContext: {
    account_manager_value: 1,
    account_manager_list: options('first'),
    user_type_value: 1,
    user_type_list: options('you'),
  },
};

/** Responses to requests for a condition's data, by condition type. */
let answers: Record<string, Promise<Response> | undefined>;
/**
 * Condition types in the order in which their data was requested, with repeats, so a test can
 * prove that nothing was asked for twice.
 */
let asked: string[];
const onChange = vi.fn<NonNullable<AdvancedFilterProps['onChange']>>();
beforeEach(() => {
  answers = {};
  asked = [];
  onChange.mockReset();
  reportLookupSlot.load = async () => ({ default: LookupReport });
  fakeLookupReport({
    rows: [
      ['EmplIsMale', 'Is male'],
      ['EmplManager_UserContext', 'Manager'],
    ],
    // Only URLs with a condition type after `advanced-filters/` are handled; others yield
    // undefined and aren't logged. The default response is created anew for each request, because
    // the body of a response can be read only once. A promise placed in `answers` takes precedence
    // over it.
    async answer({ url }) {
      const [, type = ''] = /advanced-filters\/(\w+)/.exec(url) ?? [];
      if (!type) return undefined;
      asked.push(type);
      return answers[type] ?? Response.json(SENTENCES[type]);
    },
  });
});
afterEach(() => vi.restoreAllMocks());

/**
 * Plays the page that owns the filter. The new value is set only after the mock's promise
 * resolves, so a rejected save leaves the old filter in place, and the rejection reaches
 * `AdvancedFilter`.
 */
function Field({ value: first, ...props }: AdvancedFilterProps) {
  const [value, setValue] = useState(first);
  const change = async (filter?: StoredFilter | null) => {
    await onChange(filter as Parameters<typeof onChange>[0]);
    setValue(filter);
  };
  return <AdvancedFilter {...props} value={value} onChange={change} />;
}

const popup = page.getByRole('dialog', { name: 'Advanced filter' });
const button = (name: string | RegExp) => popup.getByRole('button', { name, exact: true });
/**
 * Strips the hidden words for screen readers, so “(a AND (group: b OR c) end of group)” is
 * compared as “(a AND (b OR c))”. It is undefined while no summary is rendered, hence the polling
 * in the tests.
 */
const summary = () =>
  document
    .querySelector('.advanced-filter-inline .c-expr-string')
    ?.textContent?.replaceAll('group: ', '')
    .replaceAll(' end of group', '');
const rowMenu = (words: string) => button(`More actions ${words}`);
/**
 * Chooses an entry from a menu. An entry may be a plain action or one of a set of radio items, so
 * both roles are accepted. It is looked up on the whole page instead of inside the popup.
 */
const press = async (opener: ReturnType<typeof button>, entry: string) => {
  await userEvent.click(opener);
  const item = { name: entry, exact: true };
  const action = page.getByRole('menuitem', item);
  await userEvent.click(action.or(page.getByRole('menuitemradio', item)));
};
/**
 * The button to press depends on the value: a stored filter offers “Edit filter”, none offers “Add
 * filter”. Waiting for the popup at the end lets callers query it immediately.
 */
const open = async (value?: StoredFilter, props?: AdvancedFilterProps) => {
  await render(<Field value={value} {...props} />);
  await userEvent.click(page.getByRole('button', { name: value ? 'Edit filter' : 'Add filter' }));
  await expect.element(popup).toBeInTheDocument();
};

const named = (type_name: string, type = 'EmplFilter', fields: object = {}): StoredFilter => ({
  type,
  type_name,
  ...fields,
});
const [a, b, c] = ['a', 'b', 'c'].map((name) => named(name));
const group = (type: string, ...children: (StoredFilter | undefined)[]) =>
  ({ type, children }) as StoredFilter;

test('a negated condition stays negated, and its operator can be taken back', async () => {
  await open(group('NOT', a));
  expect(summary()).toBe('(NOT a)');
  // A negation takes a single condition, so nothing can be added while it has one.
  await expect.element(button('Add')).toBeDisabled();
  await press(button('NOT'), 'OR');
  // One condition has nothing to be joined to, so the words show no OR although the group now has
  // that operator.
  await expect.poll(summary).toBe('(a)');
  await press(button('OR'), 'NOT');
  await userEvent.click(button('Apply'));
  await expect.element(popup).not.toBeInTheDocument();
  expect(onChange).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'NOT' }));
});

test('all but some: a negated group that is left alone is the filter', async () => {
  await open(group('AND', a, group('NOT', b)));
  await press(rowMenu('a'), 'Delete');
  await userEvent.click(button('Apply'));
  await expect.element(popup).not.toBeInTheDocument();
  const [applied] = onChange.mock.lastCall ?? [];
  // The AND group around the negation is gone from the result: with `a` deleted, NOT (b) is itself
  // the root of the filter.
  expect(applied).toMatchObject({ type: 'NOT', children: [{ type_name: 'b' }] });
});

test('a negation outlives its only condition, until the next one is chosen', async () => {
  await open(group('NOT', a));
  await press(rowMenu('a'), 'Delete');
  // The emptied NOT group must stay in the tree. If it vanished with its condition, the next one
  // chosen would be added without the negation and reverse the meaning of the filter.
  await expect.poll(summary).toBe('(NOT unfinished condition)');
  await press(button('Add'), 'Condition');
  await userEvent.click(page.getByRole('row', { name: 'Is male' }).getByRole('radio'));
  await expect.poll(summary).toBe('(NOT Is male)');
});

test('late answers find their conditions, and leave what was typed', async () => {
  const first = Promise.withResolvers<Response>();
  // Holds back the answer for the dates while the manager's arrives, so that the row can be edited
  // and moved before its data is there.
  answers.EmplDateBetween = first.promise;
  await open(
    group(
      'AND',
      named('Since', 'EmplDateBetween'),
      group('OR', named('Manager', 'EmplManager_UserContext'), b),
    ),
  );
  await expect.poll(summary).toContain('Manager is first the same as you');
  await userEvent.fill(popup.getByRole('textbox', { name: 'From' }), '5');
  // Matching “is between 5” makes the click wait until the typed value has reached the row's name.
  // The move then takes the row into the OR group, so the answer has to find it at a different
  // place in the tree.
  await press(button(/^More actions .* is between 5/), 'Move down');
  first.resolve(Response.json(SENTENCES.EmplDateBetween));
  // The typed 5 survives although the answer says 1, while the 9, which nobody entered, is taken
  // from the answer.
  await expect.poll(summary).toContain('(Days of Hire date is between 5 and 9 OR Manager');
  await userEvent.click(button('Cancel'));
});

test('the focus follows a row, and one hears where it stands', async () => {
  await open(group('AND', a, group('OR', b, group('NOT', c))));
  // Reads the raw text instead of `summary`, to check the hidden words. The group with two entries
  // is announced; the outermost group and the negation of one condition are not.
  expect(document.querySelector('.advanced-filter-inline .c-expr-string')?.textContent).toBe(
    '(a AND (group: b OR (NOT c)) end of group)',
  );
  // Moving up takes `c` out of the negation and into the OR group, after `b`. The emptied NOT
  // group still counts, which makes three.
  await press(rowMenu('c'), 'Move up');
  await expect.element(rowMenu('c')).toHaveFocus();
  await expect
    .element(popup.getByText('c is now number 2 of 3, joined by OR.'))
    .toBeInTheDocument();
  await press(rowMenu('b'), 'Delete');
  // The deleted row takes its focused button with it, so the focus has to pass to a row that
  // remains.
  await expect.element(rowMenu('c')).toHaveFocus();
  await expect.element(popup.getByText('b was deleted.')).toBeInTheDocument();
});

test('the popup waits until the filter is kept, and says why it isn’t', async () => {
  const saving = Promise.withResolvers<void>();
  // Only the first save is held back and later rejected. The second call returns undefined, which
  // counts as success and closes the popup.
  onChange.mockReturnValueOnce(saving.promise);
  await open(group('AND', a, b));
  await userEvent.click(button('Apply'));
  await expect.element(button('Apply')).toHaveAttribute('aria-busy', 'true');
  // Escape must have no effect during the save, or the popup would be gone before the reason for
  // the failure can be shown in it.
  await userEvent.keyboard('{Escape}');
  saving.reject({ errors: [{ message: 'Too <b>many</b> filters.' }] });
  // The message appears literally, with its tags as characters, instead of being rendered as
  // markup.
  await expect.element(popup.getByText('Too <b>many</b> filters.')).toBeVisible();
  await userEvent.click(button('Apply'));
  await expect.element(popup).not.toBeInTheDocument();
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('Escape asks once somebody has changed something, and Cancel never does', async () => {
  // Replaces the question about unsaved changes and immediately answers it with `onCancel`, which
  // leaves the popup open for the next step.
  const ask = vi
    .spyOn(leaveDialogs, 'unsavedChanges')
    .mockImplementation(({ onCancel }) => onCancel());
  await open(group('AND', named('Since', 'EmplDateBetween'), b));
  // Waits until the loaded data has been merged into the condition. That alone isn't a change by
  // the user, so the Escape that follows closes without a question.
  await expect.poll(summary).toContain('Hire date');
  await userEvent.keyboard('{Escape}');
  await expect.element(popup).not.toBeInTheDocument();
  expect(ask).not.toHaveBeenCalled();

  await userEvent.click(page.getByRole('button', { name: 'Edit filter' }));
  await press(rowMenu('b'), 'Move up');
  await userEvent.keyboard('{Escape}');
  await expect.poll(() => ask).toHaveBeenCalledOnce();
  await userEvent.click(button('Cancel'));
  await expect.element(popup).not.toBeInTheDocument();
  // Still one call: Cancel dropped the moved row without asking again.
  expect(ask).toHaveBeenCalledOnce();
  expect(onChange).not.toHaveBeenCalled();
});

test('errors show after the first try, and follow each change', async () => {
  const type = 'TaxExportPayrollMasterTaxFiles';
  const comparison = { comparison_operator_value: 1, comparison_operators: options('=') };
  await open(group('AND', a, named('Files', type, { ...comparison, value: '<b' })));
  // The stored value is faulty from the start, but nothing is reported before the first attempt to
  // apply.
  await expect.element(popup.getByText(/can’t be compared/)).not.toBeInTheDocument();
  await userEvent.click(button('Apply'));
  await expect.element(popup.getByText('This value can’t be compared: “<b”')).toBeVisible();
  await userEvent.fill(popup.getByRole('textbox', { name: 'Value' }), '4');
  // Checked before the second click on Apply, which shows that the error disappears with the edit
  // itself.
  await expect.element(popup.getByText(/can’t be compared/)).not.toBeInTheDocument();
  await userEvent.click(button('Apply'));
  await expect.element(popup).not.toBeInTheDocument();
});

test('an emptied filter can’t be applied until it is cleared, and is reported as null', async () => {
  await open(group('NOT', a));
  await press(rowMenu('a'), 'Delete');
  // Without this, deleting the last condition and applying would silently remove the filter;
  // clearing it has to be a deliberate step.
  await expect.element(button('Apply')).toBeDisabled();
  await expect.element(button('Add')).toHaveFocus();
  await userEvent.click(button('Clear filter'));
  await userEvent.click(button('Apply'));
  await expect.element(popup).not.toBeInTheDocument();
  // Exactly one call, with null for a filter without conditions. Removing the filter on the page
  // reports undefined instead.
  expect(onChange.mock.calls).toEqual([[null]]);
});

test('a filter in words asks for the lists that it lacks, and stays as it is', async () => {
  // Stores a selection without the lists, as a saved filter has it. The word “Months” for the
  // value 2 can only come from the service, while Birthday, 0 and 12 must win over the answer's
  // Hire date, 1 and 9.
  const value = group(
    'NOT',
    named('Since', 'EmplDateBetween', {
      period_type_value: 2,
      date_type: DATES[1],
      period_from: 0,
      period_to: 12,
    }),
  );
  await render(<Field value={value} />);
  await expect.element(page.getByText('Months of Birthday is between 0 and 12')).toBeVisible();
  expect(asked).toEqual(['EmplDateBetween']);
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.click(page.getByRole('button', { name: 'Remove filter' }));
  expect(onChange.mock.calls).toEqual([[undefined]]);
  await expect.element(page.getByRole('button', { name: 'Add filter' })).toHaveFocus();
});

test('words that couldn’t be loaded are asked for again', async () => {
  answers.EmplDateBetween = Promise.resolve(new Response('', { status: 500 }));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await render(<Field value={named('Since', 'EmplDateBetween', { period_type_value: 2 })} />);
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect.element(retry).toBeVisible();
  // Without an entry for the type, the next request falls back to the usual answer, so the retry
  // succeeds.
  answers = {};
  await userEvent.click(retry);
  await expect.element(page.getByText(/Months of Hire date/)).toBeVisible();
});

test('what couldn’t be loaded is asked for again', async () => {
  answers.EmplDateBetween = Promise.resolve(new Response('', { status: 500 }));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await open(group('AND', named('Since', 'EmplDateBetween'), b));
  const retry = button('Try again');
  await expect.element(retry).toBeVisible();
  answers = {};
  await userEvent.click(retry);
  // The same recovery inside the popup: the editor's list becomes usable once its options have
  // arrived.
  await expect.element(popup.getByRole('combobox', { name: 'Date', exact: true })).toBeEnabled();
  await expect.element(retry).not.toBeInTheDocument();
});

test('the type of an added condition is asked for at once, and only once', async () => {
  await open(group('AND', a, b));
  await press(button('Add'), 'Condition');
  const picker = page.getByRole('dialog', { name: 'Choose' });
  await userEvent.click(picker.getByRole('button', { name: 'Close', exact: true }).first());
  await expect.element(picker).not.toBeInTheDocument();
  // Closing the picker without a choice returns the focus to the new row's type field, where the
  // choice can be made later.
  await expect
    .element(popup.getByRole('combobox', { name: 'Condition type' }).last())
    .toHaveFocus();
  // Reordering may mount the unfinished row again, and that must not reopen the picker.
  await press(rowMenu('b'), 'Move down');
  await press(rowMenu('unfinished condition'), 'Move up');
  await expect.element(picker).not.toBeInTheDocument();

  await userEvent.click(button('Browse').last());
  await userEvent.click(picker.getByRole('radio', { name: 'Is male' }));
  await expect.poll(summary).toContain('Is male');
});

test('in a long filter one sees what is edited, and what is wrong', async () => {
  const conditions = Array.from({ length: 60 }, (_, index) => named(`Condition ${index}`));
  // The last entry has no type, so applying fails at the far end of a list too long to be seen at
  // once.
  await open(group('AND', ...conditions, {}));
  const words = document.querySelector('.advanced-filter-inline') as HTMLElement;
  const { height } = words.getBoundingClientRect();
  expect(height).toBeLessThan((popup.element() as HTMLElement).offsetHeight / 2);

  (rowMenu('Condition 0').element() as HTMLElement).focus();
  for (let steps = 0; steps < 20; steps++) {
    await userEvent.tab();
    const { bottom } = (document.activeElement as HTMLElement).getBoundingClientRect();
    // The words stay at the bottom of the popup and must not cover the focused control while one
    // tabs through the rows.
    expect(bottom).toBeLessThanOrEqual(words.getBoundingClientRect().top);
  }

  await userEvent.click(button('Apply'));
  await expect.element(popup.getByText(/Fill in the highlighted fields/)).toBeInViewport();
});

test('a host brings its own conditions, whose columns may arrive late', async () => {
  const refuse = (localizedErrorMessage: string, errorPriority: number) => ({
    isValid: false,
    localizedErrorMessage,
    errorPriority,
  });
  const column: ConditionDescriptor = {
    // Reports one fault at a time, the missing column first. The priorities decide the order of
    // messages from different conditions.
    validator: ({ name, value }) => {
      if (!name) return refuse('No column', 2);
      return value ? { isValid: true } : refuse('No value', 4);
    },
    // Uses both forms of `onChange`: a function that derives the condition from the current one,
    // and a complete replacement.
    renderer: ({ id, type, defaultCondition, onChange }) => (
      <>
        {(defaultCondition.columns as string[]).map((name) => (
          <button key={name} type="button" onClick={() => onChange((old) => ({ ...old, name }))}>
            {name}
          </button>
        ))}
        <button type="button" onClick={() => onChange({ id, type, name: 'Pay', value: 1 })}>
          Pay is 1
        </button>
      </>
    ),
    inlineRenderer: ({ name }) => String(name),
  };
  const withColumns = (...columns: string[]) => (
    <AdvancedFilter
      customConditionMap={{ RepColumn: column }}
      defaultCondition={{ type: 'RepColumn', columns }}
      onChange={onChange}
    />
  );
  const { rerender } = await render(withColumns());
  await userEvent.click(page.getByRole('button', { name: 'Add filter' }));
  await press(button('Add'), 'Condition');
  // The new conditions already exist when the column arrives, so their editors have to pick up the
  // changed `defaultCondition`.
  await rerender(withColumns('City'));
  await userEvent.click(button('City').first());
  await userEvent.click(button('Apply'));
  const errors = () => popup.getByRole('status').first().element().textContent;
  // The first row lacks a value (4) and the second a column (2). The messages appear by priority,
  // not in row order.
  await expect.poll(errors).toMatch(/No column.*No value/);
  // With a given default type there is nothing to select, so no row offers a list of types.
  expect(popup.getByRole('combobox').elements()).toHaveLength(0);

  await userEvent.click(button('Pay is 1').first());
  await expect.poll(errors).toBe('No column');
  await userEvent.click(button('Pay is 1').last());
  await userEvent.click(button('Apply'));
  await expect.element(popup).not.toBeInTheDocument();
  const leaf = { type: 'RepColumn', name: 'Pay', value: 1 };
  expect(onChange.mock.lastCall).toMatchObject([{ type: 'AND', children: [leaf, leaf] }]);
});

test('a filter is built and changed by keyboard alone', async () => {
  // Hides the outer `press`: here it sends keys, such as `{Tab}{Enter}`, and never uses the mouse.
  const press = (...keys: string[]) => userEvent.keyboard(keys.map((key) => `{${key}}`).join(''));
  const getFocused = () => document.activeElement as HTMLElement;
  const goTo = async (name: string) => {
    const isThere = () => (getFocused().ariaLabel ?? getFocused().textContent) === name;
    // The limit ends the search if the control can't be reached; the check below then fails with
    // its name.
    for (let steps = 0; steps < 12 && !isThere(); steps++) await press('Tab');
    expect(isThere(), name).toBe(true);
  };
  const picker = page.getByRole('dialog', { name: 'Choose' });
  const pick = async () => {
    await expect.element(picker.getByRole('radio', { name: 'Is male' })).toBeVisible();
    // Tabs past the picker's other controls to the first radio button, which belongs to “Is male”.
    for (let steps = 0; steps < 30 && getFocused().getAttribute('type') !== 'radio'; steps++) {
      await press('Tab');
    }
    await press(' ');
    await expect.element(picker).not.toBeInTheDocument();
  };
  await render(<Field />);
  getFocused().blur();
  await goTo('Add filter');
  await press('Enter');
  await expect.element(popup).toHaveFocus();
  await goTo('Browse');
  await press('Enter');
  await pick();
  await expect.poll(summary).toBe('(Is male)');

  await goTo('Add');
  await press('Enter');
  await expect.element(page.getByRole('menuitem', { name: 'Condition' })).toHaveFocus();
  // The second entry of the menu adds a nested group, whose first condition needs Browse to open
  // the picker. Adding a plain condition, as further below, opens it at once.
  await press('ArrowDown', 'Enter');
  await goTo('Browse');
  await press('Enter');
  await pick();
  await expect.poll(summary).toBe('(Is male AND (Is male))');
  await goTo('Add');
  await press('Enter');
  await expect.element(page.getByRole('menuitem', { name: 'Condition' })).toHaveFocus();
  await press('Enter');
  await pick();
  await expect.poll(summary).toBe('(Is male AND (Is male AND Is male))');
  expect(getFocused()).toHaveAccessibleName('Condition type');
});
