import type { MouseEvent } from 'react';
import { isForRow } from '../../../components/table/isForRow';
import { endForComponents } from '../../../core/react/endForComponents';

/** Marks a cell with controls: a tap that just misses one of them doesn't affect the row. */
export const OF_CONTROLS = { 'data-of-controls': '' };

/** Expands or collapses a row by a click anywhere but on its links and controls. */
export const getFoldingProps = (onFold: () => void) => ({
  onClick: (event: MouseEvent) => {
    if (!isForRow(event) || (event.target as Element).closest('[data-of-controls]')) return;
    endForComponents(event);
    onFold();
  },
});
