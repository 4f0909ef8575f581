/*
 * Checks selections of employees, which the service keeps under an id: adding groups and lists,
 * expanding, copying, filtering and saving them. The helper open creates a selection of accounts
 * 1001 and 1002, and its put changes that selection. Steps within a test build on each other, so
 * their order matters, while the reset before each test brings back the saved lists and their ids.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

const LISTS = '/ui/lookup/general-selector-lists';
const GROUPS = [{ type_name: 'ACCOUNT_GROUP', id: '1' }];

async function open() {
  const browser = await TestBrowser.signIn();
  const { id } = (await browser.call('POST', LISTS, { value: '1001,1002' })).body;
  // Returns the body without the status, so tests that expect a refusal use browser.call instead.
  const put = async (path: string, body?: object) =>
    (await browser.call('PUT', `${LISTS}/${id}/${path}`, body)).body;
  return { browser, id, put };
}

test('a selection counts whoever belongs to it, each only once', async () => {
  const { browser, put } = await open();
  const drivers = (await put('groups/included', { groups: GROUPS })).counters;
  // The visible counters count what was picked: two single accounts and one group. The total
  // counts the people behind them.
  expect(drivers).toMatchObject({ visible_items: 2, visible_groups: 1 });
  expect(drivers.total).toBeGreaterThan(10);
  const list = await put('lists/included', { lists: [{ id: 4 }] });
  // The members of list 4 are already in the selection, so adding it leaves the total unchanged.
  expect(list).toMatchObject({ mixed_mode: true, counters: { total: drivers.total } });

  // Expanding replaces the group and the list by their people, so the single items now equal the
  // total.
  const expanded = await put('expanded');
  expect(expanded).toMatchObject({
    mixed_mode: false,
    counters: { visible_items: drivers.total, visible_groups: 0, visible_saved_lists: 0 },
  });
  // Changes in a copy of a selection don't change the original.
  const { id } = (await browser.call('POST', `${LISTS}/2/copies`)).body;
  // Excluding two of four lists leaves two in the copy, while list selection 2 still has four.
  // Promise.all keeps the order of the ids, whichever answer comes first.
  await browser.call('PUT', `${LISTS}/${id}/excluded`, { lists: [{ id: 1 }, { id: 2 }] });
  const counters = [2, id].map(async (list_id) => {
    const answer = await browser.get(`${LISTS}/${list_id}/counters`);
    return answer.counters.visible_saved_lists;
  });
  expect(await Promise.all(counters)).toEqual([4, 2]);
});

test('filters are evaluated, or refused in words', async () => {
  const { browser, id, put } = await open();
  const employer = (value: number) => ({ type: 'EmplEIN', item: { value } });
  const count = async (filter: object) => (await put('filter', { filter })).counters.total;
  // All four counts write to the same selection, so each has to finish before the next begins.
  const [all, one, none, both] = [
    await count({ type: 'NOT', children: [{ type: 'NoMatch' }] }),
    await count(employer(1)),
    await count({ type: 'AND', children: [employer(1), employer(2)] }),
    await count({ type: 'OR', children: [employer(1), employer(2)] }),
  ];
  // No one has both employers, so the filter adds nobody and the two accounts picked in open
  // remain. The negated NoMatch, in contrast, matches everyone.
  expect(none).toBe(2);
  expect(one).toBeGreaterThan(10);
  expect(both).toBeGreaterThan(one);
  expect(all).toBeGreaterThan(both);
  const first = await browser.get('/ui/chosen-employees/recalculation');
  expect(first.selection.counters.total).toBe(all - 3);

  const refused = await browser.call('PUT', `${LISTS}/${id}/filter`, {
    filter: { type: 'AND', children: [{ type: 'AccountCustom1', type_name: 'Shoe size' }] },
  });
  expect(refused.status).toBe(400);
  expect(refused.body.user_messages[0].text).toContain('"Shoe size"');
});

test('saved lists are made and changed from selections', async () => {
  const { browser, id } = await open();
  const save = () => browser.call('POST', `${LISTS}/${id}/save-as-list`, { name: 'Two' });
  expect((await save()).status).toBe(200);
  // A name can be used once, so saving the same selection again under it is refused.
  expect((await save()).status).toBe(400);
  const path = '/ui/lookup/employees/saved-lists';
  // After the reset the new list gets the id 5.
  expect(await browser.get(`${path}/5`)).toEqual({ account_ids: [1001, 1002] });
  const change = (list: number) => browser.call('PUT', `${path}/${list}`, { selector_id: id });
  // The selection replaces the content of list 1. List 2 can't be changed this way and answers
  // with 400.
  expect([(await change(1)).status, (await change(2)).status]).toEqual([200, 400]);
  expect((await browser.get(`${path}/1`)).account_ids).toEqual([1001, 1002]);
});
