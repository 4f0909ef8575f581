/*
 * Tests choosing, creating, editing and deleting cost center lists in a browser, against a fake
 * service that keeps its lists and members in this module. The tests steer that service through
 * flags that delay, drop or lose its responses, then check what the user sees and which requests
 * were sent. The state is shared, so `beforeEach` has to set it up again for each test.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { reportLookupSlot } from '../../../../../components/lookupsReportBased/LookupReportOnDemand';
import { setUpPopupPage } from '../../../../../components/popups/fakePage';
import { fakeService } from '../../../../../core/http/fakeService';
import { leaveDialogs } from '../../../../../core/unsavedChanges/leaveDialogs';
import { CostCenterListSelect } from './CostCenterListSelect';
import { openListEditor } from './openListEditor';

setUpPopupPage();
const onChange = vi.fn();
let lists: { id: number; name: string; _links: object }[] = [];
let members: number[] = [];
let requests: Request[] = [];
/** If set, the service responds to the next change of a list only after this function is called. */
let answerChange: (() => void) | undefined;
/** Whether the service ignores the next change of a list and responds with an empty body. */
let isChangeDropped = false;
/**
 * Whether the service responds with an empty body when the members of a list are read.
 */
let areMembersSilent: boolean;
/** Whether the service makes all changes to cost center lists, but its responses are lost. */
let areAnswersLost = false;

beforeEach(() => {
  User.set({ company: { id: 42, toggles: [] } });
  const _links = { edit: 'edit', delete: 'delete' };
  // North may be edited and deleted, while Audited has no links and so allows neither.
  lists = [
    { id: 1, name: 'North', _links },
    { id: 2, name: 'Audited', _links: {} },
  ];
  members = [];
  answerChange = undefined;
  areAnswersLost = false;
  isChangeDropped = false;
  areMembersSilent = false;
  requests = fakeService(async (request) => {
    const { url, method } = request;
    // Without an id in the address this is `NaN`, which is falsy, so such a GET request ends at
    // the last response, the one with all lists.
    const id = Number(/lists\/(\d+)/.exec(url)?.[1]);
    // The two checks for items come before the check of `id`, because an address of items may
    // contain the id of its list as well.
    if (method === 'GET' && url.includes('/items/')) {
      if (areMembersSilent) return new Response('');
      return Response.json({ items: members.map((member) => ({ id: member })) });
    }
    if (url.includes('/items?')) {
      const { cost_centers } = await request.json();
      if (isChangeDropped) {
        isChangeDropped = false;
        return new Response('');
      }
      // A test sets any function to have the change held. Here it is replaced by `resolve`, so the
      // test's later call lets the response go. The members are added only after that.
      if (answerChange) await new Promise<void>((resolve) => (answerChange = resolve));
      members.push(...cost_centers.map((each: { id: number }) => each.id));
      return areAnswersLost ? Response.error() : Response.json({});
    }
    // Has to come before the plain POST below, which would create a list instead of deleting one.
    if (method === 'POST' && request.headers.get('X-HTTP-Method-Override') === 'DELETE') {
      lists = lists.filter((list) => list.id !== id);
      return areAnswersLost ? Response.error() : Response.json({});
    }
    if (method === 'POST') {
      const { name } = await request.json();
      lists = [...lists, { id: 3, name, _links }];
      if (areAnswersLost) return Response.error();
      // The body is empty, so the new list's id, 3, can only be learned from the `location`
      // header.
      return Response.json({}, { status: 201, headers: { location: '/lists/3' } });
    }
    if (method === 'DELETE') {
      lists = lists.filter((list) => list.id !== id);
      return areAnswersLost ? Response.error() : Response.json({});
    }
    if (id) {
      // A deleted list gets a 404, which is how a lost response to a deletion can still be told
      // from a failed one.
      const list = lists.find((each) => each.id === id);
      return list ? Response.json(list) : Response.json({}, { status: 404 });
    }
    return Response.json({ list: lists });
  });
  // Replaces the report of cost centers with one button that selects number 7. Its text shows
  // whether the editor passes any selected rows back.
  reportLookupSlot.load = async () => ({
    default: ({ selectedRows, onChangeSelectedRows }) => (
      <button type="button" onClick={() => onChangeSelectedRows?.([{ value: 7, name: 'Seven' }])}>
        {selectedRows?.length ? 'Seven is chosen' : 'Choose seven'}
      </button>
    ),
  });
});
afterEach(() => {
  // Forgets the calls of the shared `onChange`, then puts back what the tests spied on, such as
  // `console.error`.
  vi.clearAllMocks();
  vi.restoreAllMocks();
});

