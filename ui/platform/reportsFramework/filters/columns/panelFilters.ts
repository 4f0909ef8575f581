import { flattenRepeatableColumns } from '../../model/columns/repeatableColumnsUtils';
import { type FilterMap, getOperatorName } from '../../model/filters/reportFilterUtils';
import type { ReportColumn, ReportColumnFilter } from '../../model/reportRecords';
import { FilterInputConverterFactory } from './filterValueConverters';

/** A column's filter while the user edits it. `field_name` is the name of the column in the table. */
export interface PanelColumnFilter extends ReportColumnFilter {
  /** The column's name at the service. Columns that repeat, such as "Job 1" and "Job 2", share one name. */
  field_parent_name?: string;
  /** The filter as it was loaded. Removed as soon as the user edits the filter. */
  source?: ReportColumnFilter;
}
export type PanelFilterMap = Readonly<Record<string, PanelColumnFilter>>;

type Columns = readonly ReportColumn[];

export const getColumnByName = (name: string, ...lists: Columns[]) =>
  lists
    .flatMap((columns) => flattenRepeatableColumns({ columns }))
    .find((column) => column.name === name);

/** The errors of a typed text. Stored texts count as valid: they may be in another user's format. */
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

/** Converts a filter of the report for the filter's editor. */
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

/** Converts filters from their editors for the report. Unchanged filters stay as they were loaded. */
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
