import { type HTMLAttributes, useCallback } from 'react';
import type { RowRef } from './TimesheetSetup';

interface TimesheetRowProps extends HTMLAttributes<HTMLTableRowElement> {
  rowId: unknown;
  rowRef?: RowRef;
  [data: `data-${string}`]: unknown;
}

/** Tells the owner of an element once, and when it goes. */
export const useRowRef = (rowId: unknown, rowRef?: RowRef) =>
  useCallback((ref: HTMLElement | null) => rowRef?.({ rowId, ref }), [rowId, rowRef]);

/** A row that tells its owner of its element. */
export const TimesheetRow = ({ rowId, rowRef, ...attributes }: TimesheetRowProps) => (
  <tr ref={useRowRef(rowId, rowRef)} {...attributes} />
);
