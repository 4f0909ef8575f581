/*
 * Tests the narrow table in a real browser, since widths, heights and cut-off texts can be checked
 * only where there is a layout. `mount` renders the table with a state that its own actions
 * change, and returns a getter for that state. The tests then press what a user would press, and
 * compare either the page or the state. Columns without room are the recurring theme: their values
 * appear once a row is expanded.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../converters/convertersFactoryBuilder';
import { INITIAL_REPORT_STATE, ReportLoadingState, type ReportState } from '../model/ReportState';
import type { ReportColumn, ReportDataRow, ReportGroupTotal } from '../model/reportRecords';
import { type Change, GridOfState } from './GridOfState.example';
import '../../components/styles/index.css';

setUpPopupPage();
// The size is set again before each test, because one of them changes it and the next would
// otherwise inherit its width.
beforeEach(async () => {
  await page.viewport(360, 740);
  const toggles = ['REPORTS_UI_MODERNIZATION', 'REPORTS_ACTIONS_MENU'];
  // The other properties of the company are kept; only its toggles are replaced.
  User.set({ company: { ...User.company, toggles } });
});

const convert = new convertersFactoryBuilder().get() as ConvertersFactory;
const column = (name: string): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  isFixed: false,
  isVisible: true,
  sortable: true,
});
/**
 * Six columns are more than fit into 360 pixels. `Hours` comes last and has no room, so the tests
 * take a text such as `Hours of Ioana` as the sign that a row is open.
 */
const columns = ['Name', 'Team', 'Place', 'Job', 'Shift', 'Hours'].map(column);
const link = (label: string) => ({ type: 'link', properties: { label, 'spa-href': 'people/1' } });
/**
 * The name is used for three values: the description, the `Name` cell and the text of `Hours`.
 * `more` can replace any of them.
 */
const row = (rowKey: number, name: string, more: Partial<ReportDataRow> = {}): ReportDataRow => ({
  rowKey,
  rowDescription: name,
  Name: name,
  Team: 'Port',
  Place: 'Gdańsk',
  Job: 'Welder and crane mechanic',
  Hours: `Hours of ${name}`,
  __rowSelectionParams: {
    isRowSelectionEnabled: true,
    rowSelectionKeyValue: { name: 'id', value: rowKey },
  },
  ...more,
});
const rowActions = [{ label: '', default: true, converters: [link('Show hours')] }];
/**
 * Only the first row has a link and a row action. Its `Name` is an object here, while its
 * description stays plain text.
 */
const people = [row(0, 'Ioana', { Name: link('Ioana'), rowActions }), row(1, 'Björn')];

const sum = (label: string, value: string, isTotalImage = false): ReportGroupTotal => ({
  totalsName: label,
  label,
  value,
  isTotalImage,
  hasBoldValues: false,
});
/**
 * Makes the head row of a group, with two totals in one column and an image in another. `PIXEL` is
 * declared further down, which works because this function is first called after that line; an
 * earlier call would throw.
 */
const group = (rowKey: number, level: number, name: string, value: string) =>
  row(rowKey, '', {
    [name]: value,
    rowDescription: undefined,
    _groupInfo: { level, name, field_names: [name] },
    totals: {
      Hours: [sum('Sum', '16:00'), sum('Average', '8:00')],
      Job: [sum('Trend', PIXEL, true)],
    },
  });
const PIXEL = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';
/**
 * One place with two teams. A row belongs to the head it follows, whatever its own values say:
 * Björn stands under Rail although his `Team` is Port.
 */
const grouped: Partial<ReportState> = {
  groups: ['Place', 'Team'].map((name, level) => ({ level, name, field_names: [name] })),
  data: [
    group(0, 0, 'Place', 'Gdańsk'),
    group(1, 1, 'Team', 'Port'),
    row(2, 'Ioana'),
    group(3, 1, 'Team', 'Rail'),
    row(4, 'Björn'),
  ],
};

/**
 * Renders the table and gives access to its state from outside. The first values of `state` and
 * `set` only fill the time until the first render.
 */
async function mount(first: Partial<ReportState>) {
  let [state, set]: [ReportState, (change: Change) => void] = [INITIAL_REPORT_STATE, () => {}];
  function Table() {
    // Each render assigns to the outer variables, so they hold what React last rendered with.
    [state, set] = useState<ReportState>(() => ({
      ...INITIAL_REPORT_STATE,
      columns,
      loadingState: ReportLoadingState.LOADED,
      __metadata: { checkboxColumnsNames: [], hasRowSelectionColumn: true },
      show_actions_menu: true,
      ...first,
    }));
    return <GridOfState isNarrow reportId="T" state={state} convert={convert} change={set} />;
  }
  const screen = await render(<Table />);
  // The state is returned through a function, as a plain property would stay at the value it had
  // when the table was mounted.
  return { screen, getState: () => state };
}

