/*
 * Answers the two kinds of search of a lookup from one row getter. Both filter what getRows
 * returns at the moment of the search, so rows that change later are found by the next one.
 */
import type { LookupTableSearch } from '../../../components/lookups/lookupTable';
import { sortRows, takePage } from '../../../components/lookups/searchInMemory';
import { useSuggestions } from '../../../components/lookups/useSuggestions';
import { containsIgnoreCase } from '../../../core/text/stringUtils';

interface Row {
  name: string;
  description?: string;
}

/** Searches rows that are all loaded: by name while the user types, in the table also by description. */
export function useRowSearch(getRows: () => readonly Row[]) {
  const suggestions = useSuggestions((text) => {
    const options = getRows().filter(({ name }) => containsIgnoreCase(name, text));
    return { options, total: options.length };
  });
  const onTableSearch: LookupTableSearch = (request) => {
    const found = getRows().filter(
      ({ name, description = '' }) =>
        containsIgnoreCase(name, request.q) || containsIgnoreCase(description, request.q),
    );
    // Sorting comes before paging, so that a page is cut from the whole sorted result.
    return takePage(sortRows(found, request.sorting), request);
  };
  return { ...suggestions, onTableSearch };
}
