import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { TableApi } from '../../contract/TableApi';
import { getAreaTitle, getFieldLabel } from './fieldLabels';
import {
  AREA_TYPES,
  type AreaType,
  dropField,
  type FieldsListState,
  followCalculatedMetrics,
  isFieldsLayoutChanged,
  type KnownFields,
  type MovedField,
  readLayout,
  setMetricAggregation,
  TARGET_AREAS,
  toggleField,
} from './fieldsListState';
import './texts';

const readFields = (tableApi: TableApi): KnownFields =>
  new Map(tableApi.getAllMeasures().map((field) => [field.uniqueName, field]));

/** The element that gets the focus after rendering. */
export interface FocusRequest {
  selector?: string;
}

const focusItem = (id: number): FocusRequest => ({ selector: `#dragItem-${id} button` });

/** The layout that the user is editing. The table doesn't change until the layout is applied. */
export function useFieldsList(tableApi: TableApi) {
  const [fields, setFields] = useState(() => readFields(tableApi));
  const [saved, setSaved] = useState(() => readLayout(tableApi.getReport().slice));
  const [layout, setLayout] = useState(saved);
  const [news, setNews] = useState<readonly string[]>([]);
  const [focus, setFocus] = useState<FocusRequest>({});

  const tell = (next: FieldsListState, { id, from }: MovedField, to: AreaType) => {
    const items = to === AREA_TYPES.ALL_MEASURES ? layout[from as 'row'] : next[to];
    const place = items.findIndex((item) => item.id === id);
    const item = items[place];
    if (!item) return;
    const isRemoved = to === AREA_TYPES.ALL_MEASURES;
    const name = getFieldLabel(item, isRemoved ? from : to, fields);
    setNews([
      isRemoved
        ? localize('insights_explorer.fieldsList.removed', { name, area: getAreaTitle(from) })
        : localize('insights_explorer.fieldsList.moved', {
            name,
            area: getAreaTitle(to),
            place: place + 1,
            count: items.length,
          }),
    ]);
  };

  const move = useEvent((moved: MovedField, to: AreaType, index?: number) => {
    const next = dropField(layout, moved, to, fields, index);
    if (next === layout) return;
    setLayout(next);
    tell(next, moved, to);
    if (moved.from === AREA_TYPES.ALL_MEASURES) return;
    if (to !== AREA_TYPES.ALL_MEASURES) {
      setFocus(focusItem(moved.id));
      return;
    }
    const items = layout[moved.from];
    const place = items.findIndex(({ id }) => id === moved.id);
    const neighbor = items[place + 1] ?? items[place - 1];
    setFocus(neighbor ? focusItem(neighbor.id) : { selector: `[data-area-type=${moved.from}]` });
  });
  const toggle = useEvent((uniqueName: string, isTicked: boolean) => {
    const next = toggleField(layout, uniqueName, isTicked, fields);
    setLayout(next);
    for (const area of TARGET_AREAS) {
      const added = next[area].find((item) => !layout[area].includes(item));
      if (added) tell(next, { ...added, from: AREA_TYPES.ALL_MEASURES }, area);
    }
  });
  const setAggregation = useEvent((id: number, aggregation: string) => {
    setLayout((old) => setMetricAggregation(old, id, aggregation));
  });
  /** Calculated metrics are added to the table immediately, so its fields may have changed. */
  const readAnew = useEvent(() => {
    const now = readFields(tableApi);
    setLayout((old) => followCalculatedMetrics(old, fields, now));
    setSaved(readLayout(tableApi.getReport().slice));
    setFields(now);
  });

  return {
    fields,
    layout,
    news,
    focus,
    activeNames: useMemo(
      () =>
        new Set(TARGET_AREAS.flatMap((area) => layout[area].map(({ entry }) => entry.uniqueName))),
      [layout],
    ),
    isChanged: isFieldsLayoutChanged(saved, layout),
    move,
    toggle,
    setAggregation,
    readAnew,
  };
}

export type FieldsListModel = ReturnType<typeof useFieldsList>;
