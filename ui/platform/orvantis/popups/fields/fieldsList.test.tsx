/*
 * Drives the fields dialog in a browser by keyboard and mouse, and finds its parts by role and
 * label. Each test starts with `open`, which waits for the dialog and returns the table together
 * with the `onApply` mock. Most steps are then checked by the texts of the list items in an area,
 * and by which element has the focus. What reaches the table is read from its report, which the
 * dialog's layout changes only on Apply.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import { createTestTable } from '../../table/createTestTable';
import { createWideTable } from './createWideTable.example';
import { openFieldsList } from './openFieldsList';

setUpPopupPage();
// Without this, the mocked question about unsaved changes would still answer itself in later
// tests.
afterEach(() => void vi.restoreAllMocks());

/**
 * Without an argument, the table starts with no fields in its rows and metrics. Tests that move
 * existing fields pass a filled table.
 */
async function open(table = createTestTable({ tableViewData: null })) {
  const onApply = vi.fn();
  await openFieldsList({ tableApi: table, onApply });
  await expect.element(page.getByRole('dialog', { name: 'Edit fields' })).toBeVisible();
  return { table, onApply };
}

const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Reads the list once and doesn't wait, so callers wrap it in `vi.waitFor` where the list may
 * still be rendering.
 */
const items = (area: string) =>
  [...page.getByRole('region', { name: area }).element().querySelectorAll('li')].map(
    ({ textContent }) => textContent,
  );

/** Opens the menu with which the focused field can be moved by keyboard, and selects one of its items. */
async function choose(entry: string) {
  await userEvent.keyboard('{Enter}');
  const action = page.getByRole('menuitem', { name: entry, exact: true });
  await expect.element(action).toBeVisible();
  // Walks down until the item has the focus, so a test needn't know its place in the menu. If the
  // focus never gets there, the test ends by its timeout.
  while (document.activeElement !== action.element()) await userEvent.keyboard('{ArrowDown}');
  await userEvent.keyboard('{Enter}');
}

