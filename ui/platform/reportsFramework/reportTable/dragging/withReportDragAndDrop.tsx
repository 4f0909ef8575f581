/*
 * Wraps a grid component so that its columns can be moved by dragging. The wrapper passes its
 * props, together with a handler for failed column changes, both to `useColumnMoves` and to the
 * grid. What the hook returns as `moves` reaches the grid only while dragging is enabled, and the
 * drag layer is rendered beside it.
 */
import type { FunctionComponent } from 'react';
import { explainFailure } from '../../../core/http/explainFailure';
import { getComponentDisplayName } from '../../../core/react/getComponentDisplayName';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useWidthBreakpoints } from '../../../core/react/hooks/windowResizeHooks';
import { reportToggles } from '../../model/reportToggles';
import type { ColumnDragAndDropApi, GridProps } from '../grid/gridTypes';
import { useColumnMoves } from './useColumnMoves';

type StillGridProps = Omit<GridProps, keyof ColumnDragAndDropApi | 'onColumnChangeFailure'>;

/** Lets columns be moved, where the window has room for it. The grid stands either way. */
export function withReportDragAndDrop(Grid: FunctionComponent<GridProps>) {
  function MovableGrid(props: StillGridProps) {
    // The default keeps dragging off while the hook has no value to give.
    const [isWide = false] = useWidthBreakpoints({ 639.98: true });
    const isDndEnabled = isWide && reportToggles.hasColumnMoves();
    const { onAddPartialFreezeMessage } = props;
    const onColumnChangeFailure = useEvent((error: unknown) => {
      // Another view has come in between.
      if (Object(error).isHttpRequestAborted) return;
      for (const reason of explainFailure(error)) onAddPartialFreezeMessage(reason);
    });
    const table = { ...props, onColumnChangeFailure };
    // Called with dragging off too, since React needs the same hooks in each render; the flag is
    // passed in instead.
    const { moves, dragLayer } = useColumnMoves(table, isDndEnabled);
    return (
      <>
        <Grid {...table} {...(isDndEnabled && moves)} />
        {dragLayer}
      </>
    );
  }
  MovableGrid.displayName = `withReportDragAndDrop(${getComponentDisplayName(Grid)})`;
  return MovableGrid;
}
