import type { HeaderRecord } from '../../core/http/transport';
import { isDefined, isObject } from '../../runtime/objects/objectUtils';
import { DataService } from '../DataService';

/** The search text, sorting, page and filters for a list of the service. */
export interface ListSearch {
  q?: string | null;
  sort?: readonly { name: string; isDescending?: boolean }[] | null;
  /** The requested page of the list. Pages count from 1. */
  page?: number;
  size?: number;
  [filter: string]: unknown;
}

interface ListSettings {
  /** The properties of a search that are sent, by the name of their parameter. They are sent in this order. */
  names: Readonly<Record<string, string>>;
  /** Columns that the service knows by other names. */
  columns?: Readonly<Record<string, string>>;
  /** Whether the list is sorted by all given columns, or only by the first one. */
  isSortedByAll?: boolean;
  /** Whether a request omits the page's number and size if they are 0. */
  isZeroDropped?: boolean;
}

/** The query parameters that most lists of the service support, with their names in `ListSearch`. */
export const USUAL_NAMES = {
  q: 'q',
  sort: 'sort',
  'all-or-nothing': 'allOrNothing',
  'search-mode': 'searchMode',
  hired: 'hired',
  page: 'page',
  size: 'size',
};

/** Errors are shown in place of the rows, so no dialog opens. */
const service = new DataService({ isReturnErrors: true });
const QUIET = { canShowOfflineModal: false };

/** Loads a list for a lookup. Errors open no dialog, which would interrupt the user's typing. */
export async function readList<Answer>(
  path: string,
  query?: Record<string, unknown>,
  headers?: HeaderRecord,
) {
  const answer = await service.read<Answer>(path, query, headers, QUIET);
  const fields: Record<string, unknown> = isObject(answer) ? answer : {};
  for (const [name, list] of Object.entries(fields)) {
    // Drops missing rows, which would cause an error for the whole list.
    if (Array.isArray(list)) fields[name] = list.filter(isDefined);
  }
  return answer;
}

/** The query of a search, encoded. */
export function toListQuery(search: ListSearch | undefined, settings: ListSettings) {
  if (!search) return undefined;
  const { page, size } = search;
  const known: Record<string, unknown> = {
    ...search,
    q: search.q ?? '',
    sort: toSortText(search.sort, settings),
    ...(settings.isZeroDropped && { page: page || undefined, size: size || undefined }),
  };
  const entries = Object.entries(settings.names).filter(
    ([, ownName]) => known[ownName] !== undefined,
  );
  return Object.fromEntries(
    entries.map(([name, ownName]) => [
      name,
      ownName === 'sort' ? known.sort : encodeURIComponent(String(known[ownName])),
    ]),
  );
}

function toSortText(sort: ListSearch['sort'], { columns = {}, isSortedByAll }: ListSettings) {
  if (!sort || (!sort.length && !isSortedByAll)) return undefined;
  const orders = isSortedByAll ? sort : sort.slice(0, 1);
  return orders
    .map(({ name, isDescending }) => {
      const column = encodeURIComponent(columns[name] ?? name);
      return isDescending ? `-${column}` : column;
    })
    .join(',');
}
