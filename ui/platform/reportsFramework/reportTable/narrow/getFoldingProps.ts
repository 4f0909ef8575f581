import type { MouseEvent } from 'react';
import { isForRow } from '../../../components/table/isForRow';
import { endForComponents } from '../../../core/react/endForComponents';

/** Marks a cell of controls: a finger that just misses one of them doesn't mean the row. */
export const OF_CONTROLS = { 'data-of-controls': '' };

/** Lets a row be folded by a press anywhere but on what can be pressed itself. */
export const getFoldingProps = (onFold: () => void) => ({
  onClick: (event: MouseEvent) => {
    if (!isForRow(event) || (event.target as Element).closest('[data-of-controls]')) return;
    endForComponents(event);
    onFold();
  },
});
