import type { TableFieldDescription } from '../../contract/TableApi';
import {
  MEASURES_FIELD,
  type PivotSlice,
  type PivotSliceField,
  type PivotSliceMeasure,
} from '../../contract/tableRecords';
import { findByUniqueName } from '../../rules/exploreUtils';
import {
  getActiveMeasures,
  getFreeAggregations,
  getUsedAggregations,
  isCalculated,
  isSameMetric,
} from '../../rules/measureUtils';
import { nextItemId } from '../../rules/nextItemId';

/** Where a field can stand: in the table's areas, or in the list of all fields. */
export const AREA_TYPES = {
  ALL_MEASURES: 'allMeasures',
  FILTER: 'filter',
  COLUMN: 'column',
  ROW: 'row',
  METRIC: 'metric',
} as const;

export type AreaType = (typeof AREA_TYPES)[keyof typeof AREA_TYPES];
export type TargetArea = Exclude<AreaType, 'allMeasures'>;

/** In the order in which they are shown. */
export const TARGET_AREAS: readonly TargetArea[] = ['filter', 'column', 'row', 'metric'];

/** As the table's slice holds it: with the filter and the order of a field, or a metric's aggregation. */
type SliceEntry = PivotSliceField & PivotSliceMeasure;

export interface FieldsListItem {
  /** A field can be several metrics, so its name doesn't tell them apart. */
  id: number;
  entry: SliceEntry;
}

export type FieldsListState = Readonly<Record<TargetArea, readonly FieldsListItem[]>>;

/** All fields by their unique name. Those whose column is gone from the report are missing. */
export type KnownFields = ReadonlyMap<string, TableFieldDescription>;

/** What is on its way to another place. */
export interface MovedField extends FieldsListItem {
  from: AreaType;
}

const createItem = (entry: SliceEntry): FieldsListItem => ({ id: nextItemId(), entry });

/** A field from the list of all, which stays there. */
export const takeField = (uniqueName: string): MovedField => ({
  ...createItem({ uniqueName }),
  from: AREA_TYPES.ALL_MEASURES,
});

export function readLayout(slice: PivotSlice): FieldsListState {
  const { rows = [], columns = [], reportFilters = [], measures = [] } = slice;
  const hasMetricsPlace = findByUniqueName([...rows, ...columns], MEASURES_FIELD);
  // Without a place of their own, the metrics stand side by side.
  const allColumns = hasMetricsPlace ? columns : [...columns, { uniqueName: MEASURES_FIELD }];
  return {
    filter: reportFilters.map(createItem),
    column: allColumns.map(createItem),
    row: rows.map(createItem),
    metric: getActiveMeasures(measures).map(createItem),
  };
}

/**
 * The slice with these fields. Calculated metrics stay defined when they are taken out, and are defined
 * as the table has them by now.
 */
export function writeLayout(slice: PivotSlice, layout: FieldsListState): PivotSlice {
  const { measures = [] } = slice;
  const formulas = measures.filter(({ formula }) => formula);
  const listEntries = (area: TargetArea) => layout[area].map(({ entry }) => entry);
  const metrics = listEntries('metric').map((entry) => {
    const defined = findByUniqueName(formulas, entry.uniqueName);
    return defined ? { ...defined, active: true } : entry;
  });
  const hidden = formulas.filter(({ uniqueName }) => !findByUniqueName(metrics, uniqueName));
  return {
    ...slice,
    reportFilters: listEntries('filter'),
    columns: listEntries('column'),
    rows: listEntries('row'),
    measures: [...metrics, ...hidden.map((measure) => ({ ...measure, active: false }))],
  };
}

/** Whether other fields are laid out, or in another order. */
export const isFieldsLayoutChanged = (one: FieldsListState, other: FieldsListState) =>
  TARGET_AREAS.some(
    (area) =>
      one[area].length !== other[area].length ||
      one[area].some(({ entry }, index) => {
        const there = other[area][index];
        return !there || !isSameMetric(entry, there.entry);
      }),
  );

/** Whether a field can be dropped into an area. */
export function canDropField(
  layout: FieldsListState,
  { entry: { uniqueName }, from }: MovedField,
  to: AreaType,
  fields: KnownFields,
) {
  if (uniqueName === MEASURES_FIELD) return to === AREA_TYPES.COLUMN || to === AREA_TYPES.ROW;
  if (to === AREA_TYPES.ALL_MEASURES || to === from) return true;
  const field = fields.get(uniqueName);
  const isThere = layout[to].some(({ entry }) => entry.uniqueName === uniqueName);
  if (field && isCalculated(field)) return to === AREA_TYPES.METRIC && !isThere;
  if (to === AREA_TYPES.METRIC) return findFreeAggregation(layout, field) !== undefined;
  return from !== AREA_TYPES.ALL_MEASURES || !isThere;
}

const findFreeAggregation = ({ metric }: FieldsListState, field?: TableFieldDescription) =>
  field && getFreeAggregations(field, getUsedAggregations(metric.map(({ entry }) => entry)))[0];

