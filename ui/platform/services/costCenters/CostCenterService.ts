import { User } from '@tovu/runtime';
import { isRefusal } from '../../core/http/isRefusal';
import type { Query, RequestOptions } from '../../core/http/requestTypes';
import type { HeaderRecord } from '../../core/http/transport';
import { parseQueryString } from '../../core/text/addressQuery';
import { DataService } from '../DataService';
import { encodeQuery } from '../encodeQuery';
import { type CostCenterContext, getFirstDay } from './CostCenterContext';

type Id = string | number;

/** A cost center among those that a search has found. */
export interface FoundCostCenter {
  id: Id;
  name?: string;
  display_name?: string;
}

export interface CostCenterSearchResult {
  /** The first cost centers that the search has found, up to a limit. */
  costCenters: FoundCostCenter[];
  /** Whether the search has found more cost centers than it returns. */
  exceedLimit: boolean;
}

export interface CostCenterRights {
  /** The link to the search. Missing if the user may neither search for cost centers nor list them. */
  canSearch?: string;
  canUseTreeSearch: boolean;
  showNearBy: boolean;
  isDefaultList?: boolean;
  /** The id of the cost center below which the user may search. */
  rootId?: string;
}

export interface CostCenterNode {
  id: number;
  name: string;
  display_name?: string;
  description?: string;
  /** The cost center's level in the tree, 0 for the root. */
  level: number;
  selectable?: boolean;
  hasChildren?: boolean;
  /** The cost centers directly below this one. Missing until they are loaded. */
  children?: readonly CostCenterNode[] | null;
}

/** The invisible node above the top level of a tree of cost centers. */
export type CostCenterTop = Pick<CostCenterNode, 'children'>;

/** Some cost centers of a tree, saved under a name. */
export interface CostCenterList {
  id: number;
  name: string;
  num_items?: number;
  /** Contains an entry for each action that the user may perform with the list of cost centers. */
  _links?: { edit?: unknown; delete?: unknown };
}

export interface CostCenterListQuery {
  pagination?: { pageNumber: number; rowsOnPage: number };
  sort?: { name: string; isDescending?: boolean };
  q?: string;
  /** Further query parameters. They overwrite the parameters for paging, sorting and searching. */
  params?: Query;
}

export interface DefaultView {
  view_type: string;
  is_default_list: boolean;
}

/** Which part of a cost center tree is loaded. `CostCenterContext` says which tree, and what it is for. */
export interface CostCenterTreeOptions {
  includeRoot?: boolean;
  mcc?: boolean;
  /** Whether only the top levels of the tree are loaded. */
  lazyLoad?: boolean;
  /** The id of the node whose subtree is loaded, -1 for the whole tree. */
  parentId?: Id;
}

export interface DefaultViewFlags {
  isMCCView?: boolean;
  isSCCView?: boolean;
  isMSCCView?: boolean;
}

/** How many cost centers a search shows at most. */
export const COST_CENTER_SEARCH_LIMIT = 100;

const PATH = '/ui/lookup/cost-center';
/** Callers show errors in place of the data, so no dialog opens. */
const ERRORS_IN_PLACE: RequestOptions = { isReturnErrors: true, canShowOfflineModal: false };

class CostCenterServiceClass extends DataService {
  async costCenterSearch(
    context: CostCenterContext,
    text = '',
    id?: Id,
  ): Promise<CostCenterSearchResult> {
    const { costCenterIndex, includePositions, limitcc } = context;
    const query = {
      // The service expects these parameters even if they are empty.
      index: '',
      q: '',
      ...encodeQuery({ index: costCenterIndex, q: text, includePositions, limitcc }),
      ...encodeQuery({ ...getLook(context), id }),
    };
    const headers = this.getHeaders(context);
    const answer = await this.read<{ cost_centers?: FoundCostCenter[] }>(
      `${PATH}/search`,
      query,
      headers,
      ERRORS_IN_PLACE,
    );
    const found = answer.cost_centers ?? [];
    return {
      costCenters: found.slice(0, COST_CENTER_SEARCH_LIMIT),
      exceedLimit: found.length > COST_CENTER_SEARCH_LIMIT,
    };
  }

  /** The ways in which the user may look for cost centers. */
  async getRights(
    context: CostCenterContext,
    flags: DefaultViewFlags = {},
  ): Promise<CostCenterRights> {
    const query = { index: context.costCenterIndex, view_type: getDefaultViewType(flags) };
    const { _links = {}, is_default_list } = await this.read<{
      _links?: { search?: string; tree?: unknown; nearby?: unknown };
      is_default_list?: boolean;
    }>(PATH, encodeQuery(query), this.getHeaders(context), ERRORS_IN_PLACE);
    return {
      canSearch: _links.search,
      canUseTreeSearch: Boolean(_links.tree),
      showNearBy: Boolean(_links.nearby),
      isDefaultList: is_default_list,
      rootId: parseQueryString(_links.search).rootId,
    };
  }

