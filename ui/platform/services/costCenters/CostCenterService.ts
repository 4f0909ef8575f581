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
  /** The first ones. */
  costCenters: FoundCostCenter[];
  /** There are more. */
  exceedLimit: boolean;
}

export interface CostCenterRights {
  /** The way to search; with it come the list and the search. */
  canSearch?: string;
  canUseTreeSearch: boolean;
  showNearBy: boolean;
  isDefaultList?: boolean;
  /** Under which cost center the user may look. */
  rootId?: string;
}

export interface CostCenterNode {
  id: number;
  name: string;
  display_name?: string;
  description?: string;
  /** 0 for the root of the tree. */
  level: number;
  selectable?: boolean;
  hasChildren?: boolean;
  /** Missing while they aren't loaded. */
  children?: readonly CostCenterNode[] | null;
}

/** What all first levels hang on; it is never shown. */
export type CostCenterTop = Pick<CostCenterNode, 'children'>;

/** Some cost centers of a tree, saved under a name. */
export interface CostCenterList {
  id: number;
  name: string;
  num_items?: number;
  /** Each is there when the user may do it. */
  _links?: { edit?: unknown; delete?: unknown };
}

export interface CostCenterListQuery {
  pagination?: { pageNumber: number; rowsOnPage: number };
  sort?: { name: string; isDescending?: boolean };
  q?: string;
  /** Further keys, which win over the others. */
  params?: Query;
}

export interface DefaultView {
  view_type: string;
  is_default_list: boolean;
}

/** What a tree takes besides its surroundings. */
export interface CostCenterTreeOptions {
  includeRoot?: boolean;
  mcc?: boolean;
  /** The top levels only. */
  lazyLoad?: boolean;
  /** -1 for all of it. */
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
/** Who asks says by itself why nothing came. */
const OWN_PLACE: RequestOptions = { isReturnErrors: true, canShowOfflineModal: false };

class CostCenterServiceClass extends DataService {
  async costCenterSearch(
    context: CostCenterContext,
    text = '',
    id?: Id,
  ): Promise<CostCenterSearchResult> {
    const { costCenterIndex, includePositions, limitcc } = context;
    const query = {
      // Also where they are empty.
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
      OWN_PLACE,
    );
    const found = answer.cost_centers ?? [];
    return {
      costCenters: found.slice(0, COST_CENTER_SEARCH_LIMIT),
      exceedLimit: found.length > COST_CENTER_SEARCH_LIMIT,
    };
  }

  /** What the user may do to find a cost center. */
  async getRights(
    context: CostCenterContext,
    flags: DefaultViewFlags = {},
  ): Promise<CostCenterRights> {
    const query = { index: context.costCenterIndex, view_type: getDefaultViewType(flags) };
    const { _links = {}, is_default_list } = await this.read<{
      _links?: { search?: string; tree?: unknown; nearby?: unknown };
      is_default_list?: boolean;
    }>(PATH, encodeQuery(query), this.getHeaders(context), OWN_PLACE);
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
    const node = await this.read<CostCenterNode>(`${PATH}/tree`, query, headers, OWN_PLACE);
    // One that can be chosen has to be shown.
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

  /** The saved lists of a tree. */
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

  /** Whether there is no such list any more. */
  isCCListGone(id: Id) {
    return this.getCostCenterListById(id, { isReturnErrors: true }).then(
      () => false,
      (failure) => {
        if (isRefusal(failure)) return true;
        throw failure;
      },
    );
  }

  /** Keeps how the user last looked for cost centers. Nobody has asked for it, or hears of a failure. */
  updateDefaultView(view: DefaultView) {
    return this.put(`${PATH}/cc-default-view`, view, undefined, { isBackground: true });
  }

  getCCDescendantsCount(id: Id) {
    return this.read(`${PATH}/descendants`, encodeQuery({ id }));
  }

  /** Tells the service what the cost center is for. Where several things apply, the last one counts. */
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

/** Each kind of picker remembers its own view. */
export function getDefaultViewType({ isMCCView, isSCCView, isMSCCView }: DefaultViewFlags) {
  if (isMCCView) return 'MCC_LOOKUP_DEFAULT_VIEW';
  if (isSCCView) return 'SCC_LOOKUP_DEFAULT_VIEW';
  return isMSCCView ? 'MSCC_LOOKUP_DEFAULT_VIEW' : 'CC_LOOKUP_DEFAULT_VIEW';
}

export const CostCenterService = new CostCenterServiceClass();
