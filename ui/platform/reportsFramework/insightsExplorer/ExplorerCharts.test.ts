/*
 * Runs `ExplorerCharts` against a small service kept in memory, and compares what the class shows
 * with what the service has stored. Many tests start several changes without waiting in between,
 * because the queue of requests and the changes shown ahead of it are what they check.
 * `openCharts` gives each test its own charts and service, so no stored state passes from one test
 * to the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import type { PivotChartRecord } from '../../orvantis/contract/chartRecords';
import { ExplorerCharts } from './ExplorerCharts';

afterEach(() => vi.restoreAllMocks());

const createChart = (id: number, further?: Partial<PivotChartRecord>): PivotChartRecord => ({
  id,
  name: `Chart ${id}`,
  contentHeight: 5,
  orderIndex: id,
  chart: { type: 'bar' },
  slice: {},
  ...further,
});

/** Simulates a service that stores charts. After a test sets `isRefusing`, it refuses all requests. */
function openCharts(...stored: PivotChartRecord[]) {
  // The flags are read at each request, so a test can switch them while the charts are in use.
  // `isNewRefused` affects only POST requests, and `isReadable` only GET requests.
  const service = { stored, isRefusing: false, isNewRefused: false, isReadable: true };
  const requests = fakeService(async (request) => {
    const isNew = request.method === 'POST';
    if (service.isRefusing || (isNew && service.isNewRefused)) {
      return Response.json({ errors: [{ message: 'No' }] }, { status: 400 });
    }
    if (request.method === 'GET') {
      return Response.json(service.stored, { status: service.isReadable ? 200 : 500 });
    }
    // An update has to carry the whole chart, since the body replaces the stored record instead of
    // being merged into it.
    const sent = await request.json();
    if (isNew) {
      // The body holds no id, so 99 can only come from the end of the location. The new chart
      // isn’t added to `service.stored`.
      return new Response('{}', { status: 201, headers: { location: '/charts/99' } });
    }
    service.stored = service.stored.map((chart) => (chart.id === sent.id ? sent : chart));
    return Response.json(sent);
  });
  const charts = new ExplorerCharts('HOURS', 1);
  // Hands over the charts directly, so a test starts without a GET request.
  charts.setStored(stored);
  return { charts, service, requests };
}
const readHeights = (charts: ExplorerCharts) =>
  charts.shown.value.map(({ contentHeight }) => contentHeight);

test('changes show at once, and each is sent over what the one before it has stored', async () => {
  const { charts, service } = openCharts(createChart(1), createChart(2));
  const taller = charts.update([{ id: 1, contentHeight: 6 }], false);
  const tallest = charts.update([{ id: 1, contentHeight: 7 }], false);
  // This request must carry the height 7, though the service may still have 5 when `update` is
  // called. `send` merges the change into the stored chart only when its turn comes; merged
  // earlier, the old height would overwrite the new one.
  const renamed = charts.update([{ id: 1, name: 'Pay' }]);
  expect(charts.shown.value[0]).toMatchObject({ name: 'Pay', contentHeight: 7 });
  await Promise.all([taller, tallest, renamed]);
  expect(service.stored[0]).toMatchObject({ name: 'Pay', contentHeight: 7 });
  expect(charts.shown.value).toEqual(service.stored);
});

test('a list that is read meanwhile undoes nothing', async () => {
  const { charts } = openCharts(createChart(1));
  // The reload is first in the queue, so it reads the height 5 while the change to 8 is still
  // waiting. `setStored` applies waiting changes to the list it gets, which keeps 8 visible.
  const reading = charts.reload();
  const change = charts.update([{ id: 1, contentHeight: 8 }], false);
  await reading;
  expect(readHeights(charts)).toEqual([8]);
  await change;
  expect(readHeights(charts)).toEqual([8]);
});

