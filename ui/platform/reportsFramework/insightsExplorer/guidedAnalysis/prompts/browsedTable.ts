import type { LookupTableSettings } from '../../../../components/lookups/lookupTable';
import { readField } from '../../../../components/table/TableColumn';
import type { PromptOption, PromptTable } from '../../../../orvantis/contract/promptRecords';

interface Browsed {
  label?: string;
  settings: { options: PromptOption[]; table?: PromptTable };
}

/** The popup table in which the user finds a field's options. Each option gets a label and a value. */
export function readBrowsed({ label = '', settings: { options, table = {} } }: Browsed) {
  const { tableRowLabelFieldName: labelField, tableRowValueFieldName: valueField } = table;
  const tableSettings: LookupTableSettings = {
    columns: table.columns ?? [{ name: 'label', label: table.columnLabel ?? label }],
    // The lookups use this field as the value.
    rowKey: 'value',
    highlightColumns: table.highlightColumns ?? ['label'],
  };
  return {
    tableSettings,
    popupTitle: table.popupTitle ?? label,
    itemsPlaceholder: table.itemsPlaceholder,
    searchColumn: table.searchByField ?? 'label',
    records: options.map((option) => ({
      ...option,
      label: labelField ? readField(option, labelField) : option.label,
      value: valueField ? readField(option, valueField) : option.value,
    })),
  };
}
