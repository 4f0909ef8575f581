import { useMemo, useState } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { flattenRepeatableColumns } from '../model/columns/repeatableColumnsUtils';
import type { ReportColumn } from '../model/reportRecords';

/** Lets the user select a column in a popup that edits one column at a time. */
export const withColumnSelection = () =>
  wrapper('withColumnSelection', (given: { columns: readonly ReportColumn[] }) => {
    const [chosen, onSelectedColumnChange] = useState<string>();
    // Lists columns that repeat, such as "Job 1" and "Job 2", one by one, since each has its own settings.
    const columns = useMemo(
      () => flattenRepeatableColumns({ columns: given.columns }),
      [given.columns],
    );
    return {
      columns,
      column: columns.find(({ name }) => name === chosen),
      isAllowSelectedColumnChange: true,
      onSelectedColumnChange,
    };
  });
