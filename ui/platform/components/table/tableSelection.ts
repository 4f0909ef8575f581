import { useInsertionEffect, useMemo, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { readField, readGroupRows, type TableGrouping } from './TableColumn';

/** What says which rows there are, and which of them can be selected. */
export interface SelectableRows {
  data?: readonly object[];
  grouping?: TableGrouping;
  rowKey: string;
  /** Names the field that is set in rows that can't be selected. */
  rowDisabledKey?: string;
}

/** Of all rows that can be selected, in order. */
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

/** What is selected once the box for all rows has changed; rows that aren't there stay as they are. */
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

/** Owners hand in texts for numbers, so that keys are compared as texts. */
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

/** What is selected, and how that changes. The owner keeps it, and gets each change as a whole new list. */
export function useTableSelection({ selectedRows, isSingle, onChange, ...rows }: SelectionOptions) {
  // Two changes can come before the owner draws again; the second one builds on the first.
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

/** Whether a group counts as selected: all rows are that can be, and there are some. */
export function isGroupSelected(
  rows: readonly object[],
  fields: RowFields,
  selectedKeys: ReadonlySet<string>,
) {
  const keys = listEnabledKeys(rows, fields);
  return keys.length > 0 && keys.every((key) => selectedKeys.has(String(key)));
}
