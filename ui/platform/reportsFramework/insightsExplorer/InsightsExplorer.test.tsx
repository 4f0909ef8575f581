/*
 * Renders the whole pivot explorer in a browser against a faked service, and uses it by its
 * buttons, cells and messages. `open` puts a test’s own responses over the usual ones and returns
 * the merged object, so a test can also change responses while the page is open. The usual data
 * has two teams with 4 and 5 days, so a cell with their sum, 9, shows that the table has been
 * loaded and calculated. The recorded requests tell what was sent, and in which order.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Locator, page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { GlobalPanelService } from '../../components/globalPanel/GlobalPanelService';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { fakeService } from '../../core/http/fakeService';
import { PORTAL_IDS } from '../../core/UiConstants';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { InsightsExplorer } from './InsightsExplorer';

setUpPopupPage();
// Several tests provoke failures on purpose, and these would otherwise fill the console.
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

const createColumn = (name: string, type: string) => ({
  name,
  label: name,
  data_type: 'varchar',
  insight_explorer_metadata: { type, aggregations: ['sum', 'average'] },
});
const columns = [createColumn('Team', 'string'), createColumn('Days', 'number')];
/**
 * One row per team with the sum of its days. The total is 4 + 5 = 9, the cell that the tests wait
 * for.
 */
const TABLE = {
  slice: {
    rows: [{ uniqueName: 'Team' }],
    columns: [{ uniqueName: '[Measures]' }],
    measures: [{ uniqueName: 'Days', aggregation: 'sum' }],
  },
};
/**
 * A function instead of one shared response, because the body of a `Response` can be read only
 * once.
 */
const refusal = () =>
  Response.json({ errors: [{ message: 'The service rests' }] }, { status: 500 });

/** The service's responses, by a part of the address. */
const createAnswers = () => ({
  // The order of these keys matters, as an address can contain several of them. `/settings` is
  // also part of `/settings/7`, so it has to come last.
  execution: (): unknown => ({
    header: { columns },
    body: { rows: [{ values: ['North', 4] }, { values: ['South', 5] }] },
    meta: { is_last_page: true, total_rows: 2 },
  }),
  'export-settings': (): unknown => ({ exportable: true, export_types: [] }),
  'view/table': (): unknown => ({}),
  'explorer-view': (): unknown => ({
    table: TABLE,
    charts: [],
    _links: { edit_insight_explorer: '/' },
  }),
  'settings/7': (): unknown => ({
    id: 7,
    settings: { fields: ['Team', 'Days'] },
    report: { id: 'TIME_OFF', title: 'Time off', columns },
  }),
  '/settings': (): unknown => ({ saved_settings: [] }),
});

/**
 * Spreading `answers` twice has two effects: the first spread puts its keys in front, and the last
 * one restores the values that the usual responses have overwritten.
 */
async function open(answers: Record<string, () => unknown> = {}) {
  // The given responses come first, since the first key that is part of the URL is used.
  const all = { ...answers, ...createAnswers(), ...answers };
  const requests = fakeService(({ url }) => {
    // Looks the response up anew for each request, so later changes to `all` take effect. An
    // address without a matching key gets an empty object. Responses and promises are passed on as
    // they are, which lets a test set a status or hold a response back.
    const answer = Object.entries(all).find(([part]) => url.includes(part))?.[1]() ?? {};
    return answer instanceof Response || answer instanceof Promise ? answer : Response.json(answer);
  });
  const screen = await render(<InsightsExplorer reportKey="TIME_OFF" settingsId={7} />);
  return { all, requests, screen };
}
/**
 * Without `exact`, “Save” would also match “Save as” and “Save table”.
 */
const find = (name: string) => page.getByRole('button', { name, exact: true });

test('a view that can’t be loaded says why, and can be tried again', async () => {
  let isResting = true;
  const { execution } = createAnswers();
  await open({ execution: () => (isResting ? refusal() : execution()) });
  await expect.element(page.getByRole('alert')).toHaveTextContent('The service rests');
  // The button needs rows, and none have been loaded yet.
  await expect.element(find('Save as')).toBeDisabled();
  isResting = false;
  await find('Try again').click();
  await expect.element(page.getByRole('gridcell', { name: '9' })).toBeInTheDocument();
});

