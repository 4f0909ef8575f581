import type { LookupTableSearchRequest } from '../../../components/lookups/lookupTable';
import { isDefined } from '../../../runtime/objects/objectUtils';

/** What is sent for a search. The names of a filter may come from data, as its values do. */
export function buildListQuery(
  { q = '', pagination, sorting, ...others }: Partial<LookupTableSearchRequest>,
  filter?: object,
): Record<string, unknown> {
  const [order] = sorting ?? [];
  const query = {
    page: pagination?.pageNumber,
    size: pagination?.rowsOnPage,
    q,
    sort: order && `${order.isDescending ? '-' : ''}${order.name}`,
    ...filter,
    ...others,
  };
  const entries = Object.entries(query).filter(([, value]) => isDefined(value));
  return Object.fromEntries(entries.map(([name, value]) => [encodeURIComponent(name), value]));
}
