import {
  type MouseEvent,
  type ReactNode,
  type TouchEvent,
  useEffect,
  useRef,
  useState,
} from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { DragLayer, DragLayerHandle } from './DragLayer';

export interface Point {
  x: number;
  y: number;
}

export interface DragPlace {
  /** The id of the drop target at this position, if the dragged element can be dropped there. */
  target?: string;
  /** Whether the element still overlaps its original position. */
  isAtHome: boolean;
}

export interface DragHandlers {
  /** Returns the id of the drop target at this point of the window for the dragged element `id`, if any. */
  findTarget: (point: Point, id: string) => string | undefined;
  /** Renders the label of the dragged element, which follows the pointer. */
  renderLabel: (id: string) => ReactNode;
  onStart?: (id: string) => void;
  onMove?: (id: string, place: DragPlace) => void;
  onDrop: (id: string, target?: string) => void;
  /** Called after each drag, even if nothing was dropped. */
  onEnd?: () => void;
  /** Whether dragging to the edge scrolls sideways only. */
  isSideways?: boolean;
  /** The class of the element around the dragged element's label. */
  className?: string;
}

export type DragStart = (event: MouseEvent | TouchEvent, id: string) => void;

/**
 * Lets elements be dragged by mouse or touch. They call `startDrag` for `onMouseDown` and `onTouchStart`.
 * `dragLayer` has to be rendered beside them. It is loaded later, without rendering the elements again.
 */
export function useDragging(isEnabled: boolean, handlers: DragHandlers) {
  const [Layer, setLayer] = useState<typeof DragLayer>();
  const layer = useRef<DragLayerHandle>(null);
  const join = useEvent(() => {
    loadPart(import('./DragLayer')).then((part) => setLayer(() => part.DragLayer), console.warn);
  });
  useEffect(() => {
    if (isEnabled) join();
  }, [isEnabled, join]);
  const startDrag = useEvent<Parameters<DragStart>, void>((event, id) => {
    if (layer.current) layer.current.startDrag(event, id);
    // If the code for dragging couldn't be loaded, loads it for the next drag.
    else if (isEnabled && !Layer) join();
  });
  return { startDrag, dragLayer: isEnabled && Layer && <Layer ref={layer} {...handlers} /> };
}