test('rows that come later don’t hide why a view can’t be loaded', async () => {
  // Holds the rows back until the request for the view has failed and its reason is visible.
  const rows = Promise.withResolvers<Response>();
  const { requests } = await open({ execution: () => rows.promise, 'explorer-view': refusal });
  const reason = page.getByRole('alert');
  await expect.element(reason).toHaveTextContent('The service rests');
  // Makes sure that the rows were requested at all. Otherwise, the test would pass without any
  // rows coming late.
  await vi.waitFor(() => expect(requests.some(({ url }) => /execution/.test(url))).toBe(true));
  rows.resolve(Response.json(createAnswers().execution()));
  // Nothing should change, so there is nothing to wait for. The pause gives the page time to
  // render the rows, should it do so wrongly.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(reason).toBeVisible();
});

test('a view without rows says why there are none', async () => {
  const message = { type: 'INFO', label: 'Nobody was away.' };
  await open({
    execution: () => ({ header: { columns }, body: {}, meta: { is_last_page: true } }),
    'explorer-view': () => ({ explore: { header: { info: { message } } } }),
  });
  await expect.element(page.getByText('Nobody was away.')).toBeVisible();
});

test('what can’t be read of a view takes nothing else along', async () => {
  const { 'settings/7': read } = createAnswers();
  const { report, ...view } = read() as { report: object };
  // Puts null where records, a subtitle or a list of templates are expected. The table and the
  // title must still appear.
  await open({
    'export-settings': () => ({ exportable: true, export_types: [null, { type: 'CSV' }] }),
    'explorer-view': () => ({
      table: { slice: { ...TABLE.slice, rows: [null, ...TABLE.slice.rows] }, formats: [null] },
      charts: [null],
      explore: { header: { title: { value: 'Who was away?' }, subtitle: null } },
      _links: { edit_insight_explorer: '/' },
    }),
    'settings/7': () => ({ ...view, report: { ...report, templates: null } }),
  });
  await expect.element(page.getByRole('gridcell', { name: '9' })).toBeInTheDocument();
  await expect.element(page.getByRole('heading', { name: 'Who was away?' })).toBeVisible();
});

test('it is told when not all rows have come', async () => {
  // With these separators, 70000 is written as 70.000. The only page brings 2 rows and claims to
  // be the last one, so the loaded rows stay below the total.
  User.set({ locale: { group_separator: '.', decimal_separator: ',' } });
  const { execution } = createAnswers();
  await open({
    execution: () => ({
      ...(execution() as object),
      meta: { is_last_page: true, total_rows: 70_000 },
    }),
  });
  await expect.element(page.getByText(/Only 2 of 70.000 rows/)).toBeVisible();
});

test('a refused save leaves the changes unsaved; saved ones can be lost no more', async () => {
  let isResting = true;
  await open({ 'view/table': () => (isResting ? refusal() : {}) });
  await expect.element(find('Save')).toBeDisabled();
  // This click changes the table, which is what enables “Save”.
  await page.getByRole('columnheader', { name: 'Sum of Days' }).getByRole('button').click();
  await expect.poll(() => DirtyStateService.isDirty).toBe(true);
  await find('Save').click();
  await expect.element(page.getByText('The service rests')).toBeVisible();
  await find('OK').click();
  // Checked after the message is closed, so neither the refusal nor closing its message may have
  // cleared the unsaved state.
  expect(DirtyStateService.isDirty).toBe(true);
  isResting = false;
  await find('Save').click();
  await expect.element(page.getByText('The table is saved.')).toBeVisible();
  await find('OK').click();
  // Polls, since the state is cleared only after the page has rendered again.
  await expect.poll(() => DirtyStateService.isDirty).toBe(false);

  // Changes the table, and shows a chart in its place. Saving the table doesn't save this chart.
  await page.getByRole('columnheader', { name: 'Sum of Days' }).getByRole('button').click();
  await find('Charts').click();
  await page.getByText('Vertical bar', { exact: true }).click();
  await find('Save table').click();
  await expect.element(page.getByText(/keep the chart, choose “Save chart”/)).toBeVisible();
});