/**
 * The match is exact, as `Save` would otherwise also find `Save and close`.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
const nameField = page.getByRole('textbox', { name: 'Name' });
/**
 * Reads each change as its action, the name sent and the number of cost centers, such as `['add',
 * 'North 2', 1]`. It clones the requests because a body can be read only once, and tests may call
 * this repeatedly.
 */
const readChanges = () =>
  Promise.all(
    requests
      .filter(({ url }) => url.includes('/items?'))
      .map(async (request) => {
        const { name, cost_centers } = await request.clone().json();
        return [request.url.split('action=')[1], name, cost_centers.length];
      }),
  );

/**
 * Keeps the chosen id as a real owner of the field would, so that a choice or a deletion shows in
 * the field.
 */
function Field({ listId: first }: { listId?: number }) {
  const [listId, setListId] = useState<number | string | undefined>(first);
  return (
    <CostCenterListSelect
      index={1}
      displayName="Department"
      listId={listId}
      permissions={{ canView: true, canAdd: true, canEdit: true }}
      onChange={(choice) => {
        onChange(choice);
        setListId(choice.listId);
      }}
    />
  );
}
const field = page.getByRole('combobox', { name: 'Department' });

test('only the name that was sent counts as saved', async () => {
  members = [5];
  const onRefreshList = vi.fn();
  openListEditor({ listId: 1, listName: 'North', ccIndex: 1, canEdit: true, onRefreshList });
  await nameField.fill('North 2');
  await page.getByRole('tab', { name: 'Available' }).click();
  await press('Choose seven');
  // Only marks the next change as one to hold; the fake service puts the real function here.
  answerChange = () => {};
  await press('Add to list');
  // The request must have left with `North 2` before the name is changed again below.
  await vi.waitFor(async () => expect(await readChanges()).toEqual([['add', 'North 2', 1]]));
  await page.getByRole('tab', { name: 'Selected' }).click();
  await nameField.fill('North 3');
  answerChange();
  answerChange = undefined;
  // Number 5 was there before and 7 has been added, which makes two.
  await expect.element(page.getByRole('tab', { name: 'Selected (2)' })).toBeVisible();
  expect(onRefreshList).not.toHaveBeenCalled();
  await press('Save and close');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // `North 3` was typed during the request, so it still counts as unsaved and closing sends it,
  // with no cost centers.
  expect((await readChanges()).at(-1)).toEqual(['remove', 'North 3', 0]);
  expect(onRefreshList).toHaveBeenCalledOnce();
});

test('what is ticked to be added is added by closing, too', async () => {
  openListEditor({ listId: 1, listName: 'North', ccIndex: 1, canEdit: true });
  await press('Choose seven');
  await press('Save and close');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(await readChanges()).toEqual([['add', 'North', 1]]);
});

test('what is ticked to be added can’t be removed, and is still ticked after a look at the other tab', async () => {
  members = [5];
  openListEditor({ listId: 1, listName: 'North', ccIndex: 1, canEdit: true });
  // Waits for the members, since loading them may switch to the `Selected` tab by itself.
  await expect.element(page.getByRole('tab', { name: 'Selected (1)' })).toBeVisible();
  await page.getByRole('tab', { name: 'Available' }).click();
  await press('Choose seven');
  await page.getByRole('tab', { name: 'Selected' }).click();
  // Each tab has its own selection, so number 7 doesn't count as selected here.
  await expect.element(page.getByRole('button', { name: 'Remove from list' })).toBeDisabled();
  await page.getByRole('tab', { name: 'Available' }).click();
  await expect.element(page.getByText('Seven is chosen')).toBeVisible();
});

test('what was ticked stays until the list has it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  openListEditor({ listId: 1, listName: 'North', ccIndex: 1, canEdit: true });
  await press('Choose seven');
  // The service answers without adding number 7. The check that follows an empty response doesn't
  // find it in the list, so the user sees an error and the selection stays.
  isChangeDropped = true;
  await press('Add to list');
  await expect.element(page.getByText('Your change wasn’t saved.')).toBeVisible();
  await press('OK');
  await expect.element(page.getByText('Seven is chosen')).toBeVisible();
  // This time the change works but reading the members again doesn't, so the count of 1 comes from
  // the editor's own update.
  areMembersSilent = true;
  await press('Add to list');
  await expect.element(page.getByRole('tab', { name: 'Selected (1)' })).toBeVisible();
  await expect.element(page.getByText('Choose seven')).toBeVisible();
});