/** @param index of the item before which it goes; without one, it comes last, but before the metrics. */
export function dropField(
  layout: FieldsListState,
  moved: MovedField,
  to: AreaType,
  fields: KnownFields,
  index?: number,
): FieldsListState {
  const { from, id, entry } = moved;
  if (!canDropField(layout, moved, to, fields)) return layout;
  if (to === AREA_TYPES.ALL_MEASURES) return removeById(layout, id);
  if (to === from) return place(layout, to, { id, entry }, index);
  if (to === AREA_TYPES.METRIC) {
    const item = { id, entry: createMetric(layout, entry.uniqueName, fields) };
    return place(removeById(layout, id), to, item, index);
  }
  // A field's filter and order go along, a metric's aggregation doesn't.
  const item = {
    id,
    entry: from === AREA_TYPES.METRIC ? { uniqueName: entry.uniqueName } : entry,
  };
  const placed = place(
    from === AREA_TYPES.METRIC ? removeById(layout, id) : layout,
    to,
    item,
    index,
  );
  return mapAreas(placed, (items, area) =>
    area === AREA_TYPES.METRIC
      ? items
      : items.filter((other) => other === item || other.entry.uniqueName !== entry.uniqueName),
  );
}

function createMetric(layout: FieldsListState, uniqueName: string, fields: KnownFields) {
  const field = fields.get(uniqueName);
  const aggregation = findFreeAggregation(layout, field);
  return { uniqueName, ...(aggregation && { aggregation }) };
}

/** Where a field comes to stand that nobody gave a place: metrics are the innermost, unless told otherwise. */
export function getLastIndex(items: readonly FieldsListItem[]) {
  const isMetricsLast = items.at(-1)?.entry.uniqueName === MEASURES_FIELD;
  return items.length - Number(isMetricsLast);
}

/** Also moves an item within its area. */
function place(
  layout: FieldsListState,
  area: TargetArea,
  item: FieldsListItem,
  index = getLastIndex(layout[area]),
): FieldsListState {
  const isOther = ({ id }: FieldsListItem) => id !== item.id;
  const before = layout[area].slice(0, index).filter(isOther);
  return { ...layout, [area]: [...before, item, ...layout[area].slice(index).filter(isOther)] };
}

function mapAreas(
  layout: FieldsListState,
  change: (items: readonly FieldsListItem[], area: TargetArea) => readonly FieldsListItem[],
): FieldsListState {
  return {
    filter: change(layout.filter, 'filter'),
    column: change(layout.column, 'column'),
    row: change(layout.row, 'row'),
    metric: change(layout.metric, 'metric'),
  };
}

export const removeById = (layout: FieldsListState, id: number) =>
  mapAreas(layout, (items) => items.filter((item) => item.id !== id));

/** A tick puts numbers among the metrics and all else among the rows; without it, a field is nowhere. */
export function toggleField(
  layout: FieldsListState,
  uniqueName: string,
  isTicked: boolean,
  fields: KnownFields,
) {
  if (!isTicked) {
    return mapAreas(layout, (items) =>
      items.filter(({ entry }) => entry.uniqueName !== uniqueName),
    );
  }
  const field = fields.get(uniqueName);
  const isMetric = field && (field.type === 'number' || isCalculated(field));
  const to = isMetric ? AREA_TYPES.METRIC : AREA_TYPES.ROW;
  return dropField(layout, takeField(uniqueName), to, fields);
}

/** By another aggregation it is another metric, which has no name of its own yet. */
export function setMetricAggregation(
  layout: FieldsListState,
  id: number,
  aggregation: string,
): FieldsListState {
  const metric = layout.metric.map((item) => {
    if (item.id !== id || item.entry.aggregation === aggregation) return item;
    const { caption: _, grandTotalCaption: __, ...entry } = item.entry;
    return { id, entry: { ...entry, aggregation } };
  });
  return { ...layout, metric };
}

/** Which aggregations a metric can have: its own, and those that no other of its field has. */
export function listAggregations(
  { metric }: FieldsListState,
  { id, entry }: FieldsListItem,
  field?: TableFieldDescription,
) {
  const others = metric.filter((item) => item.id !== id).map((item) => item.entry);
  return field
    ? getFreeAggregations({ ...field, uniqueName: entry.uniqueName }, getUsedAggregations(others))
    : [];
}

/** Calculated metrics that have been made since are shown, and those that were deleted aren't. */
export function followCalculatedMetrics(
  layout: FieldsListState,
  before: KnownFields,
  now: KnownFields,
) {
  const isGone = ({ entry: { uniqueName } }: FieldsListItem) =>
    !now.has(uniqueName) && before.get(uniqueName)?.calculated;
  const made = [...now.values()].filter(
    ({ uniqueName, calculated }) => calculated && !before.has(uniqueName),
  );
  return made.reduce(
    (all, { uniqueName }) => dropField(all, takeField(uniqueName), 'metric', now),
    { ...layout, metric: layout.metric.filter((item) => !isGone(item)) } as FieldsListState,
  );
}