// Both responses have the status 404, but only the first explains itself in JSON. In the second
// case, the missing view can be recognized by the list under `/settings`, which is empty.
test.each([
  [
    'the service says so',
    () => Response.json({ errors: [{ message: 'The view 7 doesn’t exist.' }] }, { status: 404 }),
  ],
  ['it is no longer listed', () => new Response('<h1>Not found</h1>', { status: 404 })],
])(
  'a view that others have deleted is saved as a new one, with table and charts: %s',
  async (_, gone) => {
    const createChart = (id: number, name: string) => ({
      id,
      name,
      chart: { type: 'bar' },
      slice: {},
      visible: false,
    });
    const charts = [createChart(4, 'Days'), createChart(5, 'Teams')];
    // The address of the charts also contains `explorer-view`, so the longer key has to come
    // first.
    const { all, requests } = await open({
      'explorer-view/charts': () => [createChart(9, 'Of the standard view')],
      'explorer-view': () => ({ table: TABLE, charts, _links: { edit_insight_explorer: '/' } }),
    });
    await expect.element(page.getByRole('gridcell', { name: '9' })).toBeInTheDocument();

    const { 'settings/7': read } = createAnswers();
    // From here on, view 7 is gone. The service reads the same object, so the open page meets the
    // new responses when it saves. The new view gets the id 8 and already has a chart, 9, which
    // isn’t among the copied ones.
    Object.assign(all, {
      'settings/7': gone,
      'explorer-view/charts': () =>
        requests.at(-1)?.method === 'POST'
          ? Response.json({}, { status: 201, headers: { location: '/charts/12' } })
          : [createChart(9, 'Of the standard view')],
      '/settings': () => ({ ...(read() as object), id: 8, saved_settings: [] }),
    });
    await find('Save as').click();
    await page.getByRole('textbox', { name: 'Name' }).fill('Mine');
    await page.getByRole('dialog').getByRole('button', { name: 'Save', exact: true }).click();
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();

    // Keeps the order in which the requests were sent, and cuts each address down to the part
    // behind the report’s key.
    const sent = await Promise.all(
      requests
        .filter(({ method, url }) => method === 'POST' && /settings/.test(url))
        .map(async (request) => [
          new URL(request.url).pathname.split('TIME_OFF')[1],
          await request.json(),
        ]),
    );
    const newCharts = '/settings/8/insight-explorer-view/charts';
    // The view has to be created first, since its id 8 is part of the other addresses. Then chart
    // 9 is deleted, and the two charts of the open view are added in their order. The lists must
    // have the same length, so one more POST to the settings would fail the test.
    expect(sent).toMatchObject([
      [
        '/settings',
        {
          name: 'Mine',
          original_settings_id: -1,
          settings: { fields: ['Team', 'Days'] },
          insight_explorer_config: { slice: { measures: TABLE.slice.measures } },
        },
      ],
      [`${newCharts}/actions/delete`, { chartIds: [9] }],
      [newCharts, { name: 'Days' }],
      [newCharts, { name: 'Teams' }],
    ]);
  },
);

test('a question asks about changes that were made beside its panel', async () => {
  // Rejects as if the user chose to stay, so the page doesn’t navigate during the test.
  const leavePage = vi.spyOn(LeaveGuard, 'leavePage').mockRejectedValue(undefined);
  const portal = document.createElement('div');
  // The constant has one character in front of the id, as a selector does.
  portal.id = PORTAL_IDS.GLOBAL_PANEL_PORTAL.slice(1);
  document.body.append(portal);
  await open({
    'explorer-view': () => ({ table: TABLE, _links: { edit_insight_explorer: '/' } }),
    'settings/7': () => ({
      id: 7,
      settings: { fields: ['Team', 'Days'] },
      report: { id: 'TIME_OFF', title: 'Time off', columns, templates: ['who'] },
    }),
    'generate-report-view': () => 12,
    '/templates': () => ({ templates: [{ name: 'who', title: 'Who?' }] }),
  });
  // Clicks by script, since the panel covers the table on this small page.
  const press = async (button: Locator) => {
    // Waits for the button first, because `element()` throws if there is none yet.
    await expect.element(button).toBeInTheDocument();
    (button.element() as HTMLElement).click();
  };
  await press(find('Guided analysis'));
  await press(find('Who?'));
  // The table changes only after the panel has opened. A dirty state that was read at the opening
  // would still be false in the check below.
  await press(page.getByRole('columnheader', { name: 'Sum of Days' }).getByRole('button'));
  await expect.element(find('Save')).toBeEnabled();
  await press(find('Show me the answer'));
  await vi.waitFor(() => expect(leavePage).toHaveBeenCalledWith({ isDirty: true }));
  // The panel and its portal are outside the rendered component, so they have to be cleaned up
  // here.
  GlobalPanelService.close();
  portal.remove();
});

test('no page is asked for once one has left', async () => {
  // The executor of the promise runs at once, so `finish` is the real resolver before any request
  // can call it.
  let finish = () => {};
  const isAsked = new Promise<void>((resolve) => {
    finish = resolve;
  });
  const { execution } = createAnswers();
  const { requests, screen } = await open({
    execution: () => {
      finish();
      // Two of four rows and no last page: the explorer would have to ask for another page if it
      // stayed open.
      return { ...(execution() as object), meta: { is_last_page: false, total_rows: 4 } };
    },
  });
  await isAsked;
  await screen.unmount();
  // Leaves time for a second request that must not come.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(requests.filter(({ url }) => url.includes('execution'))).toHaveLength(1);
});
