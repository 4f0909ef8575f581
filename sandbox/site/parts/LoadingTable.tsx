import { useState } from 'react';
import { Table, type TableProps } from '../../../ui/platform/components/table/Table';
import { Bar, Waiting } from './Waiting';
import './LoadingTable.css';

interface LoadingTableProps extends Pick<TableProps, 'columns' | 'isSelectableRows'> {
  rows: number;
  /** Whether the rows will contain pictures. */
  hasPictures?: boolean;
}

/** The placeholder of a table whose rows are loading. */
export function LoadingTable({ columns: given, rows, hasPictures, ...props }: LoadingTableProps) {
  const [columns] = useState(() =>
    given.map((column) => ({
      ...column,
      tableTotalsCellRender: undefined,
      cellRender: () => <Bar width="72%" />,
    })),
  );
  const [data] = useState(() => Array.from({ length: rows }, (_, id) => ({ id })));
  return (
    <Waiting className={hasPictures ? 'site-loading-table m-tall' : 'site-loading-table'}>
      <Table {...props} columns={columns} data={data} rowKey="id" isViewMode />
    </Waiting>
  );
}
