import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

interface Found {
  body: { rows: { row_id: string | number }[] };
  footer: { report_totals?: { column_name: string; value: string }[] };
}

async function runReport(browser: TestBrowser, key: string, asked: object): Promise<Found> {
  const path = `/ui/reports/${encodeURIComponent(key)}/execution`;
  return (await browser.call('POST', path, asked)).body;
}

test('a department has the same people in reports, filters and among the cost centers', async () => {
  const browser = await TestBrowser.signIn();
  const { cost_centers } = await browser.get('/ui/lookup/cost-center/search?index=1');
  const lists = '/ui/lookup/general-selector-lists';
  const listIds = ({ body }: Found) => body.rows.map(({ row_id }) => Number(row_id)).sort();
  const sizes = await Promise.all(
    cost_centers.map(async ({ id, name }: { id: number; name: string }) => {
      const ofDepartment = { field_name: 'Department', operator: { name: '=' }, values: [name] };
      const people = await runReport(browser, 'PEOPLE', { filters: [ofDepartment] });
      const members = await runReport(browser, ';|company|cc|ViewAccountsWithDefaultCostCenter;', {
        parameters: { CostId: id, TreeRootId: 1 },
      });
      expect(listIds(members)).toEqual(listIds(people));

      const active = { field_name: 'Active', operator: { name: 'Yes' } };
      const present = await runReport(browser, 'PEOPLE', { filters: [ofDepartment, active] });
      const selection = (await browser.call('POST', lists, { value: '' })).body.id;
      const filter = { type: 'EmplDefCC2', cost_center: { id } };
      const { body } = await browser.call('PUT', `${lists}/${selection}/filter`, { filter });
      expect(body.counters.total).toBe(present.body.rows.length);
      return people.body.rows.length;
    }),
  );
  expect(Math.min(...sizes)).toBeGreaterThan(5);
  expect(sizes.reduce((sum, size) => sum + size)).toBe(120);
});

test('a day has the same hours in the timesheet and in reports: none while away or open', async () => {
  await callSandbox('POST', 'clock', { now: '2027-03-18T12:00-04:00' });
  const browser = await TestBrowser.signIn();
  const readDay = async (date: string) => {
    const { days } = await browser.get('/ui/time/timesheet');
    const period = { RangeType: '2', FromDate: date, ToDate: date };
    const { footer } = await runReport(browser, 'DETAILED_HOURS', {
      parameters: { AccountId: '1001' },
      selectors: [{ name: 'Period', type: 'Date', parameters: period }],
    });
    const total = footer.report_totals?.find(({ column_name }) => column_name === 'Hours')?.value;
    const [hours = 0, minutes = 0] = (total ?? '').split(':').map(Number);
    return [days.find((day: { date: string }) => day.date === date).minutes, hours * 60 + minutes];
  };
  const [onVacation, forgotten] = ['2027-01-11', '2027-03-10'];
  expect(await readDay(onVacation)).toEqual([0, 0]);
  expect(await readDay(forgotten)).toEqual([0, 0]);

  const entries = { start: '08:05', end: '17:30', break_minutes: 45, cost_center: null };
  await browser.call('PUT', `/ui/time/timesheet/${forgotten}`, entries);
  expect(await readDay(forgotten)).toEqual([520, 520]);
  const [minutes, reported] = await readDay('2027-03-09');
  expect(minutes).toBeGreaterThan(300);
  expect(reported).toBe(minutes);
});
