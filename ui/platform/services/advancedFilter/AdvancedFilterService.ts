import { DataService } from '../DataService';

/** The service's data for a type of filter condition, such as its options and default selection. */
export type ConditionData = Record<string, unknown>;

export interface FilterLookupRequest {
  endpointPath: string;
  /** The name of the requested list of options, if the endpoint provides several. */
  type?: string;
  q?: string | null;
  /** The requested page of the list of options. Pages count from 1. */
  pagination?: { pageNumber?: number; rowsOnPage?: number };
  sorting?: readonly { isDescending?: boolean }[];
}

export interface FilterLookupReply {
  items: readonly { id: number | string; display_name: string; type?: string }[];
  _total_count?: number;
}

/** The field by which the options of a filter's conditions are sorted and searched. */
export const CONDITION_LOOKUP_SORT_FIELD = 'display_name';

/** Callers show errors in place of the data, so no dialog opens. */
const service = new DataService({ isReturnErrors: true });
const QUIET = { canShowOfflineModal: false };

/** Loads the options and default values for the conditions in filters. */
export const AdvancedFilterService = {
  getFilterData(type: string, code?: string | number) {
    const query = code ? { code } : undefined;
    const path = `/ui/advanced-filters/${encodeURIComponent(type)}`;
    return service.read<ConditionData>(path, query, undefined, QUIET);
  },

  async getOptions(type: string) {
    const { items } = await AdvancedFilterService.getFilterData(type);
    return items;
  },

  getFilterDataFromLookups({ endpointPath, type, q, pagination, sorting }: FilterLookupRequest) {
    const [order] = sorting ?? [];
    const query = {
      ...(pagination?.pageNumber && { page: pagination.pageNumber }),
      ...(pagination?.rowsOnPage && { size: pagination.rowsOnPage }),
      ...(q && { q: encodeURIComponent(q) }),
      ...(order && { sort: `${order.isDescending ? '-' : ''}${CONDITION_LOOKUP_SORT_FIELD}` }),
      ...(type && { type: encodeURIComponent(type) }),
    };
    const path = `/ui/lookup/${endpointPath}`;
    return service.read<FilterLookupReply>(path, query, undefined, QUIET);
  },
};
