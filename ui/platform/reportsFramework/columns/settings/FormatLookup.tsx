import { localize } from '@tovu/i18n';
import type {
  LookupTableSearchReply,
  LookupTableSearchRequest,
} from '../../../components/lookups/lookupTable';
import {
  SingleSelectLookup,
  type SingleSelectLookupProps,
} from '../../../components/lookups/SingleSelectLookup';
import { useSuggestions } from '../../../components/lookups/useSuggestions';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import type { TypeFormat } from '../../../services/reports/TypeFormatsService';
import './texts';

type OfLookup =
  | 'tableSettings'
  | 'onListSearch'
  | 'listOptions'
  | 'totalOptions'
  | 'listLabelFieldName'
  | 'listValueFieldName'
  | 'chosenOption'
  | 'useNewFormat'
  | 'onChange'
  | 'onTableSearch'
  | 'value'
  | 'popupTitle';

export interface FormatLookupProps extends Omit<SingleSelectLookupProps, OfLookup> {
  /** All that can be chosen. */
  formats: readonly TypeFormat[];
  value?: string | null;
  /** What kind of formats these are, for the title of the table. */
  kind?: string;
  isDescriptionSortable?: boolean;
  searchTable: (request: LookupTableSearchRequest) => LookupTableSearchReply;
  /** Gets an empty text when nothing is chosen any more. */
  onChange: (value: string) => void;
}

/** Finds one of the ways to write the values of a column. */
export function FormatLookup({
  formats,
  value,
  kind = '',
  isDescriptionSortable = false,
  searchTable,
  onChange,
  ...props
}: FormatLookupProps) {
  const suggestions = useSuggestions((text) => {
    const options = findFormats(formats, text, ['display_name']);
    return { options, total: options.length };
  }, formats);
  return (
    <SingleSelectLookup
      label={localize('core.format')}
      {...props}
      {...suggestions}
      value={value ?? ''}
      // One that is no longer offered is known by its value alone.
      chosenOption={
        formats.find((format) => format.value === value) ??
        (value ? { value, display_name: value } : undefined)
      }
      listLabelFieldName="display_name"
      listValueFieldName="value"
      popupTitle={localize('reports.formatLookupTitle', [kind])}
      tableSettings={{
        rowKey: 'value',
        highlightColumns: ['display_name', 'value', 'description'],
        sorting: [{ name: 'display_name', isDescending: false }],
        columns: [
          { name: 'display_name', label: localize('core.name'), isSortable: true },
          {
            name: 'value',
            label: localize('core.value'),
            isSortable: true,
            isTransformOnMobile: true,
          },
          {
            name: 'description',
            label: localize('core.description'),
            isSortable: isDescriptionSortable,
            isTransformOnMobile: true,
          },
        ],
      }}
      onTableSearch={searchTable}
      onChange={(chosen: unknown) => onChange(String(chosen ?? ''))}
    />
  );
}

/** Those in which one of the fields has the text, in capitals or not. */
export function findFormats(
  formats: readonly TypeFormat[],
  text: string,
  fields: readonly ('display_name' | 'value' | 'description')[],
) {
  return formats.filter((format) =>
    fields.some((field) => containsIgnoreCase(format[field] ?? '', text)),
  );
}
