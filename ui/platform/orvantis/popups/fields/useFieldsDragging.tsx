import { type MouseEvent, useRef, useState } from 'react';
import { type DragStart, type Point, useDragging } from '../../../components/dragging/useDragging';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { getFieldLabel } from './fieldLabels';
import {
  AREA_TYPES,
  type AreaType,
  canDropField,
  type FieldsListState,
  getLastIndex,
  type MovedField,
  TARGET_AREAS,
  takeField,
} from './fieldsListState';
import type { FieldsListModel } from './useFieldsList';

export interface DropTarget {
  area: AreaType;
  /** The index of the item before which the field would be inserted. */
  index?: number;
}

/** The distance of the dragged label from the pointer, in px. */
const ABOVE_FINGER = 64;
const BESIDE_MOUSE = 12;

/** Prefix of the drag id of a field that comes from the list of all fields, not from the table. */
const NEW = 'new:';
export const getDragId = (uniqueName: string) => `${NEW}${uniqueName}`;

/** Lets the user drag fields to and from the pivot explorer's rows, columns, filters and metrics. */
export function useFieldsDragging({ layout, fields, move }: FieldsListModel) {
  const [target, setTarget] = useState<DropTarget>();

  const find = (dragId: string): MovedField | undefined => {
    if (dragId.startsWith(NEW)) return takeField(dragId.slice(NEW.length));
    for (const from of TARGET_AREAS) {
      const item = layout[from].find(({ id }) => String(id) === dragId);
      if (item) return { ...item, from };
    }
    return undefined;
  };
  const grip = useRef({ left: 0, top: 0 });
  const { startDrag: start, dragLayer } = useDragging(true, {
    findTarget(point, dragId) {
      const moved = find(dragId);
      const place = findPlace(point, layout);
      const isOwnList = place?.area === AREA_TYPES.ALL_MEASURES && moved?.from === place.area;
      if (!moved || !place || isOwnList) return undefined;
      return canDropField(layout, moved, place.area, fields) ? writeTarget(place) : undefined;
    },
    renderLabel(dragId) {
      const moved = find(dragId);
      return (
        moved && (
          <span className="c-fields-list__dragged c-drag-label" style={grip.current}>
            {getFieldLabel(moved, moved.from, fields)}
          </span>
        )
      );
    },
    onMove: (_, { target: place }) => setTarget(readTarget(place)),
    onDrop(dragId, place) {
      const moved = find(dragId);
      const to = readTarget(place);
      if (moved && to) move(moved, to.area, to.index);
    },
    onEnd: () => setTarget(undefined),
  });
  const startDrag = useEvent<Parameters<DragStart>, void>((event, dragId) => {
    grip.current = findLabelPlace(event);
    start(event, dragId);
  });
  return { target, startDrag, dragLayer };
}

/** The label is next to the mouse or above the finger, so that the user can see the drop position. */
function findLabelPlace(event: Parameters<DragStart>[0]) {
  const { left, top } = event.currentTarget.getBoundingClientRect();
  const touch = 'touches' in event ? event.touches[0] : undefined;
  if (touch) return { left: touch.clientX - left, top: touch.clientY - top - ABOVE_FINGER };
  const { clientX, clientY } = event as MouseEvent;
  return { left: clientX - left + BESIDE_MOUSE, top: clientY - top + BESIDE_MOUSE };
}

/** The field is inserted before the first item whose middle is below the pointer. */
function findPlace({ x, y }: Point, layout: FieldsListState): DropTarget | undefined {
  const element = document.elementFromPoint(x, y)?.closest<HTMLElement>('[data-area-type]');
  if (!element) return undefined;
  const area = element.dataset.areaType as AreaType;
  if (area === AREA_TYPES.ALL_MEASURES) return { area };
  const boxes = [...element.querySelectorAll('.c-pivot-drag-item')].map((item) =>
    item.getBoundingClientRect(),
  );
  if (y > (boxes.at(-1)?.bottom ?? 0)) return { area, index: getLastIndex(layout[area]) };
  const next = boxes.findIndex(({ top, height }) => y < top + height / 2);
  return { area, index: next < 0 ? boxes.length : next };
}

const writeTarget = ({ area, index = '' }: { area: string; index?: number | string }) =>
  `${area} ${index}`;

function readTarget(text?: string): DropTarget | undefined {
  const [area, index] = text?.split(' ') ?? [];
  return area ? { area: area as AreaType, ...(index && { index: Number(index) }) } : undefined;
}
