import { isValidElement, type ReactNode } from 'react';
import { getLabelText } from '../formControls/control/getLabelText';
import { getCellContent, toContent } from './getCellContent';
import {
  readField,
  readGroupRows,
  readKey,
  type TableColumn,
  type TableGrouping,
} from './TableColumn';

/** What a table renders line by line. `key` is unique in the table, `textKey` identifies the record. */
export type TableEntry =
  | { kind: 'row'; key: string; row: object; textKey: string }
  | { kind: 'group'; key: string; group: object; isCollapsed: boolean }
  /** Content in place of a group's rows. */
  | { kind: 'content'; key: string; group: object; content: ReactNode }
  | { kind: 'noData'; key: string; message: ReactNode };

interface EntryOptions {
  data?: readonly object[];
  rowKey: string;
  grouping?: TableGrouping;
  collapsed?: ReadonlySet<string>;
  noDataMessage?: ReactNode;
  isNoDataMessageVisible?: boolean;
}

export function listEntries({ data = [], grouping, ...options }: EntryOptions): TableEntry[] {
  if (!grouping?.isEnabled || data.length === 0) {
    return listRows(data, { ...options, noDataKey: '_table_no_data' });
  }
  return data.flatMap((group) => {
    const groupKey = readKey(group, grouping.groupRowKey);
    const isCollapsed = options.collapsed?.has(groupKey) ?? false;
    const head = { kind: 'group', key: `_${groupKey}_group`, group, isCollapsed } as const;
    if (isCollapsed) return [head];
    const content = grouping.contentRender?.({ group });
    if (content) return [head, { kind: 'content', key: `_${groupKey}_content`, group, content }];
    const ownMessage = readField(group, 'noDataMessage');
    const rows = listRows(readGroupRows(group, grouping), {
      ...options,
      noDataMessage: (ownMessage as ReactNode) || options.noDataMessage,
      noDataKey: `_group_no_data_${groupKey}`,
      groupKey,
    });
    return [head, ...rows];
  });
}

function listRows(
  rows: readonly object[],
  {
    rowKey,
    noDataMessage,
    noDataKey,
    groupKey,
    isNoDataMessageVisible = true,
  }: EntryOptions & { noDataKey: string; groupKey?: string },
): TableEntry[] {
  if (rows.length > 0) {
    const known = new Set<string>();
    return rows.map((row, index) => {
      const textKey = readKey(row, rowKey);
      // Makes a repeated key unique: a record can be in several groups, and some records have no key.
      const own = known.has(textKey) ? `${textKey} #${index}` : textKey;
      known.add(textKey);
      return {
        kind: 'row',
        key: groupKey === undefined ? own : `${groupKey}/${own}`,
        textKey,
        row,
      };
    });
  }
  if (!isNoDataMessageVisible) return [];
  return [{ kind: 'noData', key: noDataKey, message: noDataMessage }];
}

/** About how many characters a row, or a group's header row, shows in a column. */
export function reckonLength(entry: TableEntry, column: TableColumn) {
  if (entry.kind === 'row') {
    const value = readField(entry.row, column.name);
    // Counts a number's digits, since a greater number takes more room in any format.
    if (typeof value === 'number') return String(Math.trunc(value)).length;
    // If a component renders the cell, assumes the length of the value, which it mostly shows.
    return getTextLength(getCellContent(column, entry.row)) || getTextLength(toContent(value));
  }
  if (entry.kind !== 'group' || !column.groupCellRender) return 0;
  return getTextLength(column.groupCellRender({ data: entry.group }));
}

function getTextLength(content: ReactNode) {
  return isValidElement(content) ? getLabelText(content).length : String(content ?? '').length;
}
