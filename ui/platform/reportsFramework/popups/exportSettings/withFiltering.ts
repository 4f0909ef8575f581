import { useEffect, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { wrapper } from '../../../core/react/wrapper';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { deepEqual } from '../../../runtime/objects/objectUtils';

interface FilteringOptions {
  /** The fields of a row that are searched. */
  filterableColumns: readonly string[];
  searchTest?: (value: unknown, searchQuery: string) => boolean;
}

interface FilteredTableProps {
  rowKey: string;
  data: readonly object[];
  searchQuery?: string;
  /** Gets the keys of the rows in sight. */
  onFilteringChange?: (keys: string[]) => void;
}

const contains = (value: unknown, searchQuery: string) =>
  containsIgnoreCase(String(value ?? ''), searchQuery);

const read = (row: object, field: string): unknown => Reflect.get(row, field);

/**
 * Shows the rows of a table that a search finds. Those that it has found stay until the next one, since
 * somebody may be changing what they were found by.
 */
export const withFiltering = ({ filterableColumns, searchTest = contains }: FilteringOptions) =>
  wrapper(
    'withFiltering',
    ({ rowKey, data, searchQuery = '', onFilteringChange }: FilteredTableProps) => {
      const [search, setSearch] = useState({ searchQuery, matches: new Map<string, boolean>() });
      const isNew = search.searchQuery !== searchQuery;
      const matches = isNew ? new Map<string, boolean>() : search.matches;
      if (isNew) setSearch({ searchQuery, matches });
      const isFound = (row: object) => {
        const key = String(read(row, rowKey));
        const known = matches.get(key);
        if (known !== undefined) return known;
        const isMatch = filterableColumns.some((name) => searchTest(read(row, name), searchQuery));
        matches.set(key, isMatch);
        return isMatch;
      };
      const found = data.filter(isFound);
      const [shown, setShown] = useState(found);
      // The table draws anew what comes in another list.
      const isSame = shown.length === found.length && shown.every((row, at) => row === found[at]);
      if (!isSame) setShown(found);

      const keys = found.map((row) => String(read(row, rowKey)));
      const [told, setTold] = useState<readonly string[]>();
      const tell = useEvent(() => {
        if (deepEqual(told, keys)) return;
        setTold(keys);
        onFilteringChange?.(keys);
      });
      useEffect(tell);
      return { data: isSame ? shown : found };
    },
  );
