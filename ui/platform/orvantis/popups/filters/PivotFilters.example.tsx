import { useState } from 'react';
import { PivotGrid, type PivotGridProps } from '../../grid/PivotGrid';
import { createTestTable } from '../../table/createTestTable';
import type { ExplorerTable } from '../../table/ExplorerTable';
import { createManyMembers } from './createManyMembers.example';
import { withFilterPopover } from './withFilterPopover';

interface TableProps extends Pick<PivotGridProps, 'onFilterButtonClick'> {
  tableApi: ExplorerTable;
}

const Table = withFilterPopover(({ tableApi, onFilterButtonClick }: TableProps) => (
  <div style={{ height: 320 }}>
    <PivotGrid table={tableApi} onFilterButtonClick={onFilterButtonClick} />
  </div>
));

export const HeaderFilters = () => {
  const [tableApi] = useState(() => createTestTable());
  return <Table tableApi={tableApi} />;
};

export const ManyMembers = () => {
  const [tableApi] = useState(() => createManyMembers());
  return <Table tableApi={tableApi} />;
};
