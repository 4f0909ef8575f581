import { useInsertionEffect, useMemo, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { readField, readGroupRows, type TableGrouping } from './TableColumn';

/** The rows of a table, and the names of fields that the selection needs. */
export interface SelectableRows {
  data?: readonly object[];
  grouping?: TableGrouping;
  rowKey: string;
  /** Names the field that is set in rows that can't be selected. */
  rowDisabledKey?: string;
}

/** The keys of all rows that can be selected, in their order. */
export function getSelectableRowKeys({ data, grouping, rowKey, rowDisabledKey }: SelectableRows) {
  const rows = grouping?.isEnabled
    ? (data ?? []).flatMap((group) => readGroupRows(group, grouping))
    : (data ?? []);
  return listEnabledKeys(rows, { rowKey, rowDisabledKey });
}

type RowFields = Pick<SelectableRows, 'rowKey' | 'rowDisabledKey'>;

export function isRowDisabled(row: object, rowDisabledKey?: string) {
  return Boolean(rowDisabledKey && readField(row, rowDisabledKey));
}

export function listEnabledKeys(rows: readonly object[], { rowKey, rowDisabledKey }: RowFields) {
  return rows
    .filter((row) => !isRowDisabled(row, rowDisabledKey))
    .map((row) => readField(row, rowKey));
}

/** The selection after a click on the checkbox for all rows. Keys of other rows stay selected. */
export function getAllRowsSelection({
  isSelected,
  props: { selectedRows, ...rows },
}: {
  isSelected: boolean;
  props: SelectableRows & { selectedRows: readonly unknown[] };
}) {
  const keys = getSelectableRowKeys(rows);
  return isSelected ? addKeys(selectedRows, keys) : removeKeys(selectedRows, keys);
}

/** Keys are compared as texts, since `selectedRows` may contain texts for keys that are numbers. */
const toTexts = (keys: readonly unknown[]) => new Set(keys.map(String));

function addKeys(selected: readonly unknown[], keys: readonly unknown[]) {
  const known = new Set<string>();
  return [...selected, ...keys].filter((key) => {
    const isNew = !known.has(String(key));
    known.add(String(key));
    return isNew;
  });
}

function removeKeys(selected: readonly unknown[], keys: readonly unknown[]) {
  const removed = toTexts(keys);
  return selected.filter((key) => !removed.has(String(key)));
}

interface SelectionOptions extends SelectableRows {
  selectedRows: readonly unknown[];
  isSingle: boolean;
  onChange?: (keys: unknown[]) => void;
}

/** Handles changes of the selection. `onChange` gets a whole new list of keys at each change. */
export function useTableSelection({ selectedRows, isSingle, onChange, ...rows }: SelectionOptions) {
  // Two changes can come before the table is rendered again, so the second one builds on the first.
  const newest = useRef(selectedRows);
  useInsertionEffect(() => {
    newest.current = selectedRows;
  });
  const report = (keys: unknown[]) => {
    newest.current = keys;
    onChange?.(keys);
  };

  const selectRow = useEvent((isSelected: boolean, key: unknown) => {
    if (isSingle) report(isSelected ? [key] : []);
    else report((isSelected ? addKeys : removeKeys)(newest.current, [key]));
  });
  const selectGroup = useEvent((isSelected: boolean, group: object) => {
    const own = rows.grouping ? readGroupRows(group, rows.grouping) : [];
    report(
      isSelected
        ? addKeys(newest.current, listEnabledKeys(own, rows))
        : removeKeys(newest.current, listEnabledKeys(own, { rowKey: rows.rowKey })),
    );
  });
  const selectAll = useEvent((isSelected: boolean) => {
    const props = { ...rows, selectedRows: newest.current };
    report(getAllRowsSelection({ isSelected, props }));
  });
  const selectedKeys = useMemo(() => toTexts(selectedRows), [selectedRows]);
  return { selectedKeys, selectRow, selectGroup, selectAll };
}

/** Whether all rows, some or none are selected, and whether any can be. */
export function useAllRowsState(
  { data, grouping, rowKey, rowDisabledKey }: SelectableRows,
  selectedKeys: ReadonlySet<string>,
) {
  const keys = useMemo(
    () => getSelectableRowKeys({ data, grouping, rowKey, rowDisabledKey }),
    [data, grouping, rowKey, rowDisabledKey],
  );
  const isAny = Boolean(data?.length) && selectedKeys.size > 0;
  const isSelected = (key: unknown) => selectedKeys.has(String(key));
  return {
    isAllSelected: isAny && keys.every(isSelected),
    isSomeSelected: isAny && keys.some(isSelected),
    isDisabled: keys.length === 0,
  };
}

/** Whether all rows of a group are selected, or only some. Rows that can't be selected don't count. */
export function getGroupState(
  rows: readonly object[],
  fields: RowFields,
  selectedKeys: ReadonlySet<string>,
) {
  const keys = listEnabledKeys(rows, fields);
  const count = keys.filter((key) => selectedKeys.has(String(key))).length;
  return {
    isSelected: count > 0 && count === keys.length,
    isPartlySelected: count > 0 && count < keys.length,
  };
}
