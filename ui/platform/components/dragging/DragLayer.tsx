import {
  DndContext,
  DragOverlay,
  MouseSensor,
  TouchSensor,
  useDndContext,
  useDraggable,
  useSensor,
  useSensors,
} from '@dnd-kit/core';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { createPortal } from 'react-dom';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { openLayer } from '../popups/stack/layers';
import type { DragHandlers, DragStart } from './useDragging';
import './DragLayer.css';

export interface DragLayerHandle {
  startDrag: DragStart;
}

interface DragLayerProps extends DragHandlers {
  ref?: Ref<DragLayerHandle>;
}

/** In px. A click may shake a little. */
const MOUSE = { activationConstraint: { distance: 2.99 } };
/** In ms and px. A finger that moves at once scrolls. */
const TOUCH = { activationConstraint: { delay: 250, tolerance: 8 } };

const say = () => undefined;
/** Whoever can't see it has other ways, and hears of those. */
const SILENT = {
  announcements: { onDragStart: say, onDragOver: say, onDragEnd: say, onDragCancel: say },
  screenReaderInstructions: { draggable: '' },
  restoreFocus: false,
};

/** Beside the pointer a label scrolls along; no height is near enough to the edge for this one. */
const SIDEWAYS = { threshold: { x: 0.15, y: -100 } };

/** Follows the one element that is dragged. The only place that knows the package behind it. */
export function DragLayer({ ref, ...handlers }: DragLayerProps) {
  const { findTarget, onMove, onDrop, isSideways } = handlers;
  const dragged = useRef('');
  return (
    <DndContext
      accessibility={SILENT}
      autoScroll={isSideways ? SIDEWAYS : true}
      sensors={useSensors(useSensor(MouseSensor, MOUSE), useSensor(TouchSensor, TOUCH))}
      collisionDetection={({ pointerCoordinates }) => {
        const id = pointerCoordinates && findTarget(pointerCoordinates, dragged.current);
        return id ? [{ id }] : [];
      }}
      onDragMove={({ active, collisions, delta }) => {
        const { width = 0, height = 0 } = active.rect.current.initial ?? {};
        const isAtHome = Math.abs(delta.x) < width && Math.abs(delta.y) < height;
        onMove?.(dragged.current, { target: readTarget(collisions), isAtHome });
      }}
      onDragEnd={({ collisions }) => onDrop(dragged.current, readTarget(collisions))}
    >
      <Dragged {...handlers} ref={ref} dragged={dragged} />
    </DndContext>
  );
}

const readTarget = (found: readonly { id: string | number }[] | null) => found?.[0]?.id.toString();

interface DraggedProps extends DragLayerProps {
  dragged: { current: string };
}

/** Takes the place of whatever is pressed, so that nothing else has to know of the drag. */
function Dragged({ ref, dragged, renderLabel, onStart, onEnd, className }: DraggedProps) {
  const { listeners, setNodeRef } = useDraggable({ id: 'dragged' });
  const isDragging = useDndContext().active !== null;
  useImperativeHandle(ref, () => ({
    startDrag(event, id) {
      if (isDragging || ('touches' in event && event.touches.length > 1)) return;
      dragged.current = id;
      setNodeRef(event.currentTarget as HTMLElement);
      listeners?.[event.type === 'touchstart' ? 'onTouchStart' : 'onMouseDown']?.(event);
    },
  }));
  const start = useEvent(() => onStart?.(dragged.current));
  const end = useEvent(() => onEnd?.());
  useEffect(() => {
    if (!isDragging) return undefined;
    // Escape ends the drag, and not the popup around it.
    const closeLayer = openLayer({ element: null, onEscape() {} });
    start();
    return () => {
      closeLayer();
      end();
    };
  }, [isDragging, start, end]);
  return createPortal(
    <DragOverlay
      className={classNames('c-drag-layer', className)}
      dropAnimation={null}
      zIndex={99999}
    >
      {isDragging && renderLabel(dragged.current)}
    </DragOverlay>,
    document.body,
  );
}
