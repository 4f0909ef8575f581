import { useState } from 'react';
import { type Point, useDragging } from '../../../components/dragging/useDragging';
import { getFieldLabel } from './fieldLabels';
import {
  AREA_TYPES,
  type AreaType,
  canDropField,
  type MovedField,
  TARGET_AREAS,
  takeField,
} from './fieldsListState';
import type { FieldsListModel } from './useFieldsList';

export interface DropTarget {
  area: AreaType;
  /** Of the item before which the field would stand. */
  index?: number;
}

/** Of a field in the list of all: it has no item yet. */
const NEW = 'new:';
export const getDragId = (uniqueName: string) => `${NEW}${uniqueName}`;

/** Drags fields between the areas, and out of them. */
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
  const { startDrag, dragLayer } = useDragging(true, {
    findTarget(point, dragId) {
      const moved = find(dragId);
      const place = findPlace(point);
      const isOwnList = place?.area === AREA_TYPES.ALL_MEASURES && moved?.from === place.area;
      if (!moved || !place || isOwnList) return undefined;
      return canDropField(layout, moved, place.area, fields) ? writeTarget(place) : undefined;
    },
    renderLabel(dragId) {
      const moved = find(dragId);
      return (
        moved && (
          <span className="c-fields-list__dragged">{getFieldLabel(moved, moved.from, fields)}</span>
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
  return { target, startDrag, dragLayer };
}

/** Between two items it is where the nearer one ends. */
function findPlace({ x, y }: Point): DropTarget | undefined {
  const element = document.elementFromPoint(x, y)?.closest<HTMLElement>('[data-area-type]');
  if (!element) return undefined;
  const area = element.dataset.areaType as AreaType;
  if (area === AREA_TYPES.ALL_MEASURES) return { area };
  const items = [...element.querySelectorAll('.c-pivot-drag-item')];
  const next = items.findIndex((item) => {
    const { top, height } = item.getBoundingClientRect();
    return y < top + height / 2;
  });
  return { area, index: next < 0 ? items.length : next };
}

const writeTarget = ({ area, index = '' }: { area: string; index?: number | string }) =>
  `${area} ${index}`;

function readTarget(text?: string): DropTarget | undefined {
  const [area, index] = text?.split(' ') ?? [];
  return area ? { area: area as AreaType, ...(index && { index: Number(index) }) } : undefined;
}
