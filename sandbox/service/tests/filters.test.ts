/*
 * Asks a running sandbox service, as a signed-in browser, which filter types it offers and what it
 * makes of date expressions. The types come from running a lookup report, and the row ids found
 * there are then used to fetch the details of single filters. A reset of the sandbox precedes each
 * test, and the expressions are evaluated only after the clock is set.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

test('what filters can ask for depends on where they are', async () => {
  const browser = await TestBrowser.signIn();
  const findTypes = async (Type: number) => {
    // The key holds semicolons and bars, so it is encoded to stay a single segment of the path.
    const path = `/ui/reports/${encodeURIComponent(';|lookup|UiFiltersLookup;')}/execution`;
    const { body } = await browser.call('POST', path, { fields: [], parameters: { Type } });
    return body.body.rows.map(({ row_id }: { row_id: string }) => row_id);
  };
  const [ofEmployees, others] = [await findTypes(200), await findTypes(300)];
  expect(ofEmployees).toContain('EmplDateBetween');
  expect(others).toContain('TaxExportPayrollName');
  // Keeps the types that occur in both lists; none may, so the two places share no filter type.
  expect(others.filter((type: string) => ofEmployees.includes(type))).toEqual([]);

  // A filter can have conditions on tax exports, for which the service returns operators, and on custom
  // fields, for which it returns the field's settings.
  for (const type of [...ofEmployees, ...others]) {
    const field = /^TaxExport/.test(type) ? 'comparison_operators' : 'properties';
    // Types that are neither tax exports nor custom fields, such as EmplDateBetween, are not
    // looked up.
    if (field === 'properties' && !/^AccountHRCustom/.test(type)) continue;
    expect(await browser.get(`/ui/advanced-filters/${type}?code=200`)).toHaveProperty(field);
  }
});

test('expressions give dates, or say what is wrong', async () => {
  const browser = await TestBrowser.signIn();
  await callSandbox('POST', 'clock', { now: '2027-03-15T12:00Z' });
  const evaluate = async (expression: string) =>
    (await browser.call('PUT', '/ui/expressions/execution', { expression })).body;
  // With the clock on 15 March 2027, the month starts on 1 March, and a day less is 28 February,
  // as 2027 is no leap year.
  expect(await evaluate('AddDays(StartOfMonth(Today), -1)')).toEqual({ result: '2027-02-28' });
  expect(await evaluate('Yesterday')).toEqual({
    messages: [{ text: 'There is no column “Yesterday”.' }],
  });
  // An expression whose outcome is a number gets neither a result nor a message.
  expect(await evaluate('1 + 1')).toEqual({});
});
