import { containsIgnoreCase } from '../../core/text/stringUtils';
import { readField } from '../table/TableColumn';
import type { LookupTableSearchRequest } from './lookupTable';
import { MultiSelectLookup, type MultiSelectLookupProps } from './MultiSelectLookup';
import type { LookupOption } from './SingleSelectLookup';
import { sortRows, takePage } from './searchInMemory';
import { useSuggestions } from './useSuggestions';

type OfOwner = 'onListSearch' | 'onTableSearch' | 'totalOptions' | 'chosenOptions' | 'onChange';

export interface MultiSelectLookupContainerProps extends Omit<MultiSelectLookupProps, OfOwner> {
  /** All options that can be found. */
  listOptions: readonly LookupOption[];
  /** The fields in which the table searches. */
  searchColumns?: readonly string[];
  onChange?: (value: unknown[] | null) => void;
}

const LABEL_AND_VALUE = ['label', 'value'];

/** A lookup for several records of a list that is completely loaded. */
export function MultiSelectLookupContainer({
  listOptions,
  searchColumns = LABEL_AND_VALUE,
  onChange,
  ...props
}: MultiSelectLookupContainerProps) {
  const find = (text: string, columns: readonly string[]) =>
    listOptions.filter((option) => columns.some((name) => contains(readField(option, name), text)));
  const suggestions = useSuggestions((text, count) => {
    const found = find(text, ['label']);
    return { options: found.slice(0, count), total: found.length };
  });
  const searchTable = (request: LookupTableSearchRequest) =>
    takePage(sortRows(find(request.q, searchColumns), request.sorting), request);

  return (
    <MultiSelectLookup
      {...props}
      {...suggestions}
      chosenOptions={listOptions}
      onTableSearch={searchTable}
      onChange={({ value }) => onChange?.(value)}
    />
  );
}

/** Whether a field contains the text. An empty field doesn't even match the empty text. */
const contains = (value: unknown, text: string) =>
  Boolean(value) && containsIgnoreCase(String(value), text);
