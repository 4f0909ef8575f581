/*
 * Checks what the explorer's service functions send and how they treat odd, lost or refused
 * answers, with `fakeService` answering instead of the network. The handler given to it makes each
 * response, and the array it returns collects the requests, whose address, headers and body are
 * examined afterwards. Some handlers read a variable at each request, so a test can change the
 * answer between two calls.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import {
  createExplorerChart,
  executeExplorerReportInPages,
  generateReportView,
  getExplorerExportSettings,
  getExplorerReportSettings,
  getExplorerView,
  saveExplorerTable,
  updateExplorerChart,
} from './InsightExplorerApi';

afterEach(() => vi.restoreAllMocks());

const KEY = ';prod|time|Hours;';

/**
 * Answers with the given pages in order, then with empty objects, so a request too many still gets
 * an answer and shows up in the count.
 */
function answerPages(...pages: object[]) {
  let next = 0;
  return fakeService(() => Response.json(pages[next++] ?? {}));
}
const toPage = (isLast?: boolean) => ({ body: { rows: [] }, meta: { is_last_page: isLast } });

test('a report is read page by page, as long as somebody takes them', async () => {
  const requests = answerPages(toPage(false), toPage(false), toPage(true));
  // `Period` is 1 in the saved request and 2 in the call. The body must carry 2, while `Team`,
  // which the call doesn't mention, stays "A".
  const request = { id: 5, parameters: { Period: 1, Team: 'A' } };
  for await (const page of executeExplorerReportInPages(KEY, request, { Period: 2 }, 100)) {
    expect(page.body?.rows).toEqual([]);
  }
  const bodies = await Promise.all(requests.map((one) => one.json()));
  expect(bodies.map(({ page }) => page)).toEqual(
    [0, 1, 2].map((number) => ({ number, size: 100 })),
  );
  expect(bodies[2]).toMatchObject({ id: 5, parameters: { Period: 2, Team: 'A' } });
  expect(new URL(requests[0]?.url ?? '').pathname).toContain(
    `/ui/reports/${encodeURIComponent(KEY)}/execution`,
  );
  expect(requests[0]?.headers.get('X-ViewMode-Insight-Explorer')).toBe('1');
});

// Reading goes on only if a page says `is_last_page: false` and has no messages. The first case
// has that flag, so its messages alone must end the loop; the second has no `meta` at all.
test.each([
  ['a page that failed', { ...toPage(false), messages: [{ text: 'No' }] }],
  ['a page that doesn’t say whether it is the last', {}],
])('no page follows %s', async (_, page) => {
  const requests = answerPages(page);
  for await (const answer of executeExplorerReportInPages(KEY, {})) expect(answer).toEqual(page);
  expect(requests).toHaveLength(1);
});

test('no page is asked for after one has left', async () => {
  const requests = answerPages(toPage(false), toPage(false));
  // Leaving the loop ends the generator where it yielded, before it can send the second request.
  for await (const _ of executeExplorerReportInPages(KEY, {})) break;
  expect(requests).toHaveLength(1);
});

const chart = { id: 7, name: 'Pay', chart: { type: 'bar' }, slice: {} } as const;

test('a new chart has the id that the service gives', async () => {
  // The address contains several numbers; only the digits after the last slash, 345, are the new
  // chart's id.
  let location = '/ui/reports/1/settings/2/insight-explorer-view/charts/345';
  const requests = fakeService(() => new Response('', { status: 201, headers: { location } }));
  await expect(createExplorerChart(KEY, 2, chart)).resolves.toBe(345);
  // The id 7 of the chart passed in must not be sent, as the service assigns its own.
  expect(await requests[0]?.json()).not.toHaveProperty('id');
  location = '';
  await expect(createExplorerChart(KEY, 2, chart)).rejects.toThrow();
});

test('a new chart whose answer got lost is looked up, so that another try makes no second one', async () => {
  const wanted = { ...chart, name: 'Hours', orderIndex: 3 };
  // Same name but position 2 instead of 3: this is another chart, so the lookup finds nothing and
  // the original failure is passed on.
  let stored = [{ ...wanted, id: 8, orderIndex: 2 }];
  fakeService(({ method }) => (method === 'POST' ? Response.error() : Response.json(stored)));
  await expect(createExplorerChart(KEY, 2, wanted)).rejects.toHaveProperty('errors');
  // Now chart 9 matches in both name and position, so its id is returned as if the lost answer had
  // arrived.
  stored = [...stored, { ...wanted, id: 9 }];
  expect(await createExplorerChart(KEY, 2, wanted)).toBe(9);
});

test('a refused save is a failure, an empty answer isn’t', async () => {
  // Both answers have the same body, so the status alone decides between success and failure.
  let status = 200;
  fakeService(() => new Response('', { status }));
  await expect(saveExplorerTable(KEY, 2, {})).resolves.toBeUndefined();
  status = 500;
  await expect(saveExplorerTable(KEY, 2, {})).rejects.toBeTruthy();
});

// Both values can be read like a record without an error, so the rejection has to come from the
// checks for missing parts: the view's sections, and the changed chart's id.
test.each([{}, []])('%j is neither an explorer’s view nor a changed chart', async (answer) => {
  fakeService(() => Response.json(answer));
  await expect(getExplorerView(KEY, 2)).rejects.toThrow();
  await expect(updateExplorerChart(KEY, 2, chart)).rejects.toThrow();
});

test('questions have names of their own', async () => {
  const requests = fakeService(() => Response.json(12));
  // An unencoded slash would split the name into two path segments, and an unencoded question mark
  // would start the query.
  await expect(generateReportView(KEY, 'Who/What?', { a: '1' })).resolves.toBe(12);
  expect(requests[0]?.url).toContain('/templates/Who%2FWhat%3F/actions/generate-report-view');
});

test('a question without a view as its answer has failed', async () => {
  fakeService(() => new Response(''));
  await expect(generateReportView(KEY, 'Who?', {})).rejects.toThrow();
});

test('settings are asked for without a query if there is nothing to tell', async () => {
  const requests = fakeService(() => Response.json({ id: 1 }));
  // A parameter that is null counts as nothing to tell, so this first address must have no
  // `parameters` entry.
  await getExplorerReportSettings(KEY, 2, { Period: null });
  await getExplorerReportSettings(KEY, 2, { Period: 1 }, ['Team', 'Pay']);
  const [plain, full] = requests.map(({ url }) => new URL(url).searchParams);
  expect([plain?.has('parameters'), plain?.has('additional_fields')]).toEqual([false, false]);
  expect(full?.get('additional_fields')).toBe('Team,Pay');
});

test('an odd kind of file takes no other along', async () => {
  const pdf = { type: 'PDF', display_name: 'PDF' };
  // The null entry is dropped, while the valid kind next to it is kept unchanged.
  answerPages({ exportable: true, export_types: [null, pdf] });
  expect((await getExplorerExportSettings(KEY)).export_types).toEqual([pdf]);
});
