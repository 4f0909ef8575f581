import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Table, type TableProps } from '../../../ui/platform/components/table/Table';
import '../../../ui/platform/app/shell/texts';
import './LoadingTable.css';

interface LoadingTableProps extends Pick<TableProps, 'columns' | 'isSelectableRows'> {
  rows: number;
  /** The rows will hold pictures. */
  hasPictures?: boolean;
}

/** The frame of a table whose rows are on their way. */
export function LoadingTable({ columns: given, rows, hasPictures, ...props }: LoadingTableProps) {
  const [columns] = useState(() =>
    given.map((column, index) => ({
      ...column,
      tableTotalsCellRender: undefined,
      cellRender: () => (
        <span
          className={hasPictures && !index ? 'site-loading-cell m-tall' : 'site-loading-cell'}
        />
      ),
    })),
  );
  const [data] = useState(() => Array.from({ length: rows }, (_, id) => ({ id })));
  return (
    <div className="site-loading-table" role="status" aria-label={localize('core.loading')}>
      <div inert>
        <Table {...props} columns={columns} data={data} rowKey="id" isViewMode />
      </div>
    </div>
  );
}