test('closing asks about a new name, unless the old one is back', async () => {
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges');
  // Answers the question by staying in the editor. If the last closing below asked again, the
  // dialog would remain open and the test would fail.
  ask.mockImplementation(({ onCancel }) => onCancel());
  members = [5];
  openListEditor({ listId: 1, listName: 'North', ccIndex: 1, canEdit: true });
  await nameField.fill('South');
  const close = page.getByRole('button', { name: 'Close', exact: true });
  await close.click();
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  await nameField.fill('');
  await page.getByRole('tab', { name: 'Available' }).click();
  await expect.element(nameField).toBeVisible();
  await nameField.fill('North');
  await close.last().click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(await readChanges()).toEqual([]);
});

test('a list is made where it is chosen, and the field no longer names one that is deleted', async () => {
  await render(<Field listId={1} />);
  await expect.element(field).toHaveValue('North');
  await press('Browse Department');
  await press('Create new');
  await press('Save');
  await expect.element(page.getByText('Name is required.').first()).toBeVisible();
  await nameField.fill('Harbor');
  await press('Save');
  await expect.element(page.getByText('Edit “Harbor”')).toBeVisible();
  // Closes the editor that opened after saving, which leaves the table with the new list.
  await userEvent.keyboard('{Escape}');
  await page.getByRole('row', { name: 'Harbor' }).getByRole('radio').click();
  expect(onChange).toHaveBeenLastCalledWith({ index: 1, listId: 3 });
  await expect.element(field).toHaveValue('Harbor');

  await press('Browse Department');
  await page.getByRole('row', { name: 'Harbor' }).getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect.element(page.getByText('Delete Harbor?')).toBeVisible();
  await press('Delete');
  await expect.element(page.getByRole('row', { name: 'Harbor' })).not.toBeInTheDocument();
  // The deleted list was the selected one, so the field is emptied as well.
  expect(onChange).toHaveBeenLastCalledWith({ index: 1, listId: undefined });
  await expect.element(field).toHaveValue('');
});

test('lists that were made or deleted are shown as they are, though the answer got lost', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(({ onOk }) => onOk());
  // From here on, the service carries out each change but the response fails.
  areAnswersLost = true;
  await render(<Field listId={1} />);
  await press('Browse Department');
  await press('Create new');
  await nameField.fill('Harbor');
  await press('Save');
  const harbor = page.getByRole('row', { name: 'Harbor' });
  await expect.element(harbor).toBeInTheDocument();
  await expect.element(nameField).toHaveValue('Harbor');
  await expect.element(page.getByText('nothing will be there twice')).toBeVisible();
  areAnswersLost = false;
  // The list exists since the first attempt. The fake service adds a list for every POST that
  // creates one, so sending it again would leave two named Harbor, which the count below rules
  // out.
  await press('Save');
  await expect.element(page.getByText('Edit “Harbor”')).toBeVisible();
  areAnswersLost = true;
  await press('Choose seven');
  await press('Add to list');
  await expect.element(page.getByRole('tab', { name: 'Selected (1)' })).toBeVisible();
  // The lost response is settled by reading the list again, which finds number 7 in it, so no
  // error appears.
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
  await userEvent.keyboard('{Escape}');
  expect(lists.filter(({ name }) => name === 'Harbor')).toHaveLength(1);

  await harbor.getByRole('radio').click();
  await press('Browse Department');
  await harbor.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await press('Delete');
  await expect.element(harbor).not.toBeInTheDocument();
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
  expect(onChange).toHaveBeenLastCalledWith({ index: 1, listId: undefined });
});

test('a chosen list whose name can’t be loaded still reads as chosen, and can be taken away', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Every request fails from now on, so the field can only fall back on the id.
  fakeService(() => Response.json({}, { status: 500 }));
  await render(<Field listId={4711} />);
  await expect.element(field).toHaveValue('4711');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await press('Clear');
  expect(onChange).toHaveBeenLastCalledWith({ index: 1, listId: undefined });
  await expect.element(field).toHaveValue('');
});
