/*
 * Supplies the data behind the tabs of available expressions: the tab ids, the fixed constants,
 * the conversion of report fields into items, and the search. Items from all sources share one
 * shape, so the same filter works on each tab.
 */
import { containsIgnoreCase } from '../../../../core/text/stringUtils';
import type {
  ExpressionGroup,
  ExpressionItem,
} from '../../../../services/expressions/ExpressionsTransformer';
import type { ServerColumn } from '../../../../services/reports/reportViewRecords';
import { isCustomColumnName } from '../../../model/columns/customColumnNaming';

export const AVAILABLE_EXPRESSION_TABS = {
  FUNCTIONS: 'FUNCTIONS',
  CONSTANTS: 'CONSTANTS',
  COLUMNS: 'COLUMNS',
} as const;

/**
 * `value` is the name that is shown and searched, and `paste` the text that is inserted. They are
 * equal here, but callers must not swap them.
 */
export const AVAILABLE_CONSTANTS: readonly ExpressionItem[] = [
  { value: 'RowNum', label: '1', paste: 'RowNum', advancedCustomColumnSupport: false },
];

/**
 * Control columns and disabled ones are dropped too. A missing label becomes an empty text, and a
 * missing `supports_sql_runtime` counts as no support in advanced mode.
 */
export const AvailableColumnsTransformer = {
  /** Lists the columns that an expression can contain: the report's own ones, but no custom columns. */
  transformColumns: (fields: Readonly<Record<string, ServerColumn>>): ExpressionItem[] =>
    Object.values(fields)
      .filter(({ name, control, enabled }) => !isCustomColumnName(name) && !control && enabled)
      .map(({ name, label, supports_sql_runtime }) => ({
        value: name,
        label: label ?? '',
        paste: name,
        advancedCustomColumnSupport: Boolean(supports_sql_runtime),
      })),
};

export type SearchedField = 'label' | 'value';

interface Search {
  searchQuery: string;
  keys?: readonly SearchedField[];
}

/**
 * One matching key is enough to keep an item, and the order of the items doesn't change.
 */
export const expressionSearchFilter = (
  { searchQuery, keys = ['value'] }: Search,
  items: readonly ExpressionItem[],
) => items.filter((item) => keys.some((key) => containsIgnoreCase(item[key], searchQuery)));

/** Groups of expressions with the items that match a search. Groups without matches are left out. */
export const filterGroups = (search: Search, groups: readonly ExpressionGroup[]) =>
  groups
    .map(({ groupName, items }) => ({ groupName, items: expressionSearchFilter(search, items) }))
    .filter(({ items }) => items.length > 0);
