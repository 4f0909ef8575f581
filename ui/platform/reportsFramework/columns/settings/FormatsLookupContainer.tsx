/*
 * Connects the format field to the formats loaded for a report's column, and answers the searches
 * of its table in memory. Here the text is sought in the display name only.
 */
import { sortRows, takePage } from '../../../components/lookups/searchInMemory';
import type { TypeFormat } from '../../../services/reports/TypeFormatsService';
import { defineColPopupTitle } from '../../model/formatTypeUtils';
import { FormatLookup, type FormatLookupProps, findFormats } from './FormatLookup';

interface FormatsLookupContainerProps
  extends Pick<FormatLookupProps, 'name' | 'isError' | 'isDisabled' | 'ariaDescribedby'> {
  formats: { items?: readonly TypeFormat[] };
  /** The families of formats, as a list of one. */
  colDataType?: readonly string[] | null;
  format_string?: string;
  onColumnFormatChange: (format: string) => void;
}

/**
 * One shared array, so that the list keeps its identity between renders while there are no
 * formats.
 */
const NONE: readonly TypeFormat[] = [];

/** The format of a report's own column. */
export function FormatsLookupContainer({
  formats: { items = NONE },
  colDataType,
  format_string,
  onColumnFormatChange,
  ...props
}: FormatsLookupContainerProps) {
  // The found rows are sorted before a page is taken; the other way round, each page would be
  // sorted by itself.
  return (
    <FormatLookup
      {...props}
      formats={items}
      value={format_string}
      kind={defineColPopupTitle(colDataType?.[0])?.[0]}
      searchTable={(request) =>
        takePage(
          sortRows(findFormats(items, request.q, ['display_name']), request.sorting),
          request,
        )
      }
      onChange={onColumnFormatChange}
    />
  );
}
