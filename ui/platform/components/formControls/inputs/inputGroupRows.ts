import { type ElementType, useInsertionEffect, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useRowKeys } from '../../../core/react/hooks/useRowKeys';
import { wrapper } from '../../../core/react/wrapper';

/** What one row holds, by the names of its inputs. */
export type RowValues = Readonly<Record<string, unknown>>;

export interface InputGroupRow {
  values: RowValues;
  /** Tells the row from the others; a row that was added here has none. */
  rowKey?: string | number;
}

/** A column: the input that each row has in it. */
export interface InputGroupItem {
  Component: ElementType;
  name: string;
  componentProps?: object;
}

export interface InputGroupRowsProps {
  rows?: readonly InputGroupRow[] | null;
  /** Gets a new list; rows that haven't changed are the same records. */
  onChange: (rows: readonly InputGroupRow[]) => void;
}

const NONE: readonly InputGroupRow[] = [];

function useInputGroupRows({ rows: given, onChange }: InputGroupRowsProps) {
  const rows = given ?? NONE;
  const [rowKeys, changeKeys] = useRowKeys(rows.length);
  // Several changes may come before the next drawing.
  const newest = useRef(rows);
  useInsertionEffect(() => {
    newest.current = rows;
  });
  const report = (next: readonly InputGroupRow[]) => {
    newest.current = next;
    onChange(next);
  };
  return {
    rows,
    rowKeys,
    onAddItem: useEvent(() => {
      changeKeys(newest.current.length, 0, 1);
      report([...newest.current, { values: {} }]);
    }),
    onDeleteItem: useEvent((index: number) => {
      changeKeys(index, 1);
      report(newest.current.toSpliced(index, 1));
    }),
    onClearLastItem: useEvent(() => {
      changeKeys(0, newest.current.length, 1);
      report([{ values: {} }]);
    }),
    onDataChange: useEvent((value: unknown, index: number, name: string) => {
      const change = (row: InputGroupRow) => ({ ...row, values: { ...row.values, [name]: value } });
      report(newest.current.map((row, place) => (place === index ? change(row) : row)));
    }),
  };
}

export type InputGroupHandlers = ReturnType<typeof useInputGroupRows>;

/** Gives a list of rows what adds, empties, changes and deletes them. */
export const withInputGroupsListFunctionality = () =>
  wrapper('withInputGroupsListFunctionality', useInputGroupRows);
