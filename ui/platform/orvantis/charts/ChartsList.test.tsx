/*
 * Tests the list of charts in a real browser, over a test table. `open` renders the list inside a
 * small page that stores changes as a server would, or refuses them, and returns what was changed
 * along with a spy on data requests. The tests then act through visible names and roles, with
 * `card` and `openMenu` as shortcuts, and check the page or the recorded changes.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import type { ChartChange, PivotChartRecord } from '../contract/chartRecords';
import { createTestTable } from '../table/createTestTable';
import { ChartsListContainer } from './ChartsListContainer';

setUpPopupPage();
beforeEach(() => {
  // Numbers are written by the user's locale, so it is fixed before each test.
  User.set({ locale: { group_separator: ',', decimal_separator: '.', currency_code: 'USD' } });
});

const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };
/**
 * Width 1 and height 4 are the starting sizes from which the resizing test counts. `further`
 * overrides any of the defaults.
 */
const createChart = (id: number, name: string, further?: Partial<PivotChartRecord>) => ({
  id,
  name,
  visible: true,
  contentWidth: 1,
  contentHeight: 4,
  chart: { type: 'kpi' as const },
  slice: { rows: [{ uniqueName: 'Department' }], measures: [HOURS] },
  ...further,
});

/** Two visible charts, side by side, and a hidden one. */
const CHARTS: PivotChartRecord[] = [
  createChart(1, 'First'),
  createChart(2, 'Second'),
  createChart(3, 'Hidden', { visible: false }),
];

/**
 * A `refusal` that isn't empty makes each change fail with that text. The viewport is set first,
 * so that the layout is the same in each run.
 */
async function open({ charts = CHARTS, isReadOnly = false, refusal = '' } = {}) {
  await page.viewport(1300, 900);
  const tableApi = createTestTable();
  // The spy still calls the real method, so charts get their data while requests are counted.
  const getChartData = vi.spyOn(tableApi, 'getChartData');
  const changes: ChartChange[] = [];
  function Page() {
    const [shown, setShown] = useState(charts);
    const [spotlightId, setSpotlightId] = useState<number>();
    return (
      <ChartsListContainer
        tableApi={tableApi}
        isReadOnly={isReadOnly}
        spotlightId={spotlightId}
        {...tableApi.getDataModel()}
        charts={shown}
        exportSettings={{
          exportable: true,
          exportTypes: ['CSV', 'IMAGE', 'PDF'].map((type) => ({ type, display_name: type })),
        }}
        isChartSettingsLoading={false}
        isChartsListFullScreen={false}
        onToggleIsChartsListFullScreen={() => {}}
        onToggleSpotlight={setSpotlightId}
        onSelectCharts={() => {}}
        onUpdatePivotChart={async (changed) => {
          // Thrown in an async function, so the list sees a rejected promise. It comes before the
          // recording, and a refused change therefore touches neither `changes` nor the shown
          // charts.
          if (refusal) throw { errors: [{ message: refusal }] };
          changes.push(...changed);
          setShown((old) =>
            old.map((chart) => ({ ...chart, ...changed.find(({ id }) => id === chart.id) })),
          );
        }}
      />
    );
  }
  await render(<Page />);
  // Waits until the first data are drawn. Without this, a test could count requests or open menus
  // too early.
  await expect.element(page.getByText('Sales').first()).toBeVisible();
  return { changes, getChartData };
}

const card = (name: string) => page.getByRole('listitem').filter({ hasText: name });
const openMenu = async (name: string, ...entries: string[]) => {
  // The name of the menu's button contains the chart's name, so one chart's menu can be told from
  // another's.
  await userEvent.click(page.getByRole('button', { name: `Actions for ${name}` }));
  // Entries are clicked in the given order, so a submenu's entry follows the one that opens it.
  // The exact match keeps longer texts with the same words out.
  for (const entry of entries) await userEvent.click(page.getByText(entry, { exact: true }));
};

