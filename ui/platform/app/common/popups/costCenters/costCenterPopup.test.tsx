/*
 * Runs the cost center popup and its inline tree in a real browser page against a simulated
 * service. The service answers requests for the tree from a small fixture: two branches at the
 * root, and two thousand cost centers below a branch. Module variables let a test make the service
 * fail or hold back a branch, and `beforeEach` resets them before each test. The report in the
 * list view is replaced by a single button, and results are read from the shared `onCCSelect`
 * mock.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { CostCenterPopupProps } from '../../../../components/costCenters/costCenterPopupSlot';
import { reportLookupSlot } from '../../../../components/lookupsReportBased/LookupReportOnDemand';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { fakeService } from '../../../../core/http/fakeService';
import { Device } from '../../../../core/shell/Device';
import { leaveDialogs } from '../../../../core/unsavedChanges/leaveDialogs';
import { CostCenterProvider } from '../../../../services/costCenters/CostCenterProvider';
import { CostCenterPopup } from './CostCenterPopup';
import { InlineCostCenterTree } from './tree/InlineCostCenterTree';
import '../../../../components/styles/index.css';

setUpPopupPage();
const onCCSelect = vi.fn();
/**
 * While this is true, every request is answered with status 500 and the message "Try later.".
 */
let isDown = false;
/** The simulated service sends branches of the tree only after this promise has settled. */
let isHeld: Promise<void> | undefined;
let requests: Request[] = [];

/**
 * Ids divisible by 1000 can't be chosen. Among 1000 to 2999 those are 1000 and 2000, which leaves
 * 1998 that can.
 */
const leaf = (id: number) => ({ id, name: `Project ${id}`, level: 2, selectable: id % 1000 > 0 });
/**
 * `name` and `display_name` differ on purpose, so that the tests can tell which of the two is
 * handed over as the label.
 */
const branches = [1, 2].map((id) => ({
  id,
  name: `Region ${id}`,
  display_name: `Region ${id}, all`,
  level: 1,
  selectable: true,
  hasChildren: true,
}));

beforeEach(() => {
  User.set({ company: { toggles: [] } });
  isDown = false;
  isHeld = undefined;
  // The returned array collects the requests of the current test, and `countTrees` counts in it.
  requests = fakeService(async ({ url }) => {
    if (isDown) return Response.json({ errors: [{ message: 'Try later.' }] }, { status: 500 });
    if (!url.includes('/tree')) return Response.json({});
    const parentId = Number(new URL(url).searchParams.get('parentId'));
    // A negative parent id asks for the root. It is answered before the wait below, so holding
    // back a branch never delays the first rows.
    if (parentId < 0) return Response.json({ id: -1, level: 0, children: branches });
    await isHeld;
    const children = Array.from({ length: 2000 }, (_, index) => leaf(1000 + index));
    // The answer describes the first branch whichever branch was asked for, and marks it as not
    // selectable. The counts expected below still include Region 1, so they rest on the row that
    // came with the root.
    return Response.json({ ...branches[0], selectable: false, children });
  });
  // Stands in for the list's report: its one button selects a row with the numeric value 7,
  // replacing the rows selected before.
  reportLookupSlot.load = async () => ({
    default: ({ onChangeSelectedRows }) => (
      <button type="button" onClick={() => onChangeSelectedRows?.([{ value: 7, name: 'Seven' }])}>
        Choose seven
      </button>
    ),
  });
});
afterEach(() => {
  // `onCCSelect` is shared by all tests, so its calls must be cleared, or the next "called once"
  // would count them too. The second call puts back the methods that a test spied on.
  vi.clearAllMocks();
  vi.restoreAllMocks();
});

const open = (props: Partial<CostCenterPopupProps> = {}) =>
  ViewPopupService.showPopup({
    id: 'popup',
    componentElement: (
      <CostCenterPopup
        costCenterProvider={new CostCenterProvider({ costCenterIndex: 1 })}
        isSearchAvailable
        isTreeAvailable
        isMultiSelect
        ccParams={{}}
        onCCSelect={onCCSelect}
        {...props}
      />
    ),
  });
const countTrees = () => requests.filter(({ url }) => url.includes('/tree')).length;
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
/** Selects the first branch with all cost centers below it. */
const chooseAll = async () => {
  await page.getByRole('button', { name: 'Actions' }).first().click();
  await page
    .getByRole('menuitemradio', { name: 'All' })
    .or(page.getByRole('menuitem', { name: 'All' }))
    .click();
};
const showView = (name: string) => page.getByRole('tab', { name }).click();

test('by keyboard alone: a branch opens, one deep inside is ticked, and applied', async () => {
  open({ isDefaultList: false });
  const region = page.getByRole('row', { name: 'Region 1' });
  await expect.element(region).toBeVisible();
  (region.element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowRight}');
  await expect.element(region).toHaveAttribute('aria-expanded', 'true');
  // End goes to the last row, Region 2, and the arrow up from there to Project 2999, the last
  // child of the opened Region 1. The space then ticks it.
  await userEvent.keyboard('{End}{ArrowUp}{ }');
  await expect.element(page.getByRole('row', { name: 'Project 2999' })).toBeVisible();
  await expect.element(page.getByRole('row', { name: 'Project 2999' })).toHaveFocus();
  // The whole cost center tree is a single tab stop, however many controls its rows contain.
  await userEvent.tab();
  // The first Tab leaves the tree and the second reaches the button that Enter presses to apply. A
  // further tab stop inside the tree would break this count.
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  expect(onCCSelect).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      view: 'treeView',
      selectedCCs: new Set([2999]),
      center: expect.objectContaining({ name: 'Project 2999' }),
    }),
  );
});

