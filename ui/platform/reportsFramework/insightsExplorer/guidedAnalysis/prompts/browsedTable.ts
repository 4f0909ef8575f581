import type { LookupTableSettings } from '../../../../components/lookups/lookupTable';
import { readField } from '../../../../components/table/TableColumn';
import type { PromptOption, PromptTable } from '../../../../orvantis/contract/promptRecords';

interface Browsed {
  label?: string;
  settings: { options: PromptOption[]; table?: PromptTable };
}

/** How somebody finds the records of a prompt. They get a label and a value, wherever they have them. */
export function readBrowsed({ label = '', settings: { options, table = {} } }: Browsed) {
  const { tableRowLabelFieldName: labelField, tableRowValueFieldName: valueField } = table;
  const tableSettings: LookupTableSettings = {
    columns: table.columns ?? [{ name: 'label', label: table.columnLabel ?? label }],
    // The lookups take it for the value.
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
