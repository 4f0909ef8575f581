/*
 * Shows the select for the number of rows as the content of a popover, passing a choice on at once
 * and then closing.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { PopoverContentHandle, PopoverContentProps } from '../popovers/panel/popoverContent';
import { RowsOnPageSelect, type RowsOnPageSelectProps } from './RowsOnPageSelect';

interface PaginationPopoverContentProps
  extends PopoverContentProps,
    Omit<RowsOnPageSelectProps, 'ref'> {
  ref?: Ref<PopoverContentHandle>;
}

/** How many rows a page has. */
export function PaginationPopoverContent({
  rowsOnPage,
  rowsOnPageOptions,
  onRowsOnPageChange,
  close,
  ref,
}: PaginationPopoverContentProps) {
  const select = useRef<{ focusContent(): void }>(null);
  useImperativeHandle(ref, () => {
    // Translates the popover's request for focus into the select's own handle, read on each call
    // so that a handle built once stays valid.
    const focusContent = () => select.current?.focusContent();
    return { setInitialFocus: focusContent, focusContent };
  }, []);
  return (
    <RowsOnPageSelect
      ref={select}
      rowsOnPage={rowsOnPage}
      rowsOnPageOptions={rowsOnPageOptions}
      onRowsOnPageChange={(rows) => {
        onRowsOnPageChange(rows);
        close?.(true);
      }}
    />
  );
}
