import type { RequestOptions } from '../../core/http/requestTypes';
import { ERRORS_IN_PLACE, LISTS_PATH, SelectorRequests, toListPath } from './SelectorRequests';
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

/** The response with the rows of a selection. They stand under the name of their type. */
type IncludedAnswer = Partial<Record<string, readonly object[]>> & { total?: number };

/** How many employees, groups and others a selection without any employees contains. */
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

/** Selections of employees that the service stores. The client only knows how many each contains. */
function createSelectorLists(options?: RequestOptions) {
  const requests = new SelectorRequests(options);
  const change = (path: string, { selectionId, payload }: OfSelection & { payload?: object }) =>
    requests.change(`${toListPath(selectionId)}/${path}`, payload);

  /** Requests for what is included in a selection, or excluded from it. */
  const category = (path: string) => ({
    getFirst: ({ selectionId }: OfSelection) =>
      requests.load<IncludedAnswer>(`${toListPath(selectionId)}/${path}`),
    get: ({ selectionId, ...query }: IncludedQuery) =>
      requests.load<IncludedAnswer>(`${toListPath(selectionId)}/${path}`, toPageQuery(query)),
    add: (addition: OfSelection & { payload?: object }) => change(path, addition),
  });
  /** Requests that replace entities, such as groups, with the employees who belong to them. */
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

  /** Loads the number of selected employees if it is missing, as 0 would stand for all employees. */
  const complete = async (list: Partial<SelectorList> | null, counters = list?.counters) => {
    if (list?.id === undefined) throw new Error('The service made a selection without an id.');
    const { id } = list;
    return { ...list, id, ...(counters ? { counters } : await requests.getCounters(id)) };
  };
  /** Loads whether the user can select service accounts and applications besides employees. */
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
    /** Excludes entities of any type from a selection. */
    excluded: category('excluded'),

    /** `value` contains the ids of the accounts that are selected at first, separated by commas. */
    async create(contextType?: string | null, value?: string | null, listType = 'employees') {
      const list = await requests.send<SelectorList>('post', LISTS_PATH, {
        ...(contextType && { context: { type: contextType } }),
        ...(value && { value }),
        list_type: listType,
      });
      // An empty selection contains no employees, so their number needn't be loaded.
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

/** `GeneralSelectorListService` for callers that show errors themselves. */
export const quietSelectorLists = createSelectorLists(ERRORS_IN_PLACE);
