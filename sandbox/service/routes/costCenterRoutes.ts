/*
 * Answers lookups in the trees of cost centers and manages the lists saved from them. The trees
 * come from `getTree` and `nestCostCenters` by index and are only read here, while the lists and
 * each account's preferred view are kept in `service.data`. Handlers that change a list get it
 * through `getOwnList`, which refuses fixed lists; those that only read use `getList`. Names pass
 * `checkName` before anything is stored, so a refused request leaves the lists as they were.
 */
import { type Request, Router } from 'express';
import { listNodes, nestCostCenters, toAnswer } from '../data/costCenterNodes';
import { type CostCenterList, getTree } from '../data/costCenters';
import { selectRows } from '../lists';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';

/** How many cost centers a saved list can hold. */
const LIST_LIMIT = 300;
/** The index of a cost center tree whose branches the service sends inside the tree's top node. */
const WRAPPED_TREE = 1;

/** The trees of cost centers, and the lists that people save of them. */
export function costCenterRoutes(service: Service) {
  const router = Router();
  const { sessions } = service;

  router.get('/ui/lookup/cost-center', (request, response) => {
    const { index, view_type } = request.query;
    const { costCenters } = getTree(index);
    const { account_id } = sessions.require(request);
    const path = '/ta/rest/ui/lookup/cost-center';
    // An account that hasn't stored a choice for this view type gets `true`. A tree without cost
    // centers gets no search link: its length of 0 is spread, which adds nothing.
    response.json({
      is_default_list: service.data.costCenterViews.get(`${account_id} ${view_type}`) ?? true,
      _links: {
        ...(costCenters.length && { search: `${path}/search?index=${Number(index)}` }),
        tree: `${path}/tree?index=${Number(index)}`,
      },
    });
  });

  router.put('/ui/lookup/cost-center/cc-default-view', (request, response) => {
    const { view_type, is_default_list } = request.body;
    const { account_id } = sessions.require(request);
    // Anything but a real `true`, including a missing value, is stored as `false`.
    service.data.costCenterViews.set(`${account_id} ${view_type}`, is_default_list === true);
    response.json({});
  });

  router.get('/ui/lookup/cost-center/search', (request, response) => {
    const { index, id, list } = request.query;
    // Without a `list` in the query, `held` is falsy and nothing is filtered by list. With the ID
    // of a list that doesn't exist, the set is empty, so the search finds nothing instead of
    // everything.
    const held = list && new Set(service.data.costCenterLists.get(Number(list))?.costCenterIds);
    const found = getTree(index).costCenters.filter(
      (costCenter) =>
        (id === undefined || costCenter.id === Number(id)) && (!held || held.has(costCenter.id)),
    );
    const { rows, total } = selectRows(found, request.query, ['display_name']);
    response.json({ cost_centers: rows, _total_count: total });
  });

  router.get('/ui/lookup/cost-center/tree', (request, response) => {
    const { index, parentId, lazyLoad } = request.query;
    const { name } = getTree(index);
    const nodes = nestCostCenters(Number(index));
    // The top node stands for the tree itself and can't be selected. Its ID of -1 also works as
    // `parentId`, with the same result as leaving that out.
    const top = { id: -1, name, level: 0, selectable: false, hasChildren: nodes.length > 0 };
    if (parentId === undefined || parentId === '-1') {
      const children = nodes.map((node) => toAnswer(node, 1, lazyLoad !== 'true'));
      response.json({ ...top, children });
      return;
    }
    // Looks only at the entries of `nodes` themselves, not at what is nested in them.
    const parent = nodes.find(({ id }) => id === Number(parentId));
    if (!parent) throw notFound(`The cost center ${parentId}`);
    const branch = toAnswer(parent, 1, true);
    response.json(Number(index) === WRAPPED_TREE ? { ...top, children: [branch] } : branch);
  });

  router.get('/ui/lookup/cost-center/lists/:key', (request, response) => {
    // Turns a key such as "COST_CENTER_2" into 2. A plain "2" works as well.
    const index = Number(request.params.key.replace('COST_CENTER_', ''));
    const lists = [...service.data.costCenterLists.values()].filter(
      ({ tree_index }) => tree_index === index,
    );
    const { rows, total } = selectRows(lists.map(describeList), request.query, ['name']);
    response.json({ list: rows, _total_count: total });
  });

  const LISTS = '/v2/companies/:companyId/config/cost-centers/lists';
  router.post(LISTS, (request, response) => {
    const { name, tree_index, cost_centers } = request.body;
    const { costCenterLists } = service.data;
    // One more than the highest ID in use: lists 1 and 4 lead to 5. The 0 covers the case of no
    // lists, where `Math.max` would return `-Infinity`.
    const id = Math.max(0, ...costCenterLists.keys()) + 1;
    checkName(name, Number(tree_index));
    const costCenterIds = readIds(cost_centers);
    costCenterLists.set(id, { id, name, tree_index: Number(tree_index), costCenterIds });
    response.status(201).location(`/ta/rest${request.path}/${id}`).json({});
  });
  router.get(`${LISTS}/:id`, (request, response) => {
    response.json(describeList(getList(request)));
  });
  router.delete(`${LISTS}/:id`, (request, response) => {
    service.data.costCenterLists.delete(getOwnList(request).id);
    response.json({});
  });

  router.get('/ui/cost-centers/lists/:id/items', (request, response) => {
    const { tree_index, costCenterIds } = getList(request);
    // With `fetch_selected=false`, the answer holds the cost centers of the tree that are not in
    // the list, for example to offer them for adding. Otherwise, it holds those in the list.
    const isHeld = request.query.fetch_selected !== 'false';
    const held = new Set(costCenterIds);
    const items = listNodes(nestCostCenters(tree_index))
      .filter(({ id }) => held.has(id) === isHeld)
      .map(({ id, name, display_name }) => ({ id, name, display_name }));
    const { rows } = selectRows(items, request.query, ['display_name']);
    response.json({ items: rows, costCenterSelectionLimit: LIST_LIMIT });
  });
  router.put('/ui/cost-centers/lists/:id/items', (request, response) => {
    const list = getOwnList(request);
    const { name, cost_centers } = request.body;
    checkName(name, list.tree_index, list.id);
    const given = new Set(readIds(cost_centers));
    // Taking the given IDs out first serves both actions. For a list of 1, 2, 3 and given IDs 3
    // and 4, `others` is 1, 2: adding makes it 1, 2, 3, 4 without a duplicate, and any other
    // action leaves 1, 2.
    const others = list.costCenterIds.filter((id) => !given.has(id));
    const next = request.query.action === 'add' ? [...others, ...given] : others;
    // Must come before the assignment, so that a list that would grow too long keeps both its old
    // name and its old content.
    if (next.length > LIST_LIMIT) {
      throw refuse(`A list can hold ${LIST_LIMIT} cost centers. This would make ${next.length}.`);
    }
    Object.assign(list, { name, costCenterIds: next });
    response.json({});
  });

  const getList = ({ params: { id } }: Request<{ id: string }>) => {
    const list = service.data.costCenterLists.get(Number(id));
    if (!list) throw notFound(`The list ${id}`);
    return list;
  };
  // Every change of an existing list has to go through here, since this is where fixed lists are
  // refused.
  const getOwnList = (request: Request<{ id: string }>) => {
    const list = getList(request);
    if (list.isFixed) throw refuse(`"${list.name}" belongs to the company and can't be changed.`);
    return list;
  };
  // Names must be unique within a tree, but can recur in another one. `ownId` exempts the list
  // being changed, which could otherwise not be saved under its current name.
  const checkName = (name: unknown, treeIndex: number, ownId?: number) => {
    if (typeof name !== 'string' || !name.trim()) throw refuse('The list needs a name.');
    const isTaken = [...service.data.costCenterLists.values()].some(
      (list) => list.id !== ownId && list.tree_index === treeIndex && list.name === name,
    );
    if (isTaken) throw refuse(`There is already a list with the name "${name}".`);
  };
  return router;
}

/**
 * Converts IDs sent as text to numbers, since the sets and filters above compare strictly. A
 * missing array counts as empty.
 */
const readIds = (costCenters: { id: number | string }[] = []) =>
  costCenters.map(({ id }) => Number(id));

/**
 * A fixed list offers no links for editing or deleting, in line with the refusal in `getOwnList`.
 */
const describeList = ({ id, name, costCenterIds, isFixed }: CostCenterList) => ({
  id,
  name,
  num_items: costCenterIds.length,
  _links: isFixed ? {} : { edit: `lists/${id}`, delete: `lists/${id}` },
});
