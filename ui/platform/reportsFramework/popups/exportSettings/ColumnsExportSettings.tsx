/*
 * Shows the columns of a report as a table with a search field, selectable rows and sorting by
 * label. Two wrappers prepare the table's props: the outer one drops the rows that the search
 * doesn't find, and the inner one sorts what is left. The parent owns the rows, the search text
 * and the selection. The filter remembers its verdicts for the current search and tells the parent
 * the names of the found rows.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useMemo, useState } from 'react';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import type { TableColumn, TableSortItem } from '../../../components/table/TableColumn';
import { TableWithSearchNoDataMessage } from '../../../components/table/TableWithSearchNoDataMessage';
import { classNames } from '../../../core/dom/domUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { wrapper } from '../../../core/react/wrapper';
import { compareTexts } from '../../../core/text/compareTexts';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ColumnExportRow } from './exportColumnsUtils';
import './ColumnsExportSettings.css';
import './texts';

type Comparator = (a: unknown, b: unknown) => number;

/**
 * The provider returns a comparator for a column's name. Without a provider, values are compared
 * as texts.
 */
interface SortingOptions {
  sortableColumns: readonly string[];
  comparatorProvider?: { get(name: string): Comparator };
  defaultSorting?: readonly TableSortItem[];
}

interface SortedTableProps {
  columns: readonly TableColumn[];
  data: readonly object[];
}

/**
 * A missing value is sorted as an empty text. Otherwise it would stand among the words as “null”
 * or “undefined”.
 */
const asTexts = { get: (): Comparator => (a, b) => compareTexts(String(a ?? ''), String(b ?? '')) };

/** Lets the user sort the rows of a table by one of its columns. */
const withSorting = ({
  sortableColumns,
  comparatorProvider = asTexts,
  defaultSorting = [],
}: SortingOptions) =>
  wrapper('withSorting', ({ columns, data }: SortedTableProps) => {
    const [sorting, onSortChange] = useState<readonly TableSortItem[]>(defaultSorting);
    const sorted = useMemo(() => {
      // Only the first sort item counts, and without one the rows keep the order of the data.
      const [first] = sorting;
      if (!first) return data;
      const order = comparatorProvider.get(first.name);
      const sign = first.isDescending ? -1 : 1;
      const getValue = (row: object): unknown => Reflect.get(row, first.name);
      // toSorted returns a copy, so the caller's array keeps its order. Changing the sign instead
      // of reversing the result leaves equal rows in their original order in both directions.
      return data.toSorted((a, b) => sign * order(getValue(a), getValue(b)));
    }, [data, sorting]);
    const sortable = useMemo(
      () =>
        columns.map((column) =>
          sortableColumns.includes(column.name) ? { ...column, isSortable: true } : column,
        ),
      [columns],
    );
    return { columns: sortable, data: sorted, sorting, onSortChange };
  });

interface FilteringOptions {
  filterableColumns: readonly string[];
  searchTest?: (value: unknown, searchQuery: string) => boolean;
}

interface FilteredTableProps {
  rowKey: string;
  data: readonly object[];
  searchQuery?: string;
  /** Called with the keys of the rows that the search has found. */
  onFilteringChange?: (keys: string[]) => void;
}

/**
 * A missing custom label is searched as an empty text, so typing “un” doesn't find it as
 * “undefined”.
 */
const contains = (value: unknown, searchQuery: string) =>
  containsIgnoreCase(String(value ?? ''), searchQuery);

const readField = (row: object, field: string): unknown => Reflect.get(row, field);

/**
 * Filters the rows of a table by a search. Rows that were found stay until the next search, since the user
 * may be editing the text by which they were found.
 */
const withFiltering = ({ filterableColumns, searchTest = contains }: FilteringOptions) =>
  wrapper(
    'withFiltering',
    ({ rowKey, data, searchQuery = '', onFilteringChange }: FilteredTableProps) => {
      // Verdicts by row key, valid for one search text. The map is filled in place while
      // rendering, which causes no further render.
      const [search, setSearch] = useState({ searchQuery, matches: new Map<string, boolean>() });
      const isNew = search.searchQuery !== searchQuery;
      const matches = isNew ? new Map<string, boolean>() : search.matches;
      // The same new map is used in this pass and put into the state, so the verdicts reached
      // below aren't lost.
      if (isNew) setSearch({ searchQuery, matches });
      const isFound = (row: object) => {
        const key = String(readField(row, rowKey));
        const known = matches.get(key);
        // A stored false counts as well as a stored true. After a search for “tax”, a row
        // relabelled from “Tax” to “Net” stays visible until the search text changes; a row with a
        // new key is still tested.
        if (known !== undefined) return known;
        const isMatch = filterableColumns.some((name) =>
          searchTest(readField(row, name), searchQuery),
        );
        matches.set(key, isMatch);
        return isMatch;
      };
      const found = data.filter(isFound);
      const [shown, setShown] = useState(found);
      // Keeps the previous list if its rows are the same, so that the table isn't rendered again.
      const isSame = shown.length === found.length && shown.every((row, at) => row === found[at]);
      // The next pass finds the same row objects in the stored list, so isSame becomes true and
      // the updates end.
      if (!isSame) setShown(found);

      const keys = found.map((row) => String(readField(row, rowKey)));
      const [told, setTold] = useState<readonly string[]>();
      const tell = useEvent(() => {
        // The effect runs after every render, and keys is a new array each time, so the contents
        // are compared. Without this check, setTold would cause a render, and that render another
        // call, without end.
        if (deepEqual(told, keys)) return;
        setTold(keys);
        onFilteringChange?.(keys);
      });
      useEffect(tell);
      return { data: isSame ? shown : found };
    },
  );

/**
 * Filtering wraps sorting, so only found rows are sorted. The search covers the custom label too,
 * while sorting is offered for the report's own label alone.
 */
const ColumnsTable = withFiltering({ filterableColumns: ['label', 'formatLabel'] })(
  withSorting({ sortableColumns: ['label'] })(TableWithSearchNoDataMessage),
);

interface ColumnsExportSettingsProps {
  data: readonly ColumnExportRow[];
  columns: readonly TableColumn[];
  searchQuery: string;
  selectedRows: readonly string[];
  onSearchQueryChange: (text: string) => void;
  onFilteringChange: (names: string[]) => void;
  onRowSelectionChange: (names: string[]) => void;
  className?: string;
}

/**
 * Rows are identified by their name, so the selection and the filtering results are lists of
 * column names and not of labels, which the user can edit.
 */
export const ColumnsExportSettings = ({
  searchQuery,
  onSearchQueryChange,
  onRowSelectionChange,
  className,
  ...table
}: ColumnsExportSettingsProps) => (
  <div className={classNames('c-columns-export', className)}>
    <RealTimeSearchInput
      modifiers="m-no-max-width"
      placeholder={localize('core.search')}
      value={searchQuery}
      debounce={0}
      onChange={onSearchQueryChange}
    />
    <div className="c-columns-export__table">
      <ColumnsTable
        {...table}
        searchQuery={searchQuery}
        rowKey="name"
        isSelectableRows
        isSearched={searchQuery !== ''}
        onRowSelectionChange={(names) => onRowSelectionChange(names.map(String))}
      />
    </div>
  </div>
);
