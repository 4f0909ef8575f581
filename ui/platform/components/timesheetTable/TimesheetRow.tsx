import { type HTMLAttributes, useCallback } from 'react';
import type { RowRef } from './TimesheetSetup';

interface TimesheetRowProps extends HTMLAttributes<HTMLTableRowElement> {
  rowId: unknown;
  rowRef?: RowRef;
  [data: `data-${string}`]: unknown;
}

/** Returns a ref that calls `rowRef` with an element, and with null when the element is unmounted. */
export const useRowRef = (rowId: unknown, rowRef?: RowRef) =>
  useCallback((ref: HTMLElement | null) => rowRef?.({ rowId, ref }), [rowId, rowRef]);

/** A row that passes its element to `rowRef`. */
export const TimesheetRow = ({ rowId, rowRef, ...attributes }: TimesheetRowProps) => (
  <tr ref={useRowRef(rowId, rowRef)} {...attributes} />
);
