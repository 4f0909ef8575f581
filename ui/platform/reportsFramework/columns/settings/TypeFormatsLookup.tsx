/*
 * Lets the user choose among formats that the caller passes in, with a popup title that suits the
 * custom column's data type. The table's search runs in memory over descriptions, names and
 * values, and its reply holds all rows found, not a page of them. A description can be sorted by
 * here, too.
 */
import { localize } from '@tovu/i18n';
import { sortRows } from '../../../components/lookups/searchInMemory';
import type { TableSortItem } from '../../../components/table/TableColumn';
import type { TypeFormat } from '../../../services/reports/TypeFormatsService';
import { CUSTOM_COLUMN_DATA_TYPES } from '../../model/formatTypeUtils';
import { FormatLookup, type FormatLookupProps, findFormats } from './FormatLookup';
import './texts';

const { CHAR, DOUBLE, ZMONEY, DATE, TIME_MS } = CUSTOM_COLUMN_DATA_TYPES;
const TYPE_NAMES = new Map<string | undefined, string>([
  [CHAR, 'reports.customColumnTypeText'],
  [DOUBLE, 'reports.customColumnTypeNumeric'],
  [ZMONEY, 'reports.customColumnTypeMoney'],
  [DATE, 'reports.customColumnTypeDate'],
  [TIME_MS, 'reports.customColumnTypeTime'],
]);

interface TypeFormatsLookupProps
  extends Pick<FormatLookupProps, 'name' | 'label' | 'isDisabled' | 'isRequired' | 'onChange'> {
  formatValue?: string | null;
  /** The column's data type: one of `CUSTOM_COLUMN_DATA_TYPES`. */
  formatType?: string;
  formats: readonly TypeFormat[];
  placeholder?: string;
  hasError?: boolean;
}

/** A field in which the user chooses the format of a custom column. */
export function TypeFormatsLookup({
  formatValue,
  formatType,
  formats,
  placeholder = localize('core.search'),
  hasError,
  ...props
}: TypeFormatsLookupProps) {
  // An unknown or missing type has no name; `FormatLookup` then falls back to an empty `kind`.
  const typeName = TYPE_NAMES.get(formatType);
  return (
    <FormatLookup
      {...props}
      formats={formats}
      placeholder={placeholder}
      value={formatValue}
      isError={hasError}
      kind={typeName && localize(typeName)}
      isDescriptionSortable
      searchTable={({ q, sorting = [] }) => {
        const found = findFormats(formats, q, ['description', 'display_name', 'value']);
        // Sorts by the least important column first: equal rows preserve their order in later steps.
        const sort = (rows: readonly TypeFormat[], order: TableSortItem) => sortRows(rows, [order]);
        // For a sorting by `value`, then `display_name`, this sorts by `display_name` first and by
        // `value` last. `toReversed` copies, so the request's own list keeps its order.
        return { data: sorting.toReversed().reduce(sort, found) };
      }}
    />
  );
}
