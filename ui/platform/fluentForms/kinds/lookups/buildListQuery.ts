import type { LookupTableSearchRequest } from '../../../components/lookups/lookupTable';
import { isDefined } from '../../../runtime/objects/objectUtils';

/** The query of a search. The names in a filter are encoded as well, since they may come from data. */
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
