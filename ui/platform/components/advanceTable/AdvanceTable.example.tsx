import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { AdvanceTable, type AdvanceTableProps } from './AdvanceTable';
import type { ReportPageRequest } from './reportPage';

const JOBS = ['Crane operator', 'Dispatcher', 'Electrician', 'Forklift driver', 'Rigger'];
const ROWS = Array.from({ length: 83 }, (_, index) => [
  `HV-${String(index + 1).padStart(4, '0')}`,
  JOBS[index % JOBS.length] ?? '',
  String(30 + ((index * 7) % 11)),
]);
const NAMES = ['number', 'job', 'hours'];
const LABELS = ['Employee number', 'Job', 'Hours'];

/** Answers as a report does, after a moment. */
async function findRows({ q, sorting, pagination }: ReportPageRequest) {
  await new Promise((resolve) => setTimeout(resolve, 400));
  if (q?.values?.[0] === 'fail') throw { errors: [{ message: 'The service has a day off.' }] };
  const text = String(q?.values?.[0] ?? '').toLowerCase();
  const column = NAMES.indexOf(q?.field_name ?? '');
  const found = ROWS.filter((row) => !text || row[column]?.toLowerCase().includes(text));
  const [order] = sorting ?? [];
  const place = NAMES.indexOf(order?.name ?? '');
  if (order) {
    const direction = order.isDescending ? -1 : 1;
    found.sort((a, b) => direction * (a[place] ?? '').localeCompare(b[place] ?? ''));
  }
  const { pageNumber, rowsOnPage } = pagination;
  const start = (pageNumber - 1) * rowsOnPage;
  return {
    data: found.slice(start, start + rowsOnPage).map((values) => ({ values })),
    columns: NAMES.map((name, index) => ({ name, label: LABELS[index] })),
    pagination: { pageNumber, rowsOnPage, totalRows: found.length },
  };
}

function People(props: Partial<AdvanceTableProps>) {
  const [marked, setMarked] = useState(['number']);
  return (
    <AdvanceTable
      tableSettings={{
        columns: NAMES.map((name, index) => ({
          name,
          label: LABELS[index],
          isSortable: true,
          alignment: name === 'hours' ? 'right' : undefined,
        })),
        rowKey: 'number',
        highlightColumns: marked,
      }}
      reportColumns={NAMES}
      filterColumnsName={['hours']}
      onSearch={findRows}
      onSearchColumnChange={(name) => setMarked([name])}
      {...props}
    />
  );
}

export const SearchedByColumn = () => <People />;
export const ToChooseFrom = () => (
  <People isSelectable isMultiSelection toolbar={<StyledButton label="Export" />} />
);
export const Failed = () => <People defaultSearch="fail" />;
