import type { RequestOptions } from '../../core/http/requestTypes';
import { LISTS_PATH, SelectorRequests, TOLD_IN_PLACE, toListPath } from './SelectorRequests';
import type {
  Id,
  SelectorCounters,
  SelectorList,
  SelectorRowType,
  SelectorSort,
} from './selectorTypes';

interface OfSelection {
  selectionId: Id;
}

interface IncludedQuery extends OfSelection {
  pageSettings: { pageNumber?: number; rowsOnPage: number };
  sorting?: readonly SelectorSort[];
  searchQuery?: string;
  filter?: Readonly<Record<string, string | number | boolean>>;
}

/** Its rows stand under the name of their type. */
type IncludedAnswer = Partial<Record<string, readonly object[]>> & { total?: number };

/** Of a selection in which nobody is. */
export const EMPTY_COUNTERS: SelectorCounters = {
  total: 0,
  visible: 0,
  visible_items: 0,
  visible_service_accounts: 0,
  visible_oauth_accounts: 0,
  visible_groups: 0,
  visible_profiles: 0,
  visible_saved_lists: 0,
  advanced_filter_configured: false,
};

/** The selections of employees that the service keeps; the client only knows their counters. */
function createSelectorLists(options?: RequestOptions) {
  const requests = new SelectorRequests(options);
  const change = (path: string, { selectionId, payload }: OfSelection & { payload?: object }) =>
    requests.change(`${toListPath(selectionId)}/${path}`, payload);

  /** What was picked of one kind, or is left out. */
  const category = (path: string) => ({
    getFirst: ({ selectionId }: OfSelection) =>
      requests.load<IncludedAnswer>(`${toListPath(selectionId)}/${path}`),
    get: ({ selectionId, ...query }: IncludedQuery) =>
      requests.load<IncludedAnswer>(`${toListPath(selectionId)}/${path}`, toPageQuery(query)),
    add: (addition: OfSelection & { payload?: object }) => change(path, addition),
  });
  /** Turns entities into the employees whom they stand for. */
  const expansion = (path: string) => ({
    add: (selection: OfSelection) => change(path, selection),
  });
  const picked = (type: SelectorRowType) => ({
    included: category(`${type}/included`),
    excluded: category(`${type}/excluded`),
  });
  const resolved = (type: SelectorRowType) => ({
    included: category(`${type}/included`),
    expanded: expansion(`${type}/expanded`),
  });

  /** Counters that are missing are asked for: taken for none, a few people would become everybody. */
  const complete = async (list: Partial<SelectorList> | null, counters = list?.counters) => {
    if (list?.id === undefined) throw new Error('The service made a selection without an id.');
    const { id } = list;
    return { ...list, id, ...(counters ? { counters } : await requests.getCounters(id)) };
  };
  /** What may be selected besides employees. */
  const readSettings = () =>
    requests.read<{ items?: { id: string; visible?: boolean }[] }>(
      '/ui/screen/tovu.program.selector.screen.UiScreen_ReportSettings',
      undefined,
      undefined,
      { isBackground: true },
    );

  return {
    employees: picked('employees'),
    serviceaccounts: picked('serviceaccounts'),
    oauthapplications: picked('oauthapplications'),
    groups: { ...picked('groups'), ...resolved('groups') },
    profiles: resolved('profiles'),
    lists: resolved('lists'),
    filter: { expanded: expansion('filter/expanded') },
    all: { expanded: expansion('expanded') },
    /** Takes out entities of any kind. */
    excluded: category('excluded'),

    /** The value holds the ids of the accounts that it begins with, joined by commas. */
    async create(contextType?: string | null, value?: string | null, listType = 'employees') {
      const list = await requests.send<SelectorList>('post', LISTS_PATH, {
        ...(contextType && { context: { type: contextType } }),
        ...(value && { value }),
        list_type: listType,
      });
      // An empty one holds nobody, without asking.
      return complete(list, list?.counters ?? (value ? undefined : EMPTY_COUNTERS));
    },
    copy: async (id: Id) =>
      complete(await requests.send<SelectorList>('post', `${toListPath(id)}/copies`)),

    serviceAccountsSettings: readSettings,
    oauthAccountsSettings: readSettings,
  };
}

function toPageQuery({
  pageSettings: { pageNumber = 1, rowsOnPage },
  sorting = [],
  searchQuery = '',
  filter,
}: Omit<IncludedQuery, 'selectionId'>) {
  return {
    limit: rowsOnPage,
    offset: (pageNumber - 1) * rowsOnPage,
    q: encodeURIComponent(searchQuery),
    sort: sorting.map(({ name, isDescending }) => (isDescending ? `-${name}` : name)).join(','),
    ...filter,
  };
}

export const GeneralSelectorListService = createSelectorLists();

/** The same for who says by itself why something failed. */
export const quietSelectorLists = createSelectorLists(TOLD_IN_PLACE);
