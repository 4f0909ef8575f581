/*
 * Runs the table container in a real browser page and checks what users can do with it: saving,
 * resizing, filtering, choosing fields and layout, and turning the table into a chart. `open`
 * renders the container inside a small parent that keeps the state a real page would keep, and
 * returns the table's API and the save mocks. Tests act through the visible controls by name, or
 * change the table through its API to see whether the view follows. Most waits are retrying
 * assertions, because the table and its popups update asynchronously.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import type { PivotChartRecord } from '../contract/chartRecords';
import type { SavedTableView } from '../contract/tableRecords';
import { copyInSight } from '../files/copyInSight';
import { createTestData, createTestTable, TEST_TABLE_VIEW } from '../table/createTestTable';
import { PopupsService } from '../table/PopupsService';
import { InsightsExplorerTableContainer } from './InsightsExplorerTableContainer';
import type { ExploreViewType } from './InsightsExplorerTableToolbar';

setUpPopupPage();
// Set anew before each test, so that numbers are formatted alike whatever ran earlier.
beforeEach(() => {
  User.set({
    locale: { group_separator: ',', decimal_separator: '.', currency_code: 'EUR' },
  });
});

const EXPORT_SETTINGS = {
  exportable: true,
  exportTypes: [
    { type: 'EXCEL', display_name: 'Excel' },
    { type: 'PDF', display_name: 'PDF' },
    { type: 'IMAGE', display_name: 'Image' },
  ],
};

interface PageProps {
  tableViewData?: SavedTableView;
  isReadOnly?: boolean;
  charts?: PivotChartRecord[];
}

/**
 * Without `tableViewData` the table starts empty, which makes the container ask for fields unless
 * it is read-only.
 */
async function open({ tableViewData, isReadOnly, charts = [] }: PageProps = {}) {
  // Created outside `Page`, so that re-rendering keeps the same instance and a test can change the
  // table through it.
  const tableApi = createTestTable({ tableViewData: tableViewData ?? null });
  const reportData = createTestData(400);
  const onSavePivotTable = vi.fn<(table: SavedTableView) => void>();
  const onSaveChart = vi.fn<(chart: PivotChartRecord) => void>();
  const Page = () => {
    const [viewType, setViewType] = useState<ExploreViewType>('grid');
    const [isContentDirty, setIsContentDirty] = useState(false);
    const [isPivotTableEmpty, setIsPivotTableEmpty] = useState(!tableViewData);
    return (
      <InsightsExplorerTableContainer
        tableApi={tableApi}
        reportData={reportData}
        tableViewData={tableViewData}
        isReadOnly={isReadOnly}
        charts={charts}
        onSaveChart={onSaveChart}
        viewType={viewType}
        isContentDirty={isContentDirty}
        isPivotTableEmpty={isPivotTableEmpty}
        exportSettings={EXPORT_SETTINGS}
        onSetViewType={setViewType}
        onToggleFullScreen={() => {}}
        onSetIsContentDirty={setIsContentDirty}
        onSetIsPivotTableEmpty={setIsPivotTableEmpty}
        onSetIsReportCompleted={() => {}}
        onToggleSpotlight={() => {}}
        onSavePivotTable={(table) => {
          // Clearing the flag after the call disables the save button again, as a successful save
          // would.
          onSavePivotTable(table);
          setIsContentDirty(false);
        }}
      />
    );
  };
  await render(<Page />);
  return { tableApi, onSavePivotTable, onSaveChart };
}

/**
 * An exact name is needed, as "Save" would otherwise also match longer names that contain it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const press = (name: string) => userEvent.click(button(name), { timeout: 3000 });
const choose = (name: string) =>
  userEvent.click(page.getByRole('menuitem', { name, exact: true }), { timeout: 3000 });

/**
 * Opens a menu and returns the text of its buttons in order, with disabled ones marked. Separators
 * aren't buttons, so they don't appear. The menu stays open, so the caller can choose an item next
 * or has to close it.
 */
async function listMenu(name = 'Actions') {
  await press(name);
  const list = page.getByRole('menu');
  await expect.element(list).toBeVisible();
  return [...list.element().querySelectorAll('button')].map(
    ({ textContent, disabled }) => textContent.trim() + (disabled ? ' (disabled)' : ''),
  );
}

