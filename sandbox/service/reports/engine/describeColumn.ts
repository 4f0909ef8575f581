/*
 * Turns a report's column into the description that clients receive, with translated texts and
 * flags for what users can do. The filter operators come from listOperators, so the filters
 * offered here are the ones that filterRows can apply to the column's type.
 */
import type { ServerColumn } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { Language } from '../../data/languages';
import { listOperators } from './filterRows';
import { OPERATOR_LABELS } from './operatorLabels';
import type { ColumnFacts } from './reportTypes';

/** A column as clients receive it: its data, and what users can do with it. */
export function describeColumn(column: ColumnFacts, language: Language): ServerColumn {
  const { name, label, index, alignment, form, control = false, type = 'varchar' } = column;
  const isData = !control;
  // Controls and columns that are only shown get no operators, and so can't be filtered, sorted or
  // grouped.
  const isSearched = isData && !column.isOnlyShown;
  const operators = isSearched ? listOperators(column) : [];
  // Spreading false adds nothing, so optional keys are left out instead of being undefined.
  // `index` is compared with undefined because 0 is a valid index.
  return {
    column_id: name,
    name,
    label: translate(label, language),
    data_type: type,
    ...(index !== undefined && { index, repeatable: true }),
    ...(alignment && { alignment }),
    ...(form && { column_settings: { type: form.type } }),
    enabled: true,
    control,
    ...(control && { control_support: ['SPA', 'BLENDED'] }),
    sortable: isSearched,
    exportable: isExportable(column),
    formattable: isData,
    hideable: isData,
    filterable: operators.length > 0,
    custom_filterable: operators.length > 0,
    groupable: isSearched && index === undefined,
    supports_sql_runtime: isForAdvancedColumns(column),
    filter: {
      operators: operators.map((operator, place) => {
        // An operator without a label shows its own name. The first operator is the default, so
        // the order in listOperators matters.
        const text = OPERATOR_LABELS[operator]?.[language] ?? operator;
        return { name: operator, label: text, description: text, is_default: place === 0 };
      }),
    },
  };
}

/** Whether the expressions of advanced columns can contain the column. */
export const isForAdvancedColumns = ({ control, index, isExtra, type }: ColumnFacts) =>
  !control && index === undefined && !isExtra && type !== 'image';

/** Exported files have texts and numbers, but no pictures and buttons. */
export const isExportable = ({ control, type }: Pick<ColumnFacts, 'control' | 'type'>) =>
  !control && type !== 'image';

export const translate = (label: ColumnFacts['label'], language: Language) =>
  typeof label === 'string' ? label : label[language];
