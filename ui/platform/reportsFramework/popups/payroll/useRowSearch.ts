import type { LookupTableSearch } from '../../../components/lookups/lookupTable';
import { sortRows, takePage } from '../../../components/lookups/searchInMemory';
import { useSuggestions } from '../../../components/lookups/useSuggestions';
import { containsIgnoreCase } from '../../../core/text/stringUtils';

interface Row {
  name: string;
  description?: string;
}

/** Finds rows that are all there: by name as one types, in the table by their descriptions, too. */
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
    return takePage(sortRows(found, request.sorting), request);
  };
  return { ...suggestions, onTableSearch };
}
