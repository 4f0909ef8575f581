import type { ElementType } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useRowChanges } from '../../../core/react/hooks/useRowChanges';
import { wrapper } from '../../../core/react/wrapper';

/** The values of a row, by the names of its inputs. */
export type RowValues = Readonly<Record<string, unknown>>;

export interface InputGroupRow {
  values: RowValues;
  /** Identifies the row. Rows that the user has just added have no key. */
  rowKey?: string | number;
}

/** An input that each row has, such as a date. */
export interface InputGroupItem {
  Component: ElementType;
  name: string;
  componentProps?: object;
}

export interface InputGroupRowsProps {
  rows?: readonly InputGroupRow[] | null;
  /** Called with a new list. Unchanged rows stay the same records. */
  onChange: (rows: readonly InputGroupRow[]) => void;
}

const NONE: readonly InputGroupRow[] = [];

function useInputGroupRows({ rows: given, onChange }: InputGroupRowsProps) {
  const rows = given ?? NONE;
  const { rowKeys, getNewest, splice, update } = useRowChanges(rows, onChange);
  return {
    rows,
    rowKeys,
    onAddItem: useEvent(() => splice(getNewest().length, 0, { values: {} })),
    onDeleteItem: useEvent((index: number) => splice(index, 1)),
    onClearLastItem: useEvent(() => splice(0, getNewest().length, { values: {} })),
    onDataChange: useEvent((value: unknown, index: number, name: string) =>
      update(index, (row) => ({ ...row, values: { ...row.values, [name]: value } })),
    ),
  };
}

export type InputGroupHandlers = ReturnType<typeof useInputGroupRows>;

/** Passes to a list the callbacks that add, clear, change and delete its rows. */
export const withInputGroupsListFunctionality = () =>
  wrapper('withInputGroupsListFunctionality', useInputGroupRows);