test('by keyboard alone an empty table gets its fields, and the focus stays with them', async () => {
  const { table, onApply } = await open();
  await expect.element(button('Apply')).toBeDisabled();
  const department = page.getByRole('checkbox', { name: 'Department' });
  (department.element() as HTMLElement).focus();
  // Space ticks the checkbox. Department isn't numeric, so `toggleField` puts it into the rows.
  await userEvent.keyboard(' ');
  expect(items('Rows')).toEqual(['Department']);

  // Arrow keys move the focus from row to row, and to the "Move" button next to the checkbox.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowDown}');
  await expect.element(page.getByRole('checkbox', { name: 'Hours' })).toHaveFocus();
  // The space adds Hours to the metrics with its first free aggregation, the sum. The arrow then
  // goes to the button beside the checkbox.
  await userEvent.keyboard(' {ArrowLeft}');
  // This takes Hours from the list of all fields a second time. The sum is in use by now, so the
  // new metric gets the next free aggregation, the count.
  await choose('Move to Metrics');
  await expect.element(button('Move Hours')).toHaveFocus();
  expect(items('Metrics')).toEqual(['Sum of Hours', 'Count of Hours']);

  (button('Move Count of Hours').element() as HTMLElement).focus();
  await choose('Move up');
  await expect.element(button('Move Count of Hours')).toHaveFocus();
  await expect.element(page.getByText('Count of Hours: Metrics, 1 of 2')).toBeInTheDocument();
  await choose('Remove');
  // After a removal the focus must go to a neighbour, or keyboard users would lose their place.
  await expect.element(button('Move Sum of Hours')).toHaveFocus();
  // The button exists twice, in the list of all fields and in the rows. The last one belongs to
  // the rows.
  (button('Move Department').last().element() as HTMLElement).focus();
  await choose('Remove');
  // The rows are empty now, so there is no neighbour and the area itself takes the focus.
  await expect.element(page.getByRole('region', { name: 'Rows' })).toHaveFocus();
  await userEvent.click(department);

  await userEvent.click(button('Apply'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(table.getReport().slice).toMatchObject({
    rows: [{ uniqueName: 'Department' }],
    measures: [{ uniqueName: 'Hours', aggregation: 'sum' }],
  });
  expect(onApply).toHaveBeenCalledWith([{ uniqueName: 'Hours', aggregation: 'sum' }], true);
});

test('a field is dragged to its place, and out again', async () => {
  await open(createTestTable());
  // `what` names the area and the field, such as "Rows: Employee". The area is needed because a
  // field's label can also stand in the list of all fields.
  const drag = async (what: string, to: string, targetPosition?: { x: number; y: number }) => {
    const source = page.getByRole('region', { name: what.split(': ')[0] });
    const label = source.getByTitle(what.split(': ')[1] ?? '', { exact: true }).first();
    const target = page.getByRole('region', { name: to });
    await userEvent.dragAndDrop(label, target, { targetPosition, steps: 10 });
  };
  // Drag and check are repeated together, so an attempt that missed its place is followed by
  // another one.
  await vi.waitFor(async () => {
    await drag('Rows: Employee', 'Rows', { x: 20, y: 46 });
    expect(items('Rows')).toEqual(['Employee', 'Department']);
    // One drag alone can take seconds on a busy machine.
  }, 20_000);
  await drag('All fields: Overtime', 'Metrics');
  expect(items('Metrics')).toContain('Sum of Overtime');
  // Dropping a field on the list of all fields takes it out of its area.
  await drag('Filters: Project', 'All fields');
  expect(items('Filters')).toEqual([]);
});

test('Escape asks once something has changed, and nothing reaches the table', async () => {
  // The question is answered with "cancel" at once, so the dialog stays open after Escape and the
  // test can go on.
  const ask = vi
    .spyOn(leaveDialogs, 'unsavedChanges')
    .mockImplementation(({ onCancel }) => onCancel());
  const { table, onApply } = await open(createTestTable());
  const before = table.getReport();
  await userEvent.click(page.getByRole('checkbox', { name: 'Overtime' }));
  // While the user drags a field, Escape only cancels the dragging.
  const [dragged, at] = [page.getByText('Project').first(), { clientX: 50, clientY: 50 }];
  const event = { bubbles: true, buttons: 1 };
  // The events are sent by hand because the drag must stay unfinished: there is no `mouseup`, so
  // Escape arrives while the field is still being dragged.
  await vi.waitFor(async () => {
    dragged.element().dispatchEvent(new MouseEvent('mousedown', { ...event, ...at }));
    document.dispatchEvent(new MouseEvent('mousemove', { ...event, clientX: 90, clientY: 90 }));
    await vi.waitFor(() => expect(document.querySelector('.c-fields-list__dragged')).toBeTruthy());
  });
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(document.querySelector('.c-fields-list__dragged')).toBeNull());
  expect(ask).not.toHaveBeenCalled();
  // Nothing is being dragged any more, so this Escape is meant for the dialog. It asks because
  // Overtime was ticked before.
  await userEvent.keyboard('{Escape}');
  expect(ask).toHaveBeenCalled();
  await userEvent.click(button('Cancel'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(table.getReport()).toEqual(before);
  expect(onApply).not.toHaveBeenCalled();
});

test('a metric is made above the list, which keeps its place', async () => {
  const { table } = await open();
  await userEvent.click(page.getByRole('checkbox', { name: 'Hours' }));
  await userEvent.click(button('Add calculated metric').first());
  const popup = page.getByRole('dialog', { name: 'Calculated metric' });
  await userEvent.fill(popup.getByRole('textbox', { name: 'Metric name' }), 'Pay per hour');
  await userEvent.click(popup.getByRole('button', { name: 'Cost (Sum)' }));
  await userEvent.click(popup.getByRole('button', { name: '÷' }));
  await userEvent.click(popup.getByRole('button', { name: 'Apply' }));
  const formula = popup.getByRole('textbox', { name: 'Formula' });
  await expect.element(popup.getByText('The formula isn’t complete.')).toBeVisible();
  await expect.element(formula).toHaveFocus();
  // The caret stands behind `sum("Cost") / `, which has 14 characters: 11 for the sum, a space,
  // the slash and another space. The next piece is therefore inserted where the formula breaks
  // off.
  expect((formula.element() as HTMLTextAreaElement).selectionStart).toBe(14);

  await userEvent.click(popup.getByRole('button', { name: 'Hours (Sum)' }));
  await expect.element(popup.getByText('The formula isn’t complete.')).not.toBeInTheDocument();
  await userEvent.click(popup.getByRole('button', { name: 'Apply' }));
  await expect.element(popup).not.toBeInTheDocument();
  expect(items('Metrics')).toEqual(['Sum of Hours', 'Pay per hour']);
  // The dialog lists Hours first, but the table doesn't have it yet, as the layout hasn't been
  // applied. The calculated metric is stored at once, so it is the table's first.
  expect(table.getReport().slice.measures?.[0]).toMatchObject({
    formula: 'sum("Cost") / sum("Hours") ',
    caption: 'Pay per hour',
  });
});

test('of 300 fields one finds the last, and passes all by one key', async () => {
  await open(createWideTable());
  // The table's own fields come on top of the 300 generated ones.
  await vi.waitFor(() => expect(items('All fields').length).toBeGreaterThan(300));
  (page.getByRole('searchbox').element() as HTMLElement).focus();
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByRole('checkbox').first()).toHaveFocus();
  // The long list is a single stop for Tab: the next one leads out of it, to the Project field
  // that stands in an area.
  await userEvent.keyboard('{Tab}');
  await expect.element(button('Move Project').last()).toHaveFocus();
  // The captions run from "Cost center 1" to "Cost center 300", and just one contains this text.
  await userEvent.fill(page.getByRole('searchbox'), 'center 299');
  await vi.waitFor(() => expect(items('All fields')).toEqual(['Cost center 299']));
});
