/*
 * Tests how the builder composes a report's address, how the library finds the category of the
 * current page, and how it opens a category's first report. The service is faked and the router is
 * spied on, so the results depend only on the data given here.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../../core/http/fakeService';
import { messagePort } from '../../../core/http/messagePort';
import { Router } from '../../../core/router/Router';
import { ReportHubCategories } from './ReportHubCategories';
import { ReportUrlBuilder } from './ReportUrlBuilder';
import { loadViewSettingsByReportKey } from './reportViewsByRoute';

// The spies sit on shared objects such as `Router` and `console`, and would otherwise carry over
// into later tests.
afterEach(() => vi.restoreAllMocks());

// An id of 0 counts as no id and becomes -1, while an untouched builder keeps -3.
// `showCharts=false` stays in the address because only blank values are dropped.
test.each([
  ['the user’s own view', new ReportUrlBuilder('a/b'), 'a/b?settingsId=-3&showCharts=false'],
  [
    'the report’s own view',
    new ReportUrlBuilder('a/b?x=1').withSettingsId(0),
    'a/b?x=1&settingsId=-1&showCharts=false',
  ],
  [
    'first filters',
    new ReportUrlBuilder('a/b').withShowCharts(true).withInitialColumnFilters('A&B'),
    'a/b?settingsId=-3&showCharts=true&initialReportColumnFilters=A%26B',
  ],
  ['no report', new ReportUrlBuilder(''), 'home'],
])('an address leads to %s', (_, builder, address) => {
  expect(builder.build()).toBe(address);
});

test('a report does without those beside it, and no dialog tells of them', async () => {
  const tell = vi.spyOn(messagePort, 'error').mockReturnValue(undefined);
  fakeService(() => Response.json({}, { status: 500 }));
  // The failure still reaches the caller, who has to handle it because no message is shown.
  await expect(loadViewSettingsByReportKey()).rejects.toBeTruthy();
  expect(tell).not.toHaveBeenCalled();
});

test('a page of the library has the reports of its category beside it', async () => {
  const reports = [{ label: 'Hours worked', short_label: '', show_url: 'reports/hours?a=1' }];
  fakeService(() =>
    Response.json({
      categories: [
        { id: 'time', label: 'Time', reports },
        { id: 'pay', reports: [] },
      ],
    }),
  );
  const getRef = vi.spyOn(Router, 'getRef').mockReturnValue('reports/hours');
  const label = 'Hours worked';
  const showUrl = 'reports/hours?a=1';
  expect(await loadViewSettingsByReportKey()).toEqual({
    views: [{ label, shortLabel: label, showUrl, showUrlRef: 'reports/hours' }],
    subViews: [],
    groupLabel: '',
  });
  getRef.mockReturnValue('home');
  expect(await loadViewSettingsByReportKey()).toBeUndefined();

  const navigate = vi.spyOn(Router, 'navigate').mockReturnValue();
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const categories = await ReportHubCategories.load();
  // 'pay' has no reports and 'gone' doesn't exist, so each logs one error and only 'time'
  // navigates.
  for (const categoryId of ['time', 'pay', 'gone']) categories.navigateTo({ categoryId });
  expect(navigate.mock.calls).toEqual([[`${showUrl}&settingsId=-3&showCharts=false`]]);
  expect(log).toHaveBeenCalledTimes(2);
});
