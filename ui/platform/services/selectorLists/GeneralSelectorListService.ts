import type { RequestOptions } from '../../core/http/requestTypes';
import { LISTS_PATH, SelectorRequests, TOLD_IN_PLACE, toListPath } from './SelectorRequests';
import type {
  Id,
  SelectorAnswer,
  SelectorCounters,
  SelectorEntityType,
  SelectorList,
  SelectorSort,
} from './selectorTypes';

interface OfSelection {
  selectionId: Id;
}

export interface IncludedQuery extends OfSelection {
  pageSettings: { pageNumber?: number; rowsOnPage: number };
  sorting?: readonly SelectorSort[];
  searchQuery?: string;
  filter?: Readonly<Record<string, string | number | boolean>>;
}

/** Its rows stand under the name of their type. */
export type IncludedAnswer = Partial<Record<string, readonly object[]>> & { total?: number };

const EMPTY_COUNTERS: SelectorCounters = {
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

/** One kind of entity in a selection, as it was picked. */
class SelectorCategoryApi {
  constructor(
    private readonly requests: SelectorRequests,
    private readonly path: string,
  ) {}

  getFirst({ selectionId }: OfSelection) {
    return this.requests.load<IncludedAnswer>(`${toListPath(selectionId)}/${this.path}`);
  }

  get({ selectionId, pageSettings, sorting = [], searchQuery = '', filter }: IncludedQuery) {
    const { pageNumber = 1, rowsOnPage } = pageSettings;
    return this.requests.load<IncludedAnswer>(`${toListPath(selectionId)}/${this.path}`, {
      limit: rowsOnPage,
      offset: (pageNumber - 1) * rowsOnPage,
      q: encodeURIComponent(searchQuery),
      sort: sorting.map(({ name, isDescending }) => (isDescending ? `-${name}` : name)).join(','),
      ...filter,
    });
  }

  add({ selectionId, payload }: OfSelection & { payload?: object }) {
    return this.requests.change(`${toListPath(selectionId)}/${this.path}`, payload);
  }
}

/** Turns entities into the employees whom they stand for. */
class SelectorExpandApi {
  constructor(
    private readonly requests: SelectorRequests,
    private readonly path: string,
  ) {}

  add({ selectionId }: OfSelection) {
    return this.requests.change(`${toListPath(selectionId)}/${this.path}`);
  }
}

/** The selections of employees that the service keeps; the client only knows their counters. */
class GeneralSelectorListServiceClass {
  private readonly requests: SelectorRequests;
  readonly employees;
  readonly serviceaccounts;
  readonly oauthapplications;
  readonly groups;
  readonly profiles;
  readonly lists;
  readonly filter;
  readonly all;
  readonly excluded;

  constructor(options?: RequestOptions) {
    const requests = new SelectorRequests(options);
    const included = (type: SelectorEntityType) =>
      new SelectorCategoryApi(requests, `${type}/included`);
    const excluded = (type: SelectorEntityType) =>
      new SelectorCategoryApi(requests, `${type}/excluded`);
    const expanded = (type: SelectorEntityType) =>
      new SelectorExpandApi(requests, `${type}/expanded`);
    const picked = (type: SelectorEntityType) => ({
      included: included(type),
      excluded: excluded(type),
    });
    const resolved = (type: SelectorEntityType) => ({
      included: included(type),
      expanded: expanded(type),
    });
    this.requests = requests;
    this.employees = picked('employees');
    this.serviceaccounts = picked('serviceaccounts');
    this.oauthapplications = picked('oauthapplications');
    this.groups = { ...picked('groups'), expanded: expanded('groups') };
    this.profiles = resolved('profiles');
    this.lists = resolved('lists');
    this.filter = { expanded: expanded('filter') };
    this.all = { expanded: new SelectorExpandApi(requests, 'expanded') };
    /** Takes entities of any kind out. */
    this.excluded = new SelectorCategoryApi(requests, 'excluded');
  }

  /** The value holds the ids of the accounts that it begins with, joined by commas. */
  async create(contextType?: string | null, value?: string | null, listType = 'employees') {
    const list = await this.requests.send<SelectorList>('post', LISTS_PATH, {
      ...(contextType && { context: { type: contextType } }),
      ...(value && { value }),
      list_type: listType,
    });
    // An empty one holds nobody, without asking.
    const counters = value ? undefined : EMPTY_COUNTERS;
    return this.completeList(list, counters);
  }

  async copy(id: Id) {
    return this.completeList(
      await this.requests.send<SelectorList>('post', `${toListPath(id)}/copies`),
    );
  }

  getCounters(id: Id): Promise<SelectorAnswer> {
    return this.requests.getCounters(id);
  }

  /** Counters that are missing are asked for: taken for none, a few people would become everybody. */
  private async completeList(list: Partial<SelectorList> | null, counters?: SelectorCounters) {
    if (list?.id === undefined) throw new Error('The service made a selection without an id.');
    const { id } = list;
    if (list.counters) return { ...list, id, counters: list.counters };
    return { ...list, id, ...(counters ? { counters } : await this.getCounters(id)) };
  }

  /** What may be shared, besides employees. */
  serviceAccountsSettings() {
    return this.readSettings();
  }

  oauthAccountsSettings() {
    return this.readSettings();
  }

  private readSettings() {
    return this.requests.read<{ items?: { id: string; visible?: boolean }[] }>(
      '/ui/screen/tovu.program.selector.screen.UiScreen_ReportSettings',
      undefined,
      undefined,
      { isBackground: true },
    );
  }
}

export const GeneralSelectorListService = new GeneralSelectorListServiceClass();

/** The same for who says by itself why something failed. */
export const quietSelectorLists = new GeneralSelectorListServiceClass(TOLD_IN_PLACE);