test('a press opens a row for what has no room, but not one on its link, box or menu', async () => {
  const { screen, getState } = await mount({ data: people });
  const isOpen = () => getState().data[0]?._rowInfo?.isExpanded === true;
  await expect.element(screen.getByText('Hours of Ioana')).not.toBeInTheDocument();
  await screen.getByRole('button', { name: 'Expand Ioana' }).click();
  await expect.element(screen.getByText('Hours of Ioana')).toBeVisible();

  const name = screen.getByRole('link', { name: 'Ioana' });
  // Keeps the browser from leaving the test page. The click still reaches the link and the row
  // around it, which is what matters here.
  name.element().addEventListener('click', (event) => event.preventDefault());
  await name.click();
  const box = screen.getByRole('checkbox', { name: 'Select Ioana' });
  await box.click();
  await expect.element(box).toBeChecked();
  // A tap that just misses the checkbox doesn't expand the row.
  await userEvent.click(box.element().closest('td') as Element, { position: { x: 2, y: 2 } });
  // The button that expands the row is itself expanded by now, so `expanded: false` leaves the one
  // for the menu, whose name ends with Ioana too.
  await screen.getByRole('button', { name: /Ioana$/, expanded: false }).click();
  await page.getByText('Show hours').click();
  // The row was opened once, and the presses on the link, box and menu must have left it so.
  expect(isOpen()).toBe(true);

  // A press near the corner of the second cell meets the cell itself and not a control in it, so
  // it counts as one on the row and closes it.
  const cells = box.element().closest('tr')?.cells;
  await userEvent.click(cells?.[1] as Element, { position: { x: 4, y: 4 } });
  expect(isOpen()).toBe(false);
  await expect.element(screen.getByText('Hours of Ioana')).not.toBeInTheDocument();
});

// Each case gives the width in pixels, the columns that should keep their place, and the values
// for the two columns that must not be cut. Longer figures need more room, so at 358 pixels
// `12/31/2026` and `7:23` leave three columns, the longer values two.
test.each([
  ['one line for a name', 358, 'Since Name Hours', ['12/31/2026', '7:23']],
  ['nine digits leave out a column', 358, 'Since Name', ['31. Dezember 2026', '123.456.789,00 €']],
  ['two columns on a small phone', 328, 'Since Name', ['12/31/2026', '7:23']],
])('%s, and no figure or word of a head is cut', async (_, width, shown, [since, hours]) => {
  await page.viewport(width, 740);
  const name = 'Maria Aparecida dos Santos Albuquerque';
  const figures = { alignment: 'right', server_data_type: 'zmoney' } as const;
  const { screen } = await mount({
    data: [row(0, name, { Since: since, Hours: hours }), row(1, 'Bo', { Since: since })],
    columns: [
      { ...column('Since'), server_data_type: 'date' },
      column('Name'),
      { ...column('Hours'), ...figures, label: 'Arbeitsstunden' },
      column('Team'),
    ],
    __metadata: { checkboxColumnsNames: [], hasRowSelectionColumn: false },
    show_actions_menu: false,
  });
  const open = screen.getByRole('button', { name: `Expand ${name}` }).element();
  const cells = [...(open.closest('tr')?.cells ?? [])];
  // The button that expands the row has to sit in the last cell, after those of the columns.
  expect(cells.at(-1)).toContainElement(open as HTMLElement);
  // One more cell than there are columns, for the button: `Since Name Hours` gives 3 + 1 = 4.
  expect(cells).toHaveLength(shown.split(' ').length + 1);
  // The long name would make the row higher if it wrapped.
  expect(open.closest('tr')?.offsetHeight).toBe(44);
  const labels = [...document.querySelectorAll<HTMLElement>('th .c-ot-column__label')];
  // Every label has the height of a single line, so none of them wraps.
  expect(labels.map(({ offsetHeight }) => offsetHeight)).toEqual(labels.map(() => 20));
  // Content that is cut makes `scrollWidth` greater than `clientWidth`. The cell at index 1 is
  // left out, because the long name there may be shortened; the next check wants an ellipsis for
  // it.
  for (const whole of [...labels, ...cells.filter((_cell, index) => index !== 1)]) {
    expect(whole.scrollWidth).toBeLessThanOrEqual(whole.clientWidth);
  }
  expect(screen.getByTitle(name).element()).toHaveStyle({ textOverflow: 'ellipsis' });
});

