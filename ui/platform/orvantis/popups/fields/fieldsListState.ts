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

/** Where a field can stand: in an area of the table, such as its rows, or in the list of all fields. */
export const AREA_TYPES = {
  ALL_MEASURES: 'allMeasures',
  FILTER: 'filter',
  COLUMN: 'column',
  ROW: 'row',
  METRIC: 'metric',
} as const;

export type AreaType = (typeof AREA_TYPES)[keyof typeof AREA_TYPES];
export type TargetArea = Exclude<AreaType, 'allMeasures'>;

/** The table's areas in the order in which they are shown. */
export const TARGET_AREAS: readonly TargetArea[] = ['filter', 'column', 'row', 'metric'];

/** A field of the table with its filter and sorting, or a metric with its aggregation, as it is stored. */
type SliceEntry = PivotSliceField & PivotSliceMeasure;

export interface FieldsListItem {
  /** A field can be used in several metrics, so its name isn't unique. */
  id: number;
  entry: SliceEntry;
}

export type FieldsListState = Readonly<Record<TargetArea, readonly FieldsListItem[]>>;

/** All fields by their unique name, except those whose column no longer exists in the report. */
export type KnownFields = ReadonlyMap<string, TableFieldDescription>;

/** A field that the user is moving, and the area from which it comes. */
export interface MovedField extends FieldsListItem {
  from: AreaType;
}

const createItem = (entry: SliceEntry): FieldsListItem => ({ id: nextItemId(), entry });

/** A new item for a field from the list of all fields, which stays in that list. */
export const takeField = (uniqueName: string): MovedField => ({
  ...createItem({ uniqueName }),
  from: AREA_TYPES.ALL_MEASURES,
});

export function readLayout(slice: PivotSlice): FieldsListState {
  const { rows = [], columns = [], reportFilters = [], measures = [] } = slice;
  const hasMetricsPlace = findByUniqueName([...rows, ...columns], MEASURES_FIELD);
  // By default, the metrics are the last item of the columns.
  const allColumns = hasMetricsPlace ? columns : [...columns, { uniqueName: MEASURES_FIELD }];
  return {
    filter: reportFilters.map(createItem),
    column: allColumns.map(createItem),
    row: rows.map(createItem),
    metric: getActiveMeasures(measures).map(createItem),
  };
}

/**
 * Returns the table's settings with a new layout of its fields and metrics. Calculated metrics that the user
 * has removed from the layout stay available. Formulas come from `slice`, as they may have changed in the
 * meantime.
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

/** Whether two layouts differ in their fields, or in the order of the fields. */
export const isFieldsLayoutChanged = (one: FieldsListState, other: FieldsListState) =>
  TARGET_AREAS.some(
    (area) =>
      one[area].length !== other[area].length ||
      one[area].some(({ entry }, index) => {
        const there = other[area][index];
        return !there || !isSameMetric(entry, there.entry);
      }),
  );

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

/**
 * @param index of the item before which the field is inserted. By default, the field is added at the end, but
 * before the metrics.
 */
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
  // A field keeps its filter and sorting when the user moves it. A moved metric loses its aggregation.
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

/** The default index for an added field: at the end, but before the metrics. */
export function getLastIndex(items: readonly FieldsListItem[]) {
  const isMetricsLast = items.at(-1)?.entry.uniqueName === MEASURES_FIELD;
  return items.length - Number(isMetricsLast);
}

/** Inserts a field into the table's rows, columns, filters or metrics, or moves it within them. */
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

/** Adds a selected field to the metrics if it is numeric, else to the rows. Removes a deselected field. */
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

/** Changes a metric's aggregation. The metric loses its captions, as they belong to the old aggregation. */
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

/** The aggregations that a metric can have, without those that other metrics of its field use. */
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

/** Adds calculated metrics that are new in the table, and removes those that were deleted. */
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
