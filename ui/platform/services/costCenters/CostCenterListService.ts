import { User } from '@tovu/runtime';
import type { FullResponse, RequestOptions } from '../../core/http/requestTypes';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { encodeQuery } from '../encodeQuery';

type Id = string | number;

export const LIST_TYPE = { AVAILABLE: 'AVAILABLE', SELECTED: 'SELECTED' } as const;
export type ListType = (typeof LIST_TYPE)[keyof typeof LIST_TYPE];
export const LIST_ACTION = { ADD: 'ADD', REMOVE: 'REMOVE' } as const;
export type ListAction = (typeof LIST_ACTION)[keyof typeof LIST_ACTION];

/** A cost center in a saved list. The service sends its id in any of these properties. */
export interface CostCenterListItem {
  id?: Id;
  value?: Id;
  costCenterId?: Id;
}

interface ItemsQuery {
  q?: string;
  pagination?: { pageNumber: number; rowsOnPage: number };
  /** Whether to load the cost centers in a saved list, or those that could be added to it. */
  type: ListType;
}

interface ListUpdate {
  name: string;
  treeIndex: Id;
  ids: readonly Id[];
  action?: ListAction;
}

class CostCenterListServiceClass extends DataService {
  getCostCenters(listId: Id, { q, pagination, type }: ItemsQuery) {
    const query = encodeQuery({
      fetch_selected: type !== LIST_TYPE.AVAILABLE,
      q,
      page: pagination?.pageNumber,
      size: pagination?.rowsOnPage,
    });
    return this.read<{ items?: CostCenterListItem[]; costCenterSelectionLimit?: number }>(
      `${toPath(listId)}/items/`,
      query,
    );
  }

  /** Saves a new list of cost centers, and resolves with its id. Callers show errors themselves. */
  async createList({ name, treeIndex, ids }: Omit<ListUpdate, 'action'>) {
    const { headers } = await this.post<FullResponse>(
      `/v2/companies/${User.company?.id}/config/cost-centers/lists`,
      toBody({ name, treeIndex, ids }),
      undefined,
      { fullResponse: true, ...EXPLAINED_IN_PLACE },
    );
    const id = /lists\/(\d+)/.exec(headers.location ?? '')?.[1];
    if (!id) throw new Error('The service made a list without an id.');
    return Number(id);
  }

  /** Each request also sets the cost center list's name. To change only the name, pass no ids to remove. */
  updateList(listId: Id, { action, ...update }: ListUpdate, options?: RequestOptions) {
    const name = action === LIST_ACTION.ADD ? 'add' : 'remove';
    const path = `${toPath(listId)}/items?action=${name}`;
    return this.put(path, toBody(update), undefined, options);
  }
}

const toPath = (listId: Id) => `/ui/cost-centers/lists/${encodeURIComponent(listId)}`;

const toBody = ({ name, treeIndex, ids }: Omit<ListUpdate, 'action'>) => ({
  name,
  tree_index: treeIndex,
  cost_centers: ids.map((id) => ({ id })),
});

export const CostCenterListService = new CostCenterListServiceClass();
