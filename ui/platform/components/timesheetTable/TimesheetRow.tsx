import { type HTMLAttributes, useCallback } from 'react';
import type { RowRef } from './TimesheetSetup';

interface TimesheetRowProps extends HTMLAttributes<HTMLTableRowElement> {
  rowId: unknown;
  rowRef?: RowRef;
  [data: `data-${string}`]: unknown;
}

/** A row that tells its owner of its element. */
export function TimesheetRow({ rowId, rowRef, ...attributes }: TimesheetRowProps) {
  const ref = useCallback(
    (element: HTMLTableRowElement | null) => rowRef?.({ rowId, ref: element }),
    [rowId, rowRef],
  );
  return <tr ref={ref} {...attributes} />;
}