test('the sums of a group name the groups around it, and leave it open', async () => {
  const { screen } = await mount(grouped);
  await screen.getByRole('button', { name: 'Group totals Rail' }).click();
  const panel = page.getByRole('dialog', { name: 'Group totals' });
  await expect.element(panel.getByText('Place:')).toBeVisible();
  const lines = [...panel.element().querySelectorAll('.groups-stack-list-item')];
  // The outer group comes first, then the one whose button was pressed.
  expect(lines.map(({ textContent }) => textContent)).toEqual(['Place: Gdańsk', 'Team: Rail']);
  await expect.element(panel.getByText('Sum: 16:00')).toBeVisible();
  await expect.element(panel.getByText('Average: 8:00')).toBeVisible();
  // The trend is an image and has no text to look for.
  expect(panel.element().querySelector('.report-totals-list-item img')).not.toBeNull();
  // The panel can hold more than one button of this name, and a click needs a single match.
  await panel.getByRole('button', { name: 'Close' }).last().click();
  // Björn belongs to Rail, so seeing him proves that the press on the totals didn't close that
  // group.
  await expect.element(screen.getByText('Björn')).toBeVisible();
});

// The groups start open and their rows closed. The button then goes through three steps: it opens
// the rows, closes everything, and opens the groups alone.
test('one button opens and closes groups and rows in turn', async () => {
  const { screen } = await mount(grouped);
  await screen.getByRole('button', { name: 'Expand all' }).click();
  await expect.element(screen.getByText('Hours of Björn')).toBeVisible();
  await screen.getByRole('button', { name: 'Collapse all' }).click();
  await expect.element(screen.getByText('Björn')).not.toBeInTheDocument();
  await screen.getByRole('button', { name: 'Expand groups' }).click();
  // `exact` is needed because `Hours of Björn` contains the name as well.
  await expect.element(screen.getByText('Björn', { exact: true })).toBeVisible();
  await expect.element(screen.getByText('Hours of Björn')).not.toBeInTheDocument();
  // A press on the head closes only this group; Ioana, who stands under Port, must stay.
  await screen.getByText('Rail').click();
  await expect.element(screen.getByText('Björn')).not.toBeInTheDocument();
  await expect.element(screen.getByText('Ioana')).toBeVisible();
});

// Checks the state and not only the page, as the choice and the order of rows are kept there.
test('all rows are chosen and sorted from the head', async () => {
  const { screen, getState } = await mount({ data: people });
  await screen.getByRole('checkbox', { name: 'Select all' }).click();
  expect(getState().selectedRows).toHaveLength(2);
  await screen.getByRole('button', { name: 'Sort by Name' }).click();
  // The first press on a column sorts it upwards.
  expect(getState().sorting).toEqual([{ name: 'Name', isDescending: false }]);
  const head = screen.getByRole('columnheader', { name: 'Name' });
  await expect.element(head).toHaveAttribute('aria-sort', 'ascending');
});

test('column totals have a row for each column that has any', async () => {
  // Builds the entry for one column, under the name of that column.
  const toData = (name: string, value: string, isTotalImage = false) => ({
    [name]: { name, value, isTotalImage },
  });
  const total = { hasBoldValues: true };
  // The totals cover a text, an image, an empty value, and two that share `totalsName` but not
  // their value. Both amounts of the last pair have to appear, so the name alone can't tell totals
  // apart.
  const { screen } = await mount({
    data: people,
    totals: [
      { ...total, totalsName: 'sum', label: 'Sum', data: toData('Hours', '16:00') },
      { ...total, totalsName: 'trend', label: 'Trend', data: toData('Job', PIXEL, true) },
      { ...total, totalsName: 'none', label: 'Nothing', data: toData('Team', '') },
      // The same total for the page and for the whole report
      { hasBoldValues: false, totalsName: 'EUR', label: 'Euro', data: toData('Place', '€5') },
      { ...total, totalsName: 'EUR', label: 'Euro', data: toData('Place', '€90') },
    ],
  });
  await screen.getByRole('button', { name: 'View column totals' }).click();
  const panel = page.getByRole('dialog', { name: 'Column totals' });
  await expect.element(panel.getByText('16:00')).toBeVisible();
  await expect.element(panel.getByText('€5')).toBeVisible();
  await expect.element(panel.getByText('€90')).toBeVisible();
  expect(panel.element().querySelectorAll('img')).toHaveLength(1);
  // The only total of `Team` is empty, so neither the column nor the label of that total gets a
  // line.
  await expect.element(panel.getByText('Team')).not.toBeInTheDocument();
  await expect.element(panel.getByText('Nothing')).not.toBeInTheDocument();
});

// The term comes from the `SearchText` parameter of a selector of type `TextSearch`, and the
// message must repeat it.
test('an empty table names what was searched for', async () => {
  const parameters = { SearchText: 'zzz' };
  const search = { name: 'Find', type: 'TextSearch', is_visible: true, parameters };
  const { screen } = await mount({ data: [], selectors: [search] });
  await expect.element(screen.getByText('No rows match “zzz”')).toBeVisible();
});
