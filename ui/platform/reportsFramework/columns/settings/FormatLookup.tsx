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
  formats: readonly TypeFormat[];
  value?: string | null;
  /** The type of the column's values, such as "Date", for the popup's title "Date format". */
  kind?: string;
  isDescriptionSortable?: boolean;
  searchTable: (request: LookupTableSearchRequest) => LookupTableSearchReply;
  /** Called with the chosen format, or with an empty text when the user clears the field. */
  onChange: (value: string) => void;
}

/** A field with a search for the format of a column's values. */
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
      // A format that is no longer offered has no name, so its value is shown.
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

/** The formats that contain the text in one of their fields. Upper and lower case count as equal. */
export function findFormats(
  formats: readonly TypeFormat[],
  text: string,
  fields: readonly ('display_name' | 'value' | 'description')[],
) {
  return formats.filter((format) =>
    fields.some((field) => containsIgnoreCase(format[field] ?? '', text)),
  );
}