test('another height is that of the whole row, and only it is stored; no data are asked for', async () => {
  const { changes, getChartData } = await open();
  // Opening has already asked for data, so the count is taken here and compared at the end.
  const asked = getChartData.mock.calls.length;
  await openMenu('First', 'Adjust size');
  await userEvent.click(page.getByRole('button', { name: 'Taller' }));
  // Height goes from 4 to 5 for both charts, as they share a row. The hidden third chart isn't in
  // the list, and each change holds nothing but the `id` and the height.
  expect(changes).toEqual([
    { id: 1, contentHeight: 5 },
    { id: 2, contentHeight: 5 },
  ]);
  await userEvent.click(page.getByRole('button', { name: 'Wider' }));
  // The first two entries are the heights from above. Width belongs to one chart alone, so `Wider`
  // adds a single change, from 1 to 2.
  expect(changes.slice(2)).toEqual([{ id: 1, contentWidth: 2 }]);
  expect(getChartData.mock.calls).toHaveLength(asked);
});

test('a chart that can’t be taken off the page stays there, with the reason', async () => {
  await open({ refusal: 'The service rests' });
  await openMenu('First', 'Remove');
  await userEvent.click(page.getByRole('button', { name: 'Yes' }));
  await expect.element(page.getByText('The service rests')).toBeVisible();
  await expect.element(card('First')).toBeInTheDocument();
});

test('who may only read can export, pictures from charts', async () => {
  await open({ isReadOnly: true });
  await expect.element(page.getByRole('button', { name: 'Manage charts' })).toBeDisabled();
  // Both charts have such a button, and a locator has to match one element, hence `first()`.
  await expect
    .element(page.getByRole('button', { name: 'Shown as a chart' }).first())
    .toBeDisabled();
  await openMenu('First', 'Export');
  await expect.element(page.getByText('As image')).toBeVisible();
  // The settings allow CSV, but a reader looking at a drawn chart isn't offered it.
  await expect.element(page.getByText('As CSV')).not.toBeInTheDocument();
  await expect.element(page.getByText('Remove')).not.toBeInTheDocument();
});

test('cards are one stop for Tab, and tell more as one comes to them', async () => {
  await open({ charts: [createChart(1, 'First')] });
  const list = card('First');
  // The text sits inside the card, and the element around it is what takes the focus.
  const first = list.getByText('Development').element().parentElement;
  first?.focus();
  await userEvent.keyboard('{ArrowRight}');
  const focused = document.activeElement;
  expect(focused?.textContent).toContain('Human Resources');
  await expect.element(page.getByRole('dialog')).toHaveTextContent(/Human Resources.*Sum of Hours/);
  // The dialog with the details must not take the focus, or the arrow keys would stop moving
  // between cards.
  expect(focused).toBe(document.activeElement);
  // After the move there is still exactly one card with `tabindex` 0, so Tab enters the group once
  // and arrow keys do the rest.
  expect(document.querySelectorAll('[data-kpi-card][tabindex="0"]')).toHaveLength(1);
  await userEvent.click(list.getByText('Support'));
  await expect.element(page.getByRole('dialog')).toHaveTextContent(/Support/);
});

test('a chart turns into its numbers and back', async () => {
  await open({ charts: [createChart(1, 'First')] });
  await userEvent.click(page.getByRole('button', { name: 'Shown as a chart' }));
  await userEvent.click(page.getByText('Table', { exact: true }));
  await expect.element(page.getByRole('columnheader', { name: 'Sum of Hours' })).toBeVisible();
  // The button's name follows what is shown, so finding it under the new name also proves the
  // switch.
  await userEvent.click(page.getByRole('button', { name: 'Shown as a table' }));
  await userEvent.click(page.getByText('Chart', { exact: true }));
  await expect.element(page.getByRole('table')).not.toBeInTheDocument();
});

test('a chart over a column that is gone says so, and others stay', async () => {
  // The test table has no such field. The name stored in the slice is what the message can still
  // show.
  const rows = [{ uniqueName: 'Gone', name: 'Former job' }];
  await open({
    charts: [createChart(1, 'Old', { slice: { rows, measures: [HOURS] } }), createChart(2, 'New')],
  });
  await expect.element(card('Old').getByText(/Former job/)).toBeVisible();
  // One chart's failure must not keep its neighbour from drawing its data.
  await expect.element(card('New').getByText('Sales')).toBeVisible();
});
