import { localize } from '@tovu/i18n';
import { type MouseEvent, useInsertionEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { swapElements } from '../../core/react/swapElements';
import { wrapper } from '../../core/react/wrapper';
import { ArrowButton } from '../buttons/ArrowButton';
import { readField, readKey, type TableColumn } from './TableColumn';
import './texts';

interface ReorderingProps {
  columns: readonly TableColumn[];
  data: readonly object[];
  rowKey: string;
  /** Called with all rows' keys in their new order, and the two swapped ones, the now upper one first. */
  onOrderChange?: (order: { data: unknown[]; swapped: [unknown, unknown] }) => void;
  /** Returns whether the buttons that move a row up and down are disabled. */
  configureRowButtons?: (options: { rowData: object }) => {
    isUpButtonDisabled?: boolean;
    isDownButtonDisabled?: boolean;
  };
}

/** Adds a column in front of a table, with buttons that move the rows up and down. */
export const withRowsReordering = () => wrapper('withRowsReordering', useReordering);

function useReordering({
  columns,
  data: given,
  rowKey,
  onOrderChange,
  configureRowButtons,
}: ReorderingProps) {
  const [data, setData] = useFollowedValue(given);
  // The latest order of the rows, since two clicks can come before the first one is rendered.
  const newest = useRef(data);
  useInsertionEffect(() => {
    newest.current = data;
  });
  const slide = useSliding(data);

  const move = useEvent(({ currentTarget }: MouseEvent, key: string, step: 1 | -1) => {
    const index = newest.current.findIndex((row) => readKey(row, rowKey) === key);
    const [upper, lower] = [Math.min(index, index + step), Math.max(index, index + step)];
    const [above, below] = [newest.current[lower], newest.current[upper]];
    if (!above || !below) return;
    const order = newest.current.with(upper, { ...above }).with(lower, { ...below });
    newest.current = order;
    setData(order);
    slide(currentTarget.closest('table'), [readKey(above, rowKey), readKey(below, rowKey)]);
    onOrderChange?.({
      data: order.map((row) => readField(row, rowKey)),
      swapped: [readField(above, rowKey), readField(below, rowKey)],
    });
  });

  const [first, last] = [data[0], data.at(-1)];
  const orderColumn = useMemo((): TableColumn => {
    const cellRender: TableColumn['cellRender'] = ({ data: row }) => {
      const limits = configureRowButtons?.({ rowData: row });
      const key = readKey(row, rowKey);
      return (
        <>
          <ArrowButton
            direction="UP"
            buttonClasses="btn-order-up"
            isDisabled={row === first || limits?.isUpButtonDisabled}
            onClick={(event) => move(event, key, -1)}
          />
          <ArrowButton
            direction="DOWN"
            buttonClasses="btn-order-down"
            isDisabled={row === last || limits?.isDownButtonDisabled}
            onClick={(event) => move(event, key, 1)}
          />
        </>
      );
    };
    const classes = { cellClasses: 'for-buttons', headerCellClasses: 'for-buttons' };
    return { name: 'seq', label: localize('core.seq'), ...classes, cellRender };
  }, [first, last, rowKey, configureRowButtons, move]);
  return { data, columns: useMemo(() => [orderColumn, ...columns], [orderColumn, columns]) };
}

/** Animates how two rows change places, once they are rendered in the new order. */
function useSliding(order: readonly object[]) {
  const moved = useRef<{ table: HTMLTableElement | null; keys: readonly string[] }>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new order means that the rows have moved.
  useLayoutEffect(() => {
    const { table, keys = [] } = moved.current ?? {};
    moved.current = undefined;
    if (!table) return;
    const [firstItem = [], secondItem = []] = keys.map((key) => [
      ...table.querySelectorAll<HTMLElement>(`[data-row-key="${CSS.escape(key)}"]`),
    ]);
    requestAnimationFrame(() => swapElements({ firstItem, secondItem }));
  }, [order]);
  return (table: HTMLTableElement | null, keys: readonly string[]) => {
    moved.current = { table, keys };
  };
}