test('a branch of thousands is ticked in one step, but for what can’t be chosen', async () => {
  open({ isDefaultList: false });
  await page.getByRole('button', { name: 'Region 1' }).first().click();
  await expect.element(page.getByRole('row', { name: 'Project 1001' })).toBeVisible();
  // More than 2000 rows are open at this point, so a count below 100 proves that just a part of
  // them is rendered.
  expect(page.getByRole('row').elements().length).toBeLessThan(100);
  await page.getByRole('checkbox', { name: 'Region 1' }).click();
  // 1999 is the branch itself plus its 1998 selectable children. The comma is optional because
  // number formats differ.
  await expect.element(page.getByText(/^Selected: 1,?999$/)).toBeVisible();
  await press('Apply');
  const [{ selectedCCs }] = onCCSelect.mock.lastCall ?? [{}];
  expect([selectedCCs.size, selectedCCs.has(2000)]).toEqual([1999, false]);
});

test('"All" brings a closed branch, and Apply waits for it', async () => {
  open({ isDefaultList: false, selectedItems: new Set([2]) });
  await chooseAll();
  // Region 2 was selected beforehand, so the 1999 of Region 1 make 2000. Region 1 was never opened
  // here, so its children have to be loaded for this.
  await expect.element(page.getByText(/^Selected: 2,?000$/)).toBeVisible();
  await press('Apply');
  expect(onCCSelect).toHaveBeenCalledOnce();
});

test('"All" also counts for a branch that is already on its way', async () => {
  open({ isDefaultList: false });
  const row = page.getByRole('row', { name: 'Region 1' });
  await expect.element(row).toBeVisible();
  // The promise must be in place before the click, because the service looks at `isHeld` when the
  // request arrives. Its executor runs at once, so `answer` is already the real resolver when it
  // is called.
  let answer = () => {};
  isHeld = new Promise((resolve) => (answer = resolve));
  await row.getByRole('button', { name: 'Region 1' }).first().click();
  // Chosen while the children are still held back. The choice has to be remembered until
  // `answer()` lets them through.
  await chooseAll();
  answer();
  await expect.element(page.getByText(/^Selected: 1,?999$/)).toBeVisible();
});

test('a list is offered all of a branch that it doesn’t hold', async () => {
  const choose = vi.fn();
  // Holds 1001 to 2998, which is all the children except the first and the last.
  const held = new Set(Array.from({ length: 1998 }, (_, index) => 1001 + index));
  const tree = (ids: Set<number>) => (
    <InlineCostCenterTree
      ccIndex={1}
      selectedRows={[]}
      onSelectedRowChange={choose}
      selectedCostCenterIds={ids}
    />
  );
  const { rerender } = await render(tree(held));
  await expect.element(page.getByRole('row', { name: 'Region 1' })).toBeVisible();
  await chooseAll();
  await vi.waitFor(() => expect(choose).toHaveBeenCalledOnce());
  // Of the children, 1000 and 2999 are missing from the list, and the branch itself, 1, is missing
  // too. Here 1000 is offered although the service marks it as not selectable, unlike in the
  // popup.
  expect(choose.mock.lastCall?.[0].map(({ value }: { value: number }) => value)).toEqual([
    1, 1000, 2999,
  ]);
  // Now the list holds all 2000 children, so nothing is left below Region 1 and its row can no
  // longer be expanded.
  await rerender(tree(new Set([...held, 1000, 2999])));
  await expect
    .element(page.getByRole('row', { name: 'Region 1' }))
    .not.toHaveAttribute('aria-expanded');
});

test('a tree that doesn’t come says why, and comes with the next try', async () => {
  isDown = true;
  open();
  await showView('Tree');
  await expect.element(page.getByText('Try later.')).toBeVisible();
  isDown = false;
  await press('Try again');
  await expect.element(page.getByRole('row', { name: 'Region 2' })).toBeVisible();
  // The second failure concerns a single branch. The message appears, but the rows that are
  // already loaded must stay.
  isDown = true;
  await page.getByRole('button', { name: 'Region 2' }).first().click();
  await expect.element(page.getByText('Try later.')).toBeVisible();
  await expect.element(page.getByRole('row', { name: 'Region 2' })).toBeVisible();
  // Switching to the list and back must not request the tree again, so the count is taken before
  // the switch and compared after it.
  const count = countTrees();
  await showView('List');
  await showView('Tree');
  expect(countTrees()).toBe(count);
});

