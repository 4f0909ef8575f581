import { useMemo, useState } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { flattenRepeatableColumns } from '../model/columns/repeatableColumnsUtils';
import type { ReportColumn } from '../model/reportRecords';

/** For a popup in which people choose the column that it is about. */
export const withColumnSelection = () =>
  wrapper('withColumnSelection', (given: { columns: readonly ReportColumn[] }) => {
    const [chosen, onSelectedColumnChange] = useState<string>();
    // Of a column that repeats, each part has settings of its own.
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
