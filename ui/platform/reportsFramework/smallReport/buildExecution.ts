import { buildLikeFilter, type SearchedColumn } from '../../components/advanceTable/searchedColumn';
import type { TableSortItem } from '../../components/table/TableColumn';
import type { PagedSearchRequest } from '../../components/table/usePagedSearch';
import type { ReportExecution, ReportView } from './reportRequests';

/** The view as it came, with what the user searches, sorts and turns to, and what the owner asks for. */
export function buildExecution(
  { id, name, settings }: ReportView,
  { sorting, pagination, ...search }: PagedSearchRequest & SearchedColumn,
  reportParams?: Readonly<Record<string, unknown>>,
): ReportExecution {
  const filter = buildLikeFilter(search);
  const { pageNumber, rowsOnPage } = pagination;
  return {
    ...{ id, name },
    ...settings,
    page: settings.page && { number: pageNumber - 1, size: rowsOnPage },
    groups: null,
    orders: sorting ? sorting.map(toOrder) : settings.orders,
    filters: [...(settings.filters ?? []), ...(filter ? [filter] : [])],
    parameters: { ...settings.parameters, ...reportParams },
  };
}

const toOrder = ({ name, isDescending = false }: TableSortItem) => ({
  field_name: name,
  is_descending: isDescending,
});

/** The sizes of pages that the view allows, and the one to begin with. */
export function getFirstPage({ page }: ReportView['settings']) {
  const sizes = page?.row_options;
  const isOffered = page && (!sizes?.length || sizes.includes(page.size));
  const rowsOnPage = (isOffered ? page.size : sizes?.[0]) ?? 10;
  return { pageNumber: (page?.number ?? 0) + 1, rowsOnPage };
}
