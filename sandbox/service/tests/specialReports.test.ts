/*
 * Runs report views through the sandbox service and compares the answers of runs whose settings
 * differ, so totals and row counts are checked against another run and not against fixed figures.
 * Each test gets a function from createRun, which signs in and loads the view once, then posts it
 * with changes on each call. A run without changes serves as the baseline.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

type Parameters = Record<string, string>;

/** Returns a function that runs the user's default view with changed settings. */
async function createRun(key: string, name = 'Settings') {
  const browser = await TestBrowser.signIn();
  const { settings } = await browser.get(`/ui/reports/${key}/settings/-3`);
  // The first selector with this name is used. Without a match, the returned function fails on
  // reading `stored.parameters`.
  const [stored] = settings.selectors.filter(
    (selector: { name: string }) => selector.name === name,
  );
  return async (parameters: Parameters = {}, changes: object = {}) => {
    // Given parameters win over stored ones, and only this selector is sent. `changes` comes last
    // in the body, so it can replace any part of the view, such as its groups.
    const selectors = [{ ...stored, parameters: { ...stored.parameters, ...parameters } }];
    const { body } = await browser.call('POST', `/ui/reports/${key}/execution`, {
      ...settings,
      selectors,
      ...changes,
    });
    return body;
  };
}

const readTotal = ({ footer }: { footer: Record<string, object[]> }, column: string) =>
  footer.page_totals?.find((total) => 'column_name' in total && total.column_name === column);

test('hours are summed and paid as the settings say', async () => {
  const run = await createRun('DETAILED_HOURS');
  const before = await run();
  expect(readTotal(before, 'Hours')).toBeDefined();
  expect(readTotal(await run({ ExtraPay: '0' }), 'Cost')).not.toEqual(readTotal(before, 'Cost'));
  expect((await run({ PageTotals: '0' })).footer.page_totals).toEqual([]);
  const counters = { PageTotalsCounters: '1', PageTotalsCounters_Mode: '1' };
  const some = await run({ ...counters, PageTotalsCounters_CustomIds: '2' });
  // Limiting the counters to one id leaves a single total, equal to the one from the unlimited
  // run.
  expect(some.footer.page_totals).toEqual([readTotal(before, 'Overtime')]);
  const groups = [{ level: 0, name: 'Person', field_names: ['Person'] }];
  const grouped = await run({ EmplTotals: '0' }, { groups });
  expect(grouped.body.groups[0].footer.totals).toEqual([]);
});

test('a register adds up cost centers, and leaves out payrolls that can still change', async () => {
  const run = await createRun('PAYROLL_REGISTER');
  const read = async (parameters?: Parameters) => {
    const { meta, footer } = await run(parameters);
    const gross = footer.report_totals.find(
      (total: { column_name: string }) => total.column_name === 'Gross',
    );
    return { rows: meta.total_rows, gross };
  };
  const people = await read();
  const locations = await read({ GroupBy: '1' });
  expect(locations.rows).toBeLessThan(people.rows);
  // Fewer rows with the same gross mean that grouping merges rows and loses no pay.
  expect(locations.gross).toEqual(people.gross);
  expect((await read({ ShowFinalizedOnly: '1' })).rows).toBeLessThan(people.rows);
});

test('turnover is told of one cost center, and by group', async () => {
  const run = await createRun('TURNOVER');
  const count = async (parameters?: Parameters) => {
    const { footer, meta } = await run(parameters);
    return { present: Number(footer.turnover_summary[0].count), rows: meta.total_rows };
  };
  const all = await count();
  expect((await count({ f_CostCenter1: '100' })).present).toBeLessThan(all.present);
  expect((await count({ b_TerminatedByJob: '1' })).rows).toBeGreaterThan(all.rows);
});

test('an audit lists the forms whose boxes disagree', async () => {
  const run = await createRun('W2', 'Audit');
  const count = async (parameters?: Parameters) => (await run(parameters)).meta.total_rows;
  const all = await count();
  for (const AuditOption of ['1', '2', '3', '4']) {
    const wrong = await count({ AuditEnabled: '1', AuditOption });
    // The option stands in both arrays so that a failure shows which one broke. With 40 forms in
    // all, 1 to 19 listed ones pass.
    expect([AuditOption, wrong > 0 && wrong < all / 2]).toEqual([AuditOption, true]);
  }
  const audit = { AuditEnabled: '1', AuditOption: '1' };
  // The same option listed some forms in the loop, so the variance alone empties the list.
  expect(await count({ ...audit, Box3Box4_Variance: '100' })).toBe(0);
  const { user_messages } = await run({ ...audit, Box3Box4_Mult: 'much' });
  expect(user_messages[0].text).toContain('much');
});
