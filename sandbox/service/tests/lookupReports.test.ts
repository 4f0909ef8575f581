/*
 * Runs lookup lists as reports and checks their views, filters, key sets and totals. A report is
 * run in two steps: its default view is fetched, and the settings found there are sent back with a
 * page and the changes of the test. The names of the lists come from the service's own table, so a
 * list added there is tested without a change here.
 */
import { beforeEach, expect, test } from 'vitest';
import { listOfReport } from '../reports/lookups/lookupReports';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

const toPath = (key: string) => `/ui/reports/${encodeURIComponent(key)}`;

/** Runs the user's default view of a report, with changed settings. */
async function runReport(browser: TestBrowser, key: string, changes: object = {}) {
  const { settings } = await browser.get(`${toPath(key)}/settings/-3`);
  const page = { number: 0, size: 20 };
  // The changes are spread last, so filters given by a test replace those of the view instead of
  // adding to them.
  return browser.call('POST', `${toPath(key)}/execution`, { ...settings, page, ...changes });
}

test('each report has a view, whose conditions and order hold', async () => {
  const browser = await TestBrowser.signIn();
  const people = ';|lookup|EmployeeLookup;';
  const { body } = await runReport(browser, people);
  // Rows hold bare values without names, so the position of the status has to be found in the
  // header.
  const status = body.header.columns.findIndex(
    ({ name }: { name: string }) => name === 'EmplStatusName',
  );
  const names = body.body.rows.map(({ row_desc }: { row_desc: string }) => row_desc);
  // The numeric option puts 2 before 10. toSorted returns a copy, which leaves the order of the
  // service intact for the comparison.
  expect(names).toEqual(names.toSorted(new Intl.Collator('en', { numeric: true }).compare));
  expect(
    body.body.rows.every(({ values }: { values: string[] }) => values[status] === 'Active'),
  ).toBe(true);

  const filters = [{ field_name: 'EmplFullName', operator: { name: 'like' }, values: ['odegard'] }];
  const found = await runReport(browser, people, { filters });
  expect(found.body.meta.total_rows).toBe(1);
  // The same filters can be stored as a key set: the answer gives its size and a reference, by
  // which the ids are read back.
  const keys = await browser.call('POST', `${toPath(people)}/keys`, { filters });
  expect(keys.body.size).toBe(1);
  expect((await browser.get(`/ui/reports/keysets/${keys.body.ref}`)).keys).toEqual([1004]);
});

test('the lists of lookups can all be browsed', async () => {
  const browser = await TestBrowser.signIn();
  for (const name of Object.keys(listOfReport)) {
    // Turns a name of the table into a report key: a/b;c would become ;a|b;c, and a missing second
    // part leaves the key ending in a semicolon.
    const [uri = '', part = ''] = name.split(';');
    const { status, body } = await runReport(browser, `;${uri.replaceAll('/', '|')};${part}`);
    // The name is part of the comparison so that a failure shows which list it concerns.
    expect([name, status, Boolean(body.body ?? body.messages)]).toEqual([name, 200, true]);
  }
  expect((await browser.call('GET', `${toPath(';|lookup|Nothing;')}/settings/-3`)).status).toBe(
    404,
  );
});

test('saved lists tell what they hold and what they lack', async () => {
  const browser = await TestBrowser.signIn();
  const parameters = { ListId: 1, ccTreeIndex: 1 };
  const counts = await Promise.all(
    ['InList', 'NotInList'].map(async (kind) => {
      const key = `;|company|selectors|ObjectList_${kind}_CostCenter;`;
      return (await runReport(browser, key, { parameters })).body.meta.total_rows;
    }),
  );
  // Three cost centers are in the list and four are not.
  expect(counts).toEqual([3, 4]);
});