test('changes of the table and of its height are saved together', async () => {
  const { tableApi, onSavePivotTable } = await open({ tableViewData: TEST_TABLE_VIEW });
  await expect.element(button('Save')).toBeDisabled();
  const place = document.querySelector('#analyticsTable');
  // A height of 8 steps: 100 + 8 × 50 = 500 px.
  expect(place?.clientHeight).toBe(500);
  await press('Actions');
  await choose('Adjust size');
  await press('Shorter');
  // One step less is 7, so 100 + 7 × 50 = 450 px. The saved view below stores the 7, not the
  // pixels.
  expect(place?.clientHeight).toBe(450);
  // Changes the table itself through its API, so that one save has to contain both this and the
  // new height.
  tableApi.setAllOpen('rows', true);
  await press('Save');
  expect(onSavePivotTable).toHaveBeenCalledTimes(1);
  expect(onSavePivotTable.mock.calls[0]?.[0]).toMatchObject({
    contentHeight: 7,
    slice: { expands: { rows: { isOpen: true } } },
  });
  await expect.element(button('Save')).toBeDisabled();
});

/** The visible cells, each with its position in the scrolling box. */
function listCells(box: HTMLElement) {
  const sight = box.getBoundingClientRect();
  return [...box.querySelectorAll('th, td')].flatMap((cell) => {
    const { left, top, right, bottom } = cell.getBoundingClientRect();
    // The comparisons are strict, so a cell that only touches the edge doesn't count, while one
    // that is partly visible does.
    const isInSight =
      right > sight.left && left < sight.right && bottom > sight.top && top < sight.bottom;
    // Relative to the box and in whole pixels, so that the original and the copy can be compared
    // wherever they stand. A cell at 120.4, 30.2 in a box at 20, 10 gives "100,20".
    const place = [left - sight.left, top - sight.top].map(Math.round);
    return isInSight ? `${cell.textContent} ${place}` : [];
  });
}

test('a picture shows the table as it is scrolled, and nothing else', async () => {
  const { tableApi } = await open({ tableViewData: TEST_TABLE_VIEW });
  // Opening all rows and columns makes the table larger than its box, without which there would be
  // nothing to scroll.
  tableApi.setAllOpen('rows', true);
  tableApi.setAllOpen('columns', true);
  await expect.element(page.getByText('Ravi Patel')).toBeInTheDocument();
  const box = document.querySelector<HTMLElement>('.c-pivot-grid');
  const table = box?.querySelector('table');
  if (!box || !table) throw new Error('There is no table');
  box.scrollTo(333, 77);
  // The copy depends on the scroll position, so it is made only once the box has reached it.
  await vi.waitFor(() => expect(box.scrollTop).toBe(77));
  const copy = copyInSight(box, table);
  const cells = listCells(box);
  // Guards the comparison below, which would also pass if both lists were empty.
  expect(cells.length).toBeGreaterThan(30);
  expect(listCells(copy)).toEqual(cells);
  // The copy has to leave out most of the cells out of sight, not merely hide them.
  expect(copy.querySelectorAll('td').length).toBeLessThan(table.querySelectorAll('td').length / 2);
  // Takes the copy out of the page, so that later queries don't find its cells.
  copy.remove();
});

test('who may only read can export, and nothing else', async () => {
  await open({ tableViewData: TEST_TABLE_VIEW, isReadOnly: true });
  await expect.element(button('Edit fields')).toBeDisabled();
  await expect.element(button('Save')).toBeDisabled();
  // The size items are missing because the menu leaves them out when it is disabled.
  expect(await listMenu()).toEqual(['Export']);
  await choose('Export');
  // Waiting for Excel first proves that the submenu is open, so the check for PDF can't pass
  // merely because nothing is shown yet.
  await expect.element(page.getByRole('menuitem', { name: 'Excel' })).toBeVisible();
  await expect.element(page.getByRole('menuitem', { name: 'PDF' })).not.toBeInTheDocument();
});

