import type { HeaderRecord } from '../../core/http/transport';
import { isDefined, isObject } from '../../runtime/objects/objectUtils';
import { DataService } from '../DataService';

/** What is searched for in a list on the service, with whatever else narrows it. */
export interface ListSearch {
  q?: string | null;
  sort?: readonly { name: string; isDescending?: boolean }[] | null;
  /** Pages count from 1. */
  page?: number;
  size?: number;
  [filter: string]: unknown;
}

interface ListSettings {
  /** Which entries of a search are sent, and under which names. The order is that of the address. */
  names: Readonly<Record<string, string>>;
  /** Columns that the service knows by other names. */
  columns?: Readonly<Record<string, string>>;
  /** By all columns, or by the first alone. */
  isSortedByAll?: boolean;
  /** Leaves a page and a size of 0 out. */
  isZeroDropped?: boolean;
}

/** The entries of a search that most lists take. */
export const USUAL_NAMES = {
  q: 'q',
  sort: 'sort',
  'all-or-nothing': 'allOrNothing',
  'search-mode': 'searchMode',
  hired: 'hired',
  page: 'page',
  size: 'size',
};

/** Who searches is told of a failure in the place where the rows would be. */
const service = new DataService({ isReturnErrors: true });
const QUIET = { canShowOfflineModal: false };

/** Reads a list for a lookup. It rejects without a dialog, which would take the focus from who types. */
export async function readList<Answer>(
  path: string,
  query?: Record<string, unknown>,
  headers?: HeaderRecord,
) {
  const answer = await service.read<Answer>(path, query, headers, QUIET);
  const fields: Record<string, unknown> = isObject(answer) ? answer : {};
  for (const [name, list] of Object.entries(fields)) {
    // A row that is none would take the others along.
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
