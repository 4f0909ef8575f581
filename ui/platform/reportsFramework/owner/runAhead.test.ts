/*
 * Checks that a report's rows can be requested before the report itself opens, and in which cases
 * they must not be. `beginPage` prefetches the view and the list of exports, then lets `runAhead`
 * decide from those answers whether to request the rows. The user and the prefetched answers are
 * shared between tests, so one is set before each test and the others are dropped after it.
 */
import { $headers, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dropPrefetched, prefetch } from '../../core/http/prefetch';
import { BASE_URL } from '../../core/http/serviceAddress';
import { defaultHeaders, mergeHeaders } from '../../core/http/transport';
import { Router } from '../../core/router/Router';
import { getReportPath, getViewPath } from '../../services/reports/reportAddresses';
import { SETTINGS_ID_PLACEHOLDER } from '../model/reportConstants';
import { createViewOf, fakeReportService, openReport } from './fakeReport';
import { runAhead } from './runAhead';

beforeEach(() => User.set({ account_id: 7 }));
afterEach(() => {
  dropPrefetched();
  vi.restoreAllMocks();
});

/**
 * Its `settings_id` matches the 5 of `createViewOf(5)`, so the export belongs to the view that
 * would be run.
 */
const EXPORT = { name: 'Mine', settings_id: 5, pending_exports: [{ status: 'PENDING' }] };

/** Prefetches what a page requests before the code of its report has loaded. */
async function beginPage({ view = createViewOf(5), exports = [] as object[] } = {}) {
  const service = fakeReportService(({ url, method }) => {
    // Must precede the check of the method: this list is fetched with GET too, and would otherwise
    // be answered with the view.
    if (url.endsWith('/scheduled')) return exports;
    return method === 'GET' && view;
  });
  const path = getReportPath('42');
  for (const address of [getViewPath('42', SETTINGS_ID_PLACEHOLDER), `${path}/scheduled`]) {
    prefetch(BASE_URL + address, mergeHeaders(defaultHeaders, $headers.get()));
  }
  // The second call must not run the report again. It finds the `/execution` entry that the first
  // one made, and stops; the first test counts one run.
  await Promise.all([runAhead('42'), runAhead('42')]);
  return service;
}

test('a report finds the rows that were asked for before it, and asks for none itself', async () => {
  const page = await beginPage();
  // The run stays unanswered until the report is open, so the report has to pick up a request that
  // is still under way.
  const run = await page.getRun(1);
  const report = await openReport({ settingsId: SETTINGS_ID_PLACEHOLDER });
  run.succeed();
  await report.settle();
  expect(report.state.data.map(({ rowDescription }) => rowDescription)).toEqual(['Row 1', 'Row 2']);
  expect([page.runs.length, report.runs.length]).toEqual([1, 0]);
});

test('a report that is opened in another way has its own rows, and the others are called off', async () => {
  const page = await beginPage();
  await page.getRun(1);
  const report = await openReport({
    settingsId: SETTINGS_ID_PLACEHOLDER,
    initialReportMode: 'DATA_CHARTS',
  });
  const run = await report.getRun(1);
  expect(run.sent.view_mode).toBe('DATA_CHARTS');
  const [early] = page.requests.filter(({ url }) => url.endsWith('/execution'));
  expect(early?.signal.aborted).toBe(true);
});

test.each([
  ['waits for its button', { view: createViewOf(5, { run_immediately: false }) }],
  ['shows charts alone', { view: createViewOf(5, { view_mode: 'CHARTS' }) }],
  ['is being exported', { exports: [EXPORT] }],
])('a view that %s isn’t run', async (_name, answers) => {
  const { runs } = await beginPage(answers);
  expect(runs).toEqual([]);
});

test('a report is run once the user and the language of requests are known', async () => {
  User.set({ account_id: null });
  // Not awaited yet, since `runAhead` is now listening to `$headers` for a user. The first change
  // of the headers finds no account and is ignored, and setting the user notifies nobody. Only the
  // second change, with the account 7 in place, lets it continue.
  const page = beginPage();
  $headers.set({ 'X-Window': '1' });
  User.set({ account_id: 7 });
  $headers.set({ 'Accept-Language': 'de-DE' });
  const { requests, getRun } = await page;
  await getRun(1);
  expect(requests.at(-1)?.headers.get('Accept-Language')).toBe('de-DE');
  $headers.set(undefined);
});

test('a report of which the page has kept changes isn’t run', async () => {
  vi.spyOn(Router, 'getStateProperty').mockReturnValue({ withReportApi: {} });
  expect((await beginPage()).runs).toEqual([]);
});
