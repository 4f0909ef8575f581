/*
 * Checks how the chart list hook copes with answers that come late, fail or belong to a view that
 * is no longer open. The shared setup renders the hook for view 1, waits until charts 1 to 3 are
 * loaded and returns the spy on the request that stores the list. The tests then hold back or
 * reject a request, some of them switching to view 2 before it is answered, and compare the
 * visible chart ids and the stored list.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import type { ReportSettingsResponse } from '../../../services/reports/reportViewRecords';
import { ReportApiEvents } from '../../api/ReportApiEvents';
import { ReportChartSettingsService } from '../data/ReportChartSettingsService';
import { fakeChart, fakeChartFields } from '../fakeCharts';
import { useChartList } from './useChartList';

afterEach(() => vi.restoreAllMocks());

/**
 * The delete link also identifies the chart in remove, which drops the chart whose link equals the
 * given url: '/1' stands for chart 1.
 */
const toChart = (id: number) =>
  fakeChart({
    id,
    chart_title: `Chart ${id}`,
    visible: true,
    _links: { update: 'update', delete: `/${id}` },
  });

const openView: ReportSettingsResponse = {
  id: 1,
  settings: { fields: [] },
  report: { id: 'HOURS' },
};
// The last test changes the id of this shared record, so it is set back for whichever test runs
// next.
afterEach(() => {
  openView.id = 1;
});

/** Opens a view with three charts. `stored` records the requests that save the list. */
async function openList() {
  const service = ReportChartSettingsService;
  vi.spyOn(service, 'getChartSettingsValidated').mockResolvedValue([1, 2, 3].map(toChart));
  vi.spyOn(service, 'getChartFields').mockResolvedValue(fakeChartFields);
  const stored = vi.spyOn(service, 'massUpdateReportChartSettings').mockResolvedValue([]);
  const props = {
    reportId: 'HOURS',
    fields: [],
    columns: [],
    maxChartsPerReport: 6,
    events: new ReportApiEvents(),
    onGetCurrentViewSettingsDTO: () => ({}) as never,
    onGetCurrentSettingsPersisted: async () => openView,
  };
  // Props given to rerender override view 1, so a new settingsId acts like the user opening
  // another view while the hook stays mounted.
  const hook = await renderHook(
    (more?: { settingsId: number; isViewDeleted?: boolean }) =>
      useChartList({ ...props, settingsId: 1, ...more }),
    undefined,
  );
  const listShown = () =>
    hook.result.current.charts.filter(({ visible }) => visible).map(({ id }) => id);
  await vi.waitFor(() => expect(listShown()).toEqual([1, 2, 3]));
  return { ...hook, listShown, stored };
}

test('charts that are hidden at the same time all stay hidden', async () => {
  const { result, listShown, stored } = await openList();
  const answers: (() => void)[] = [];
  vi.spyOn(ReportChartSettingsService, 'updateReportChartSetting').mockImplementation(
    (_report, _view, chart) =>
      new Promise((resolve) => answers.push(() => resolve(chart as ReturnType<typeof toChart>))),
  );
  // Each edit reaches the mocked request before its first await, so both resolvers are in the
  // array when the loop below runs, and both requests overlap.
  const hidden = [1, 2].map((id) => result.current.edit([{ ...toChart(id), visible: false }]));
  for (const answer of answers) answer();
  await Promise.all(hidden);
  await vi.waitFor(() => expect(listShown()).toEqual([3]));
  const visible = stored.mock.lastCall?.[2].settings?.map((chart) => chart.visible);
  // Each edit merges only its own chart into the latest list. Had the second one used the list
  // from its start, chart 1 would be stored as visible again.
  expect(visible).toEqual([false, false, true]);
});

test('suggestions stay out of another view that was opened meanwhile', async () => {
  const { result, rerender, listShown, stored } = await openList();
  let suggest = (_charts: ReturnType<typeof toChart>[]) => {};
  vi.spyOn(ReportChartSettingsService, 'getRecommendedChartsSettings').mockReturnValue(
    new Promise((resolve) => {
      suggest = resolve;
    }),
  );
  const suggestion = result.current.recommend();
  // The pending call still holds settingsId 1, while the check for the open view now sees 2, so
  // the suggestion is dropped before anything is stored.
  await rerender({ settingsId: 2 });
  suggest([toChart(4)]);
  await suggestion;
  expect(listShown()).toEqual([1, 2, 3]);
  expect(stored).not.toHaveBeenCalled();
});

test('a change whose answer comes in another view leaves the charts there alone', async () => {
  const { result, rerender, listShown, stored } = await openList();
  let answer = () => {};
  vi.spyOn(ReportChartSettingsService, 'updateReportChartSetting').mockImplementation(
    (_report, _view, chart) =>
      new Promise((resolve) => {
        answer = () => resolve(chart as ReturnType<typeof toChart>);
      }),
  );
  const hidden = result.current.edit([{ ...toChart(1), visible: false }]);
  await rerender({ settingsId: 2 });
  answer();
  await hidden;
  expect(listShown()).toEqual([1, 2, 3]);
  expect(stored).not.toHaveBeenCalled();
});

test('a chart that is made while another view opens belongs to the former one', async () => {
  const { result, rerender, listShown, stored } = await openList();
  const answer = Promise.withResolvers<ReturnType<typeof toChart>[]>();
  vi.spyOn(ReportChartSettingsService, 'createChartSettings').mockReturnValue(answer.promise);
  const created = result.current.create(toChart(4));
  await rerender({ settingsId: 2 });
  answer.resolve([4, 1].map(toChart));
  await created;
  expect(listShown()).toEqual([1, 2, 3]);
  // The new chart is still stored, but for view 1, the view it was made in.
  expect(stored.mock.lastCall).toMatchObject(['HOURS', 1, { settings: [{ id: 4 }, { id: 1 }] }]);
});

test('a deleted chart is gone, whatever became of the answer', async () => {
  const { result, listShown } = await openList();
  const service = ReportChartSettingsService;
  vi.spyOn(service, 'deleteChartSetting')
    .mockRejectedValueOnce(new Error('Offline'))
    .mockRejectedValueOnce(new Error('Offline'));
  // After a failed delete, remove asks for this list: chart 1 is missing, so it counts as deleted,
  // whereas chart 2 is still there, so its error is reported.
  vi.spyOn(service, 'getChartSettings').mockResolvedValue([toChart(2), toChart(3)]);
  await result.current.remove('/1');
  await result.current.remove('/2');
  await vi.waitFor(() => expect(listShown()).toEqual([2, 3]));
  expect(result.current.failure).toMatchObject({ message: 'Offline' });
});

test('charts made for a view that others have deleted don’t end up in the report’s own', async () => {
  const { result, rerender, stored } = await openList();
  const isGone = vi.fn().mockRejectedValue({ status: 404 });
  // The view now open has id -1 instead of 1, which turns the 404 into the message about a deleted
  // view.
  openView.id = -1;
  await expect(result.current.write(isGone)).rejects.toThrow(/has been deleted/);
  await rerender({ settingsId: -1, isViewDeleted: true });
  await expect(result.current.write(isGone)).rejects.toThrow(/has been deleted/);
  await expect(result.current.update([toChart(1)], [])).rejects.toThrow(/has been deleted/);
  // The second write is rejected because of isViewDeleted before its task starts, so the count
  // stays at one.
  expect(isGone).toHaveBeenCalledOnce();
  expect(stored).not.toHaveBeenCalled();
});
