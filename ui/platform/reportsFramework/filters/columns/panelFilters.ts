import { flattenRepeatableColumns } from '../../model/columns/repeatableColumnsUtils';
import { type FilterMap, getOperatorName } from '../../model/filters/reportFilterUtils';
import type { ReportColumn, ReportColumnFilter } from '../../model/reportRecords';
import { FilterInputConverterFactory } from './filterValueConverters';

/** A column's filter as it is edited: `field_name` is the column in the table. */
export interface PanelColumnFilter extends ReportColumnFilter {
  /** The service's name: of a column that repeats, the parent's. */
  field_parent_name?: string;
  /** The record that came, as long as nobody edits it. */
  source?: ReportColumnFilter;
}
export type PanelFilterMap = Readonly<Record<string, PanelColumnFilter>>;

type Columns = readonly ReportColumn[];

export const getColumnByName = (name: string, ...lists: Columns[]) =>
  lists
    .flatMap((columns) => flattenRepeatableColumns({ columns }))
    .find((column) => column.name === name);

/** Why what was typed can't be read. What is stored may be in a colleague's notation, and counts as read. */
export function findFilterErrors(
  { operator, rawValues }: Pick<ReportColumnFilter, 'operator' | 'rawValues'>,
  column?: Pick<ReportColumn, 'data_type' | 'server_data_type'>,
) {
  const text = rawValues?.[0];
  if (text === undefined) return [];
  const typed = {
    valueObtainedFromUiControl: text,
    dataType: column?.data_type ?? 'STRING',
    serverDataType: column?.server_data_type,
  };
  const name = getOperatorName(operator);
  return FilterInputConverterFactory.getFormatter(name, typed).validate() ?? [];
}

/** A filter of the report, for its editor. */
export const toPanelFilter = (
  key: string,
  filter: ReportColumnFilter,
  columns: Columns = [],
): PanelColumnFilter => ({
  ...filter,
  field_name: key,
  field_parent_name: filter.field_name,
  rawValues: filter.rawValues ?? [],
  rawValuesErrors: findFilterErrors(filter, getColumnByName(key, columns)),
  source: filter,
});

export const toPanelFilters = (filters: FilterMap, columns?: Columns): PanelFilterMap =>
  Object.fromEntries(
    Object.entries(filters).map(([key, filter]) => [key, toPanelFilter(key, filter, columns)]),
  );

/** And back, with the reasons why some can't apply yet. What nobody has edited is the record that came. */
export const toReportFilters = (filters: PanelFilterMap): FilterMap =>
  Object.fromEntries(
    Object.entries(filters).map(([key, filter]) => {
      const { source, field_parent_name, rawValuesErrors, ...rest } = filter;
      if (source) return [key, source];
      return [
        key,
        {
          ...rest,
          field_name: field_parent_name || filter.field_name,
          ...(rawValuesErrors?.length && { rawValuesErrors }),
        },
      ];
    }),
  );