  async getCostCenterTree(
    context: CostCenterContext,
    { includeRoot, lazyLoad, parentId, mcc }: CostCenterTreeOptions,
  ): Promise<CostCenterTop> {
    const { costCenterIndex, includePositions, limitcc, includePTO } = context;
    const query = encodeQuery({
      index: costCenterIndex,
      includePositions,
      inclroot: includeRoot,
      limitcc,
      includePTO,
      lazyLoad,
      parentId,
      mcc,
      ...getLook(context),
    });
    const headers = this.getHeaders(context);
    const node = await this.read<CostCenterNode>(`${PATH}/tree`, query, headers, ERRORS_IN_PLACE);
    // If the top node can be selected, it has to be visible, so it becomes a child.
    return node.selectable ? { children: [node] } : node;
  }

  async findNearBy(
    index: Id,
    { latitude, longitude }: Pick<GeolocationCoordinates, 'latitude' | 'longitude'>,
  ) {
    const query = encodeQuery({ index, latitude, longitude });
    const answer = await this.read<{ cost_centers?: FoundCostCenter[] }>(`${PATH}/nearby`, query);
    return answer.cost_centers ?? [];
  }

  getCostCenterListById(id: Id, options?: RequestOptions) {
    return this.read<CostCenterList>(toListPath(id), undefined, undefined, options);
  }

  /** Loads the saved lists of a cost center tree. */
  getCCList(
    index: Id,
    { pagination, sort, q, params }: CostCenterListQuery = {},
    options?: RequestOptions,
  ) {
    const query = encodeQuery({
      'search-mode': 'REQ',
      page: pagination?.pageNumber,
      size: pagination?.rowsOnPage,
      q,
      sort: sort && (sort.isDescending ? `-${sort.name}` : sort.name),
      ...params,
    });
    const path = `${PATH}/lists/COST_CENTER_${encodeURIComponent(index)}`;
    return this.read<{ list?: CostCenterList[]; _total_count?: number }>(
      path,
      query,
      undefined,
      options,
    );
  }

  deleteCCList(id: Id, options?: RequestOptions) {
    return this.delete(toListPath(id), undefined, undefined, options);
  }

  /** Whether a saved list of cost centers no longer exists. */
  isCCListGone(id: Id) {
    return this.getCostCenterListById(id, { isReturnErrors: true }).then(
      () => false,
      (failure) => {
        if (isRefusal(failure)) return true;
        throw failure;
      },
    );
  }

  /** Stores whether the user last looked for cost centers in the list or the tree. Errors aren't shown. */
  updateDefaultView(view: DefaultView) {
    return this.put(`${PATH}/cc-default-view`, view, undefined, { isBackground: true });
  }

  getCCDescendantsCount(id: Id) {
    return this.read(`${PATH}/descendants`, encodeQuery({ id }));
  }

  /** Headers that say what the cost center is for, such as a timesheet. Of several uses, the last counts. */
  getHeaders(context: CostCenterContext): HeaderRecord {
    const firstDay = getFirstDay(context);
    const { date, timesheetId, hrActionID, expenseAttributeId } = context;
    const account = toText(context.accountId);
    return {
      ...(firstDay !== undefined && {
        'X-Context': 'TOR',
        'X-Context-TOR-Date': firstDay,
        'X-Context-TOR-Account-Id': account,
      }),
      ...(context.isTimesheet && { 'X-Context': 'TS' }),
      ...(date && { 'X-Context-TS-Date': date }),
      ...(timesheetId && { 'X-Context-TS-Id': String(timesheetId) }),
      ...(context.isCustomForm && { 'X-Context': 'CFI', 'X-Context-CFI-Account-Id': account }),
      ...(context.isCustomFormInHR && { 'X-Context': 'HR-CFI' }),
      ...(hrActionID && { 'X-Context-HR-CFI-Id': String(hrActionID) }),
      ...(context.isBasicScheduler && {
        'X-Context': 'BS',
        'X-Context-BS-Date': toText(date),
        'X-Context-BS-Account-Id': account,
      }),
      ...(context.isExpenseAttribute && {
        'X-Context': 'ET-A',
        'X-Context-ET-A-Id': toText(expenseAttributeId),
        'X-Context-ET-A-Account-Id': account,
      }),
    };
  }
}

const toText = (value: unknown) => String(value ?? '');

const getLook = ({ ein, displayStyle = -1 }: CostCenterContext) => ({
  ein: ein || undefined,
  display_as: displayStyle >= 0 ? displayStyle : undefined,
});

const toListPath = (id: Id) =>
  `/v2/companies/${User.company?.id}/config/cost-centers/lists/${encodeURIComponent(id)}`;

/** Each type of cost center picker stores by itself whether it opens with the list or the tree. */
export function getDefaultViewType({ isMCCView, isSCCView, isMSCCView }: DefaultViewFlags) {
  if (isMCCView) return 'MCC_LOOKUP_DEFAULT_VIEW';
  if (isSCCView) return 'SCC_LOOKUP_DEFAULT_VIEW';
  return isMSCCView ? 'MSCC_LOOKUP_DEFAULT_VIEW' : 'CC_LOOKUP_DEFAULT_VIEW';
}

export const CostCenterService = new CostCenterServiceClass();