test.each(['List', 'Tree'])('closing asks about what is chosen in the %s', async (view) => {
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges');
  // Answers the question by cancelling, so the popup stays open and Apply can still be pressed.
  ask.mockImplementation(({ onCancel }) => onCancel());
  open();
  await showView(view);
  if (view === 'List') await press('Choose seven');
  else await page.getByRole('checkbox', { name: 'Region 1' }).click();
  await press('Cancel');
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  await press('Apply');
  expect(onCCSelect).toHaveBeenCalledOnce();
  // After Apply there is nothing left to ask about: the popup closes, and the count of questions
  // stays at one.
  ViewPopupService.close('popup');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(ask).toHaveBeenCalledOnce();
});

test('what is ticked in the list is ticked in the tree, and Apply hands over both', async () => {
  open({ selectedCCRows: [{ value: '2', name: 'Region 2, all' }] });
  await press('Choose seven');
  await showView('Tree');
  const region = (id: number) => page.getByRole('checkbox', { name: `Region ${id}` });
  await expect.element(region(1)).toBeVisible();
  // The tree shows what the user selected in the list: cost center 7 in place of region 2.
  await expect.element(region(2)).not.toBeChecked();
  // Adds 1 to the 7 that came from the list. The fixture's tree has no cost center 7, yet it
  // counts, which makes two.
  await region(1).click();
  await expect.element(page.getByText('Selected: 2')).toBeVisible();
  await press('Apply');
  expect(onCCSelect.mock.lastCall?.[0].selectedCCs).toEqual(new Set([7, 1]));

  // The same choice is handed over in another form by each view: a set of ids from the tree, and
  // rows with names from the list. The mock doesn't close the popup, so both can be applied in
  // turn.
  await showView('List');
  await press('Apply');
  expect(onCCSelect.mock.lastCall?.[0].selectedCCs).toEqual([
    { value: 7, name: 'Seven' },
    { value: 1, name: 'Region 1, all' },
  ]);
});

test('on a phone, a tap on a search result adds it to what is chosen', async () => {
  vi.spyOn(CostCenterProvider.prototype, 'costCenterSearch').mockResolvedValue({
    costCenters: [{ id: 8, name: 'Eight' }],
    exceedLimit: false,
  });
  vi.spyOn(Device, 'isForceMobileView').mockReturnValue(true);
  // The rows and the ids overlap: 5 is in both and must appear once, while 6 has no row and so
  // comes without a name. With string keys, the found 8 is added as "8".
  open({
    rowKeyType: 'string',
    selectedCCRows: [{ value: '5', name: 'Five' }],
    selectedItems: new Set([5, 6]),
  });
  await press('Eight');
  expect(onCCSelect).toHaveBeenCalledExactlyOnceWith({
    view: 'searchView',
    selectedCCs: [
      { value: '5', name: 'Five' },
      { value: '6', name: undefined },
      { value: '8', name: 'Eight' },
    ],
  });
});

// With a single choice there is no Apply button, and each click reports directly. The list reports
// an array with one row, the tree one object with an id and a label.
test('one cost center is handed over at once', async () => {
  open({ isMultiSelect: false });
  await press('Choose seven');
  expect(onCCSelect).toHaveBeenLastCalledWith({
    view: 'listView',
    selectedCCs: [{ value: 7, name: 'Seven' }],
  });
  await showView('Tree');
  await page.getByRole('radio', { name: 'Region 2' }).click();
  expect(onCCSelect).toHaveBeenLastCalledWith({
    view: 'treeView',
    selectedCCs: { object_id: 2, label: 'Region 2, all' },
  });
  await expect.element(page.getByRole('button', { name: 'Apply' })).not.toBeInTheDocument();
});

test('where one level is wanted, there is only the tree', async () => {
  open({ isSameCCLevelsRequired: true });
  await expect.element(page.getByRole('row', { name: 'Region 1' })).toBeVisible();
  // The tree's row is already visible without a click on a tab, and the one remaining tab is the
  // tree's.
  expect(page.getByRole('tab').elements()).toHaveLength(1);
});

test('only the newest search is answered, whichever answer comes last', async () => {
  let answerFirst = () => {};
  const search = vi.spyOn(CostCenterProvider.prototype, 'costCenterSearch');
  search.mockImplementation(async (text) => {
    // Holds back just the answer to "no", so that it arrives after the answer to "north".
    if (text === 'no') await new Promise<void>((resolve) => (answerFirst = resolve));
    return { costCenters: [{ id: 1, name: `Found by “${text}”` }], exceedLimit: false };
  });
  vi.spyOn(Device, 'isForceMobileView').mockReturnValue(true);
  open();
  const field = page.getByRole('searchbox').or(page.getByPlaceholder('Search'));
  await field.fill('no');
  // Waits until the first search has really started. Otherwise the field could be overwritten
  // before "no" was ever sent, and nothing would be overtaken.
  await vi.waitFor(() => expect(search).toHaveBeenLastCalledWith('no'));
  await field.fill('north');
  await expect.element(page.getByText('Found by “north”')).toBeVisible();
  answerFirst();
  // Gives the late answer time to reach the page. Without the pause, the last check could pass
  // before a wrong result had been drawn.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(page.getByText('Found by “north”')).toBeVisible();
});
