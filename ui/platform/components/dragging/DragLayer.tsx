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

/** The distance in px from which a click becomes a drag. */
const MOUSE = { activationConstraint: { distance: 2.99 } };
/** A touch becomes a drag after this delay in ms. If the finger moves earlier, the page scrolls. */
const TOUCH = { activationConstraint: { delay: 250, tolerance: 8 } };

const say = () => undefined;
/** Screen readers announce nothing, since their users have other ways to move elements. */
const SILENT = {
  announcements: { onDragStart: say, onDragOver: say, onDragEnd: say, onDragCancel: say },
  screenReaderInstructions: { draggable: '' },
  restoreFocus: false,
};

/** Scrolls sideways only. The negative threshold prevents vertical scrolling. */
const SIDEWAYS = { threshold: { x: 0.15, y: -100 } };

/** Renders the element that is dragged. This file loads on demand, with the package for dragging. */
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

/** Attaches the dragging package to the pressed element only, so that elements render without it. */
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
    // Escape cancels the drag without closing the surrounding popup.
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
