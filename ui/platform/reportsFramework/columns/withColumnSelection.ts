import { useState } from 'react';
import { wrapper } from '../../core/react/wrapper';
import type { ReportColumn } from '../model/reportRecords';

/** For a popup in which people choose the column that it is about. */
export const withColumnSelection = () =>
  wrapper('withColumnSelection', ({ columns }: { columns: readonly ReportColumn[] }) => {
    const [chosen, onSelectedColumnChange] = useState<string>();
    return {
      column: columns.find(({ name }) => name === chosen),
      isAllowSelectedColumnChange: true,
      onSelectedColumnChange,
    };
  });
