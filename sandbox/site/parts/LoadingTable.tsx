/*
 * Stands in for a table by rendering the caller's columns over made-up rows, with a bar for each
 * value. Columns, grouping and rows are computed on the first render and kept in state, so later
 * changes to these props have no effect until the component is mounted again.
 */
import { useState } from 'react';
import { Table, type TableProps } from '../../../ui/platform/components/table/Table';
import type { TableGrouping } from '../../../ui/platform/components/table/TableColumn';
import { classNames } from '../../../ui/platform/core/dom/domUtils';
import { Bar, Waiting } from './Waiting';
import './LoadingTable.css';

interface LoadingTableProps
  extends Pick<TableProps, 'columns' | 'isSelectableRows' | 'tableClasses'> {
  rows: number;
  /** The usual widths of the values by column, in px, so that the headers stand where they will be. */
  widths?: Readonly<Record<string, number>>;
  grouping?: TableGrouping;
  hasPictures?: boolean;
}

/** The placeholder of a table whose rows are loading. */
export function LoadingTable({
  columns: given,
  rows,
  widths,
  grouping: givenGrouping,
  hasPictures,
  ...props
}: LoadingTableProps) {
  const [columns] = useState(() =>
    given.map((column) => {
      const renderBar = () => <Bar width={widths?.[column.name] ?? '72%'} />;
      // Totals are dropped because the made-up rows carry no values to add up.
      return {
        ...column,
        tableTotalsCellRender: undefined,
        cellRender: renderBar,
        groupCellRender: column.groupCellRender && renderBar,
      };
    }),
  );
  // The spread order matters: the placeholder's property names must override the caller's to match
  // what `listGroups` builds.
  const [grouping] = useState(
    () => givenGrouping && { ...givenGrouping, ...LOADING_GROUP, groupRender: renderGroupBar },
  );
  const [data] = useState(() => (grouping ? listGroups(rows) : listRows(rows)));
  return (
    <Waiting
      className={classNames('site-loading-table', {
        'm-tall': hasPictures,
        'm-fitted': widths,
      })}
    >
      <Table {...props} columns={columns} data={data} grouping={grouping} rowKey="id" isViewMode />
    </Waiting>
  );
}

const GROUP_SIZE = 5;
const LOADING_GROUP = { groupRowKey: 'id', subItemsPropName: 'rows' };

const renderGroupBar = () => <Bar width={120} />;

const listRows = (count: number, group = '') =>
  Array.from({ length: count }, (_, index) => ({ id: `${group}${index}` }));

/**
 * Rounds up to full groups: 12 rows give 3 groups of 5, so 15 rows. The group's id prefixes its
 * rows' ids, as in "2-4", which keeps them unique across groups.
 */
const listGroups = (rows: number) =>
  listRows(Math.ceil(rows / GROUP_SIZE)).map(({ id }) => ({
    id,
    rows: listRows(GROUP_SIZE, `${id}-`),
  }));