test('an empty table that one may only read says so, and asks for nothing', async () => {
  // Spying on the prototype catches the call on whichever instance the container uses. It is
  // restored at the end, as later tests share that prototype.
  const openFieldsList = vi.spyOn(PopupsService.prototype, 'openFieldsListPopup');
  await open({ isReadOnly: true });
  await expect.element(page.getByText('No table yet')).toBeVisible();
  // Checked after the message is visible, when the container has already rendered its empty state.
  expect(openFieldsList).not.toHaveBeenCalled();
  openFieldsList.mockRestore();
});

test('an empty table asks for its fields, once by itself', async () => {
  await open();
  await expect.element(page.getByRole('dialog', { name: 'Edit fields' })).toBeVisible();
  await press('Cancel');
  // After Cancel the dialog has to stay closed. From here on, only the button opens it.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await press('Create table');
  for (const name of ['Department', 'Hours']) {
    await userEvent.click(page.getByRole('checkbox', { name, exact: true }));
  }
  await press('Apply');
  await expect.element(page.getByText('Support')).toBeVisible();
  await expect.element(button('Create table')).not.toBeInTheDocument();
  await expect.element(button('Save')).toBeEnabled();
});

test('a metric that was made in an empty table shows, though the rest was cancelled', async () => {
  const { tableApi } = await open();
  await expect.element(page.getByRole('dialog', { name: 'Edit fields' })).toBeVisible();
  // Added directly through the API while the dialog is open, so Cancel drops the choice of fields
  // but not this metric.
  tableApi.addCalculatedMeasure({
    uniqueName: 'Double',
    caption: 'Double',
    formula: 'sum("Hours")',
  });
  await press('Cancel');
  await expect.element(button('Create table')).not.toBeInTheDocument();
  await expect.element(page.getByText('Double')).toBeVisible();
});

test('the layout changes with Apply, and only if something was chosen', async () => {
  await open({ tableViewData: TEST_TABLE_VIEW });
  const openLayout = async () => {
    await press('Actions');
    await choose('Layout options');
    await expect.element(page.getByRole('dialog')).toBeVisible();
  };
  // The first round applies without choosing anything, which mustn't count as a change. The second
  // round chooses options and must enable saving.
  await openLayout();
  await press('Apply');
  await expect.element(button('Save')).toBeDisabled();
  await openLayout();
  // A click needs a single match, so `first` picks one of the radios called "None".
  await userEvent.click(page.getByRole('radio', { name: 'None' }).first());
  await userEvent.click(page.getByRole('radio', { name: /Classic/ }));
  await press('Apply');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await expect.element(page.getByText('Total', { exact: true })).not.toBeInTheDocument();
  await expect.element(button('Save')).toBeEnabled();
});

test('each field of the filters leads to all of them', async () => {
  const { tableApi } = await open({ tableViewData: TEST_TABLE_VIEW });
  tableApi.setFilter('Project', { members: ['Website'] });
  // The filter icon appears only after the toolbar has rendered again, so the check is repeated
  // until it does.
  await vi.waitFor(() =>
    expect(button('Project').element().querySelector('.icon-filter')).not.toBeNull(),
  );
  await press('Project');
  const panel = page.getByRole('dialog', { name: 'Filters' });
  await expect.element(panel.getByRole('combobox', { name: 'Project' })).toHaveValue('Website');
});

test('the head of a field opens its filter, and what is set counts as a change', async () => {
  const { tableApi } = await open({ tableViewData: TEST_TABLE_VIEW });
  await press('Filter Department');
  await userEvent.click(page.getByRole('checkbox', { name: 'Sales' }));
  await press('Apply');
  // Looks at the table's own filter and not just at the dialog, to show that Apply has reached it.
  expect(tableApi.getFilter('Department')?.members).not.toContain('Sales');
  await expect.element(button('Save')).toBeEnabled();
});

const CHART_SLICE = {
  rows: [{ uniqueName: 'Department' }],
  measures: [{ uniqueName: 'Hours', aggregation: 'sum' }],
};

