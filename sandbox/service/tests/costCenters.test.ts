/*
 * Checks the cost center tree and the cost center lists through requests to a running sandbox. One
 * test walks the tree from its root into each branch. The other takes a single list from creation
 * to deletion, so each request there builds on what the one before has stored. The reset before
 * each test keeps them independent.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

interface Node {
  id: number;
  selectable: boolean;
  hasChildren: boolean;
  children?: Node[];
}

test('a tree comes level by level, with branches of any size', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/lookup/cost-center/tree?index=2';
  const top: Node = await browser.get(`${path}&lazyLoad=true&parentId=-1`);
  expect(top.selectable).toBe(false);
  // Lazy loading leaves `children` out of the four top nodes, so a branch that hasn't been read
  // differs from an empty one, such as the third below with its length of 0.
  expect(top.children?.map(({ children }) => children)).toEqual(Array(4).fill(undefined));
  const sizes = [];
  for (const { id } of top.children ?? []) {
    const branch: Node = await browser.get(`${path}&lazyLoad=false&parentId=${id}`);
    expect(branch.id).toBe(id);
    sizes.push(branch.children?.length);
  }
  expect(sizes).toEqual([2000, 30, 0, 897]);
  // Here node 200 arrives inside a wrapping node, whereas the branches above were themselves the
  // node asked for.
  const wrapped: Node = await browser.get('/ui/lookup/cost-center/tree?index=1&parentId=200');
  expect(wrapped.children).toMatchObject([{ id: 200, children: [{}, {}, {}] }]);
});

test('lists are made, filled, renamed and deleted, if they are one’s own', async () => {
  const browser = await TestBrowser.signIn();
  const lists = '/v2/companies/4200/config/cost-centers/lists';
  const list = { name: 'Harbor', tree_index: 1, cost_centers: [] };
  expect((await browser.call('POST', lists, { ...list, name: ' ' })).status).toBe(400);
  expect((await browser.call('POST', lists, list)).status).toBe(201);
  expect((await browser.call('POST', lists, list)).status).toBe(400);
  const { list: found } = await browser.get('/ui/lookup/cost-center/lists/COST_CENTER_1?q=harbor');
  const [{ id }] = found;
  const items = `/ui/cost-centers/lists/${id}/items`;
  await browser.call('PUT', `${items}?action=add`, { ...list, cost_centers: [{ id: 200 }] });
  // This removal names no cost centers, so only the name changes: 200 stays, and `num_items` is
  // still 1.
  await browser.call('PUT', `${items}?action=remove`, { ...list, name: 'Port' });
  expect(await browser.get(`${lists}/${id}`)).toMatchObject({ name: 'Port', num_items: 1 });
  expect(await browser.get(`${items}/?fetch_selected=true`)).toMatchObject({
    items: [{ id: 200 }],
  });
  expect((await browser.call('DELETE', `${lists}/${id}`)).status).toBe(200);
  expect((await browser.call('GET', `${lists}/${id}`)).status).toBe(404);
  expect((await browser.call('DELETE', `${lists}/3`)).status).toBe(400);
});
