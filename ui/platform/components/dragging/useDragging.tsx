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

/** Where a dragged element is. */
export interface DragPlace {
  /** What takes it there. */
  target?: string;
  /** It still lies over where it came from. */
  isAtHome: boolean;
}

export interface DragHandlers {
  /** What takes the element at this point of the window; nothing where it can't be dropped. */
  findTarget: (point: Point, id: string) => string | undefined;
  /** What goes along with the pointer. */
  renderLabel: (id: string) => ReactNode;
  onStart?: (id: string) => void;
  onMove?: (id: string, place: DragPlace) => void;
  onDrop: (id: string, target?: string) => void;
  /** It is over, with a drop or without. */
  onEnd?: () => void;
  /** What can be scrolled there scrolls only sideways along with the drag. */
  isSideways?: boolean;
  /** Of the element around the label. */
  className?: string;
}

export type DragStart = (event: MouseEvent | TouchEvent, id: string) => void;

/**
 * Lets elements be dragged by mouse or finger. They call `startDrag` for `onMouseDown` and `onTouchStart`.
 * `dragLayer` belongs anywhere beside them: it comes later than they do, and none is drawn anew for it.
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
    // The next press finds it.
    else if (isEnabled && !Layer) join();
  });
  return { startDrag, dragLayer: isEnabled && Layer && <Layer ref={layer} {...handlers} /> };
}