test('a chart of the table offers the fields that it has no room for, and follows the table', async () => {
  // A chart shows one field per axis. Year comes first among the columns, so Month is the one left
  // out.
  const columns = ['WorkDateSplit.Year', 'WorkDateSplit.Month', '[Measures]'].map((uniqueName) => ({
    uniqueName,
  }));
  const { tableApi, onSaveChart } = await open({
    tableViewData: { slice: { ...CHART_SLICE, columns } },
  });
  await press('Charts');
  await choose('Vertical bar');
  // The pattern allows neither a comma nor a full stop before "Month", so it matches only if a
  // single field is listed.
  await expect.element(page.getByText(/^Not in this chart: [^,.]*Month\)?\./)).toBeVisible();
  await userEvent.click(page.getByRole('button', { name: /^Show .*Month/ }));
  // A chart of months shows their years as well, so no field is missing.
  await expect.element(page.getByText(/^Not in this chart/)).not.toBeInTheDocument();
  const { slice } = tableApi.getReport();
  const rows = [{ uniqueName: 'Project' }, { uniqueName: 'Department' }];
  // With Project ahead of Department, the chart shows Project and has to offer Department instead.
  tableApi.setReport({ ...tableApi.getReport(), slice: { ...slice, rows } });
  await expect.element(button('Show Department')).toBeVisible();
  const drawn = () => document.querySelector('#ieTableChart')?.textContent;
  // "Website" belongs to Project, so finding it shows that the chart was drawn again with the new
  // rows.
  await vi.waitFor(() => expect(drawn()).toContain('Website'));
  // Several series are saved with the legend that names them.
  await press('Actions');
  await choose('Save chart for later');
  expect(onSaveChart.mock.lastCall?.[0].displaySettings?.visibility?.legend).toBe(true);
});

test('the table becomes a chart, which follows it and is saved as it is', async () => {
  const { tableApi, onSaveChart } = await open({ tableViewData: { slice: CHART_SLICE } });
  await press('Charts');
  await choose('Vertical bar');
  await vi.waitFor(() => expect(document.querySelector('#ieTableChart svg')).not.toBeNull());
  await press('Actions');
  await choose('Edit chart');
  const panel = page.getByRole('dialog', { name: 'Edit chart' });
  // The typed title has to replace the name that would otherwise be generated from the metric and
  // the field.
  await userEvent.fill(panel.getByRole('textbox', { name: 'Title' }), 'Hours of all');
  await userEvent.click(panel.getByRole('button', { name: 'Save', exact: true }));
  await expect.element(panel).not.toBeInTheDocument();
  await press('Actions');
  await choose('Save chart for later');
  // `visible` is false because the chart was saved for later and not added to the page.
  expect(onSaveChart.mock.lastCall?.[0]).toMatchObject({
    name: 'Hours of all',
    visible: false,
    chart: { type: 'column' },
    slice: { rows: [{ uniqueName: 'Department', name: 'Department' }] },
    displaySettings: { visibility: { metricsTitle: true } },
  });

  await press('Charts');
  await choose('Bubble');
  // One metric and one field aren't enough for this type, so a message takes the place of the
  // chart.
  await expect.element(page.getByText(/add dimensions/)).toBeVisible();
  // With a message shown, only the two saving items are disabled. The last item comes from the
  // table's own menu, which follows the chart's items.
  expect(await listMenu()).toEqual([
    'Save chart for later (disabled)',
    'Add chart to page (disabled)',
    'Edit chart',
    'Export',
    'Adjust size',
  ]);
  // Closes the menu that `listMenu` left open.
  await userEvent.keyboard('{Escape}');
  // Three metrics give the bubble chart enough to draw, so the message has to give way without the
  // type being chosen again.
  tableApi.setReport({
    ...tableApi.getReport(),
    slice: {
      ...CHART_SLICE,
      measures: ['Hours', 'Cost', 'Entries'].map((uniqueName) => ({
        uniqueName,
        aggregation: 'sum',
      })),
    },
  });
  await vi.waitFor(() => expect(document.querySelector('#ieTableChart svg')).not.toBeNull());
  // Going back to the table clears the chart type, and the grid has to return.
  await press('Table');
  await expect.element(page.getByRole('treegrid')).toBeVisible();
});
