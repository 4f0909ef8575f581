/*
 * Keeps selections of employees on the server, so that clients can build them step by step and
 * refer to them by id. A client creates or copies a selection, then changes what it holds or its
 * filter, and gets a fresh description after each change. `find` returns the stored selection
 * itself, so handlers change it in place. A finished selection can be saved as a list of accounts
 * or remembered as the choice of a page. `listKeys` and `toKey` turn the records of a request into
 * the keys under which a selection holds them.
 */
import { type Request, Router } from 'express';
import { checkFilter } from '../data/filterConditions';
import { languageOf, speak } from '../data/languages';
import {
  ENTITY_KINDS,
  type EntityKind,
  NOT_NEWLY_HIRED,
  NOT_NEWLY_HIRED_NAME,
  type Selection,
} from '../data/selections';
import { readCount, selectRows } from '../lists';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';
import {
  createSelection,
  describeSelection,
  expandSelection,
  getSelection,
  listEntities,
  resolveSelection,
} from '../selections';

const SELECTIONS = '/ui/lookup/general-selector-lists';
const CHOICES = '/ui/chosen-employees/:page';
const SAVED_LISTS = '/ui/lookup/employees/saved-lists/:id';

type Item = Record<string, string | number | undefined>;

/** Selections of employees. Clients load counters and pages of a selection, never all its employees. */
export function selectionRoutes(service: Service) {
  const router = Router();
  const sessionOf = (request: Request) => service.sessions.require(request as unknown as Request);
  const describe = (request: Request, selection: Selection) =>
    describeSelection(service, sessionOf(request), selection);
  const find = (request: Request) => getSelection(service, request.params.id);
  // The description is spread last, so its values win over the three above it if a name occurs in
  // both.
  const describeNew = (request: Request, selection: Selection) => ({
    id: selection.id,
    or_self: true,
    can_see_all_users: true,
    ...describe(request, selection),
  });

  router.post(SELECTIONS, (request, response) => {
    const { value = '' } = request.body ?? {};
    const selection = createSelection(service);
    // Empty parts are skipped and blanks are cut off: "12, 15," holds "12" and "15". The ids stay
    // texts, as do the keys from `toKey`; numbers in the set would never match them.
    for (const id of String(value).split(',')) if (id) selection.held.employees.add(id.trim());
    response.json(describeNew(request, selection));
  });
  router.post(`${SELECTIONS}/:id/copies`, (request, response) => {
    response.json(describeNew(request, createSelection(service, find(request))));
  });
  router.get(`${SELECTIONS}/:id/counters`, (request, response) => {
    response.json(describe(request, find(request)));
  });

  router.get(`${SELECTIONS}/:id/filter`, (request, response) => {
    response.json({ filter: speak(find(request).filter, languageOf(request)) });
  });
  router.put(`${SELECTIONS}/:id/filter`, (request, response) => {
    const selection = find(request);
    const { filter } = request.body ?? {};
    // The check comes before the assignment, so a filter that it rejects by throwing leaves the
    // old one in place.
    if (filter) checkFilter(filter);
    // A request with null or without a filter removes the filter.
    selection.filter = filter ?? undefined;
    response.json(describe(request, selection));
  });

  router.put(`${SELECTIONS}/:id/excluded`, (request, response) => {
    const { held } = find(request);
    // Takes the keys out of what the selection holds. A key that isn't held is ignored, so
    // repeating the request does no harm.
    for (const [kind, key] of listKeys(request.body)) held[kind].delete(key);
    response.json(describe(request, find(request)));
  });
  // The braces make the kind optional: the address may end in "/expanded" or in
  // "/groups/expanded". Without a kind, `expandSelection` gets undefined.
  router.put(`${SELECTIONS}/:id/{:kind/}expanded`, (request: Request, response) => {
    expandSelection(service, sessionOf(request), find(request), readParam(request, 'kind'));
    response.json(describe(request, find(request)));
  });
  router.put(`${SELECTIONS}/:id/:kind/included`, (request: Request, response) => {
    const { held } = find(request);
    // The kinds come from the body, which may hold several at once, and not from the address. Keys
    // that are already held aren't added twice.
    for (const [kind, key] of listKeys(request.body)) held[kind].add(key);
    response.json(describe(request, find(request)));
  });
  router.get(`${SELECTIONS}/:id/:kind/included`, (request: Request, response) => {
    // Looking the name up in the known kinds gives it the right type, and stops an unknown one
    // before it is used to read `held`.
    const kind = ENTITY_KINDS.find((name) => name === request.params.kind);
    if (!kind) throw notFound(`The kind ${request.params.kind}`);
    const { held } = find(request);
    // Starts from the entities that the session can list and keeps the held ones, so a held key
    // without such an entity doesn't appear in the rows.
    const all = listEntities(service, sessionOf(request), kind)
      .filter(({ key }) => held[kind].has(key))
      .map(({ record }) => record);
    const { q, sort } = request.query;
    const columns = Object.keys(all[0] ?? {}).filter((name) => name !== '_links');
    // The columns are taken from the first record. With no records there are no columns, so the
    // search and the sorting are left out rather than compared with an empty list.
    const found = selectRows(all, all.length ? { q, sort } : {}, columns as []);
    const offset = readCount('offset', request.query.offset, 0) ?? 0;
    const limit = readCount('limit', request.query.limit) ?? all.length;
    // The page is cut after searching and sorting, while the total still counts everything found.
    // With 45 rows found, an offset of 40 and a limit of 20 give 5 rows and a total of 45. Without
    // a limit, all rows from the offset on are sent.
    const rows = found.rows.slice(offset, offset + limit);
    response.json({ total: found.total, [kind]: rows });
  });

  router.post(`${SELECTIONS}/:id/save-as-list`, (request, response) => {
    const { savedEmployeeLists } = service.data;
    const { name } = request.body;
    if (typeof name !== 'string' || !name.trim()) throw refuse('The list needs a name.');
    // Deleted lists stay in the map with a mark, so their names are free again.
    if ([...savedEmployeeLists.values()].some((list) => list.name === name && !list.isDeleted)) {
      throw refuse(`There is already a list with the name "${name}".`);
    }
    // One more than the highest id so far. The 0 covers an empty map, where the first id is 1.
    // Since deleted lists still count, their ids aren't given out again.
    const id = Math.max(0, ...savedEmployeeLists.keys()) + 1;
    // Stores the accounts that the selection has now, not its filter. Employees who match the
    // filter later don't join the list by themselves.
    savedEmployeeLists.set(id, { id, name, accountIds: listAccounts(request, find(request)) });
    response.json({});
  });
  router.get(SAVED_LISTS, (request, response) => {
    response.json({ account_ids: findList(request).accountIds });
  });
  router.put(SAVED_LISTS, (request, response) => {
    const list = findList(request);
    if (list.isFixed) throw refuse(`"${list.name}" belongs to the company and can't be changed.`);
    list.accountIds = listAccounts(request, getSelection(service, request.body.selector_id));
    response.json({});
  });

  /** The selection of employees that a page shows. */
  router.get(CHOICES, (request, response) => {
    const chosen = service.data.chosenSelections.get(request.params.page);
    if (!chosen) return void response.json({ selection: null });
    const selection = getSelection(service, chosen.id);
    const description = describe(request, selection);
    // Gives false for any other filter, and spreading false below adds nothing.
    const name = selection.filter === NOT_NEWLY_HIRED && NOT_NEWLY_HIRED_NAME[languageOf(request)];
    const named = name && { display_name: `${name} (${description.counters.total})` };
    // Later parts win: a display name stored with the choice replaces the one made from the
    // filter, and the current description replaces both where names coincide.
    return void response.json({ selection: { ...named, ...chosen, ...description } });
  });
  router.put(CHOICES, (request, response) => {
    const { chosenSelections } = service.data;
    const { selection } = request.body ?? {};
    if (!selection) chosenSelections.delete(request.params.page);
    else {
      // Looks the selection up first, so the stored id is that of a selection that was found.
      const { id } = getSelection(service, selection.id);
      chosenSelections.set(request.params.page, { id, display_name: selection.display_name });
    }
    response.json({ selection });
  });

  /** Whether users can select other accounts than those of employees, which they can't here. */
  router.get('/ui/screen/tovu.program.selector.screen.UiScreen_ReportSettings', (_, response) => {
    const items = ['can_share_service_accounts', 'can_share_oauth_accounts'];
    response.json({ items: items.map((id) => ({ id, visible: false })) });
  });

  const listAccounts = (request: Request, selection: Selection) =>
    resolveSelection(service, sessionOf(request), selection).map(({ account_id }) => account_id);
  const findList = ({ params: { id } }: Request) => {
    // The map has numbers as its keys, while the address gives a text. A text that isn't a number
    // finds nothing and is reported as missing, just like a deleted list.
    const list = service.data.savedEmployeeLists.get(Number(id));
    if (!list || list.isDeleted) throw notFound(`The saved list ${id}`);
    return list;
  };
  return router;
}

const readParam = (request: Request, name: string) => {
  const value = request.params[name];
  return Array.isArray(value) ? undefined : value;
};

/** The keys of all records in a request's body, each with its kind. */
const listKeys = (body: Partial<Record<EntityKind, Item[]>> = {}) =>
  ENTITY_KINDS.flatMap((kind) =>
    (body[kind] ?? []).map((item) => [kind, toKey(kind, item)] as const),
  );

/**
 * Groups and profiles put their type before the id, so 5 of type "A" becomes "A:5" and stays apart
 * from 5 of type "B". Other kinds use the account's id, or the plain id if there is none.
 */
function toKey(kind: EntityKind, { account_id, id, type, type_name }: Item) {
  if (kind === 'groups') return `${type_name}:${id}`;
  if (kind === 'profiles') return `${type}:${id}`;
  return String(account_id ?? id);
}