test('a chart whose change is refused goes back, and the next one is sent all the same', async () => {
  const { charts, service } = openCharts(createChart(1));
  service.isRefusing = true;
  const refused = charts.update([{ id: 1, contentHeight: 9 }], false);
  expect(readHeights(charts)).toEqual([9]);
  await expect(refused).rejects.toMatchObject({ errors: [{ message: 'No' }] });
  // The refused change is dropped from the waiting ones, and the stored chart still has the height
  // 5.
  expect(readHeights(charts)).toEqual([5]);
  service.isRefusing = false;
  await charts.update([{ id: 1, contentHeight: 6 }], false);
  expect(readHeights(charts)).toEqual([6]);
});

test('what a chart lacks may be null, and charts of unknown types are left out', async () => {
  const empty = { name: null, slice: null, displaySettings: null, thresholdSettings: null };
  const stored = [
    { ...createChart(1), ...empty },
    { ...createChart(2), chart: { type: 'sun' } },
  ];
  // The cast is needed because the nulls and the type `sun` break the record’s type, as a real
  // response can.
  const { charts } = openCharts(...(stored as unknown as PivotChartRecord[]));
  await charts.reload();
  expect(charts.shown.value).toEqual([
    { id: 1, name: '', contentHeight: 5, orderIndex: 1, chart: { type: 'bar' }, slice: {} },
  ]);
});

test('a change that is stored is no failure, though the list can’t be read afterwards', async () => {
  // The failed reload ends in `console.error`, which is silenced here.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { charts, service } = openCharts(createChart(1));
  service.isReadable = false;
  await charts.update([{ id: 1, name: 'Pay' }]);
  expect(charts.shown.value[0]?.name).toBe('Pay');
});

test('charts that are saved one after the other come behind the rest', async () => {
  const { charts } = openCharts(createChart(1, { orderIndex: 4 }));
  const { id: _, ...chart } = createChart(0);
  // The first chart gets max(0, 4) + 1 = 5. The second computes its index only after the first is
  // stored, so it gets 6; computed at the time of the call, both would get 5.
  await Promise.all([charts.create(chart), charts.create(chart)]);
  expect(charts.shown.value.map(({ orderIndex }) => orderIndex)).toEqual([4, 5, 6]);
  expect(charts.shown.value.at(-1)?.id).toBe(99);
});

test('a chart makes room for a new one, unless that is refused', async () => {
  const { charts, service } = openCharts(createChart(1, { visible: true }));
  const { id: _, ...chart } = createChart(0, { visible: true });
  const readVisible = () => charts.shown.value.map(({ id, visible }) => [id, visible]);
  // Hiding chart 1 still succeeds. Only the creation fails, after which a further update has to
  // show chart 1 again.
  service.isNewRefused = true;
  await expect(charts.createInPlaceOf(1, chart)).rejects.toMatchObject({ errors: [{}] });
  expect(readVisible()).toEqual([[1, true]]);
  expect(service.stored[0]?.visible).toBe(true);
  service.isNewRefused = false;
  await expect(charts.createInPlaceOf(1, chart)).resolves.toBe(99);
  expect(readVisible()).toEqual([
    [1, false],
    [99, true],
  ]);
  expect(service.stored[0]?.visible).toBe(false);
});

test('a change that is on its way doesn’t undo the new order, and none brings a chart back', async () => {
  const stored = [1, 2, 3].map((id) => createChart(id));
  const { charts, service } = openCharts(...stored);
  const taller = charts.update([{ id: 1, contentHeight: 9 }], false);
  const arranged = charts.arrange([
    { id: 3, orderIndex: 0, visible: true },
    { id: 1, orderIndex: 1, visible: false },
    { id: 2, orderIndex: 2, visible: true },
  ]);
  // Called before the new order is stored, but sent after it. The rename therefore sends a chart
  // that already has `visible: false`.
  const renamed = charts.update([{ id: 1, name: 'Pay' }], false);
  const removed = charts.remove([2]);
  await Promise.all([taller, arranged, renamed, removed]);
  // Chart 2 is removed last, which leaves 3 and 1 of the new order 3, 1, 2.
  expect(charts.shown.value.map(({ id }) => id)).toEqual([3, 1]);
  const whole = { id: 1, name: 'Pay', contentHeight: 9, visible: false };
  expect(charts.shown.value[1]).toMatchObject(whole);
  expect(service.stored[0]).toMatchObject(whole);
});
