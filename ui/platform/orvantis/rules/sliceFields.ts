import {
  MEASURES_FIELD,
  type PivotFieldFilter,
  type PivotSlice,
  type PivotSliceField,
} from '../contract/tableRecords';

const AREAS = ['rows', 'columns', 'reportFilters'] as const;

export const findSliceField = (slice: PivotSlice, uniqueName: string) =>
  AREAS.flatMap((area) => slice[area] ?? []).find((field) => field.uniqueName === uniqueName);

/** Whether a table has neither fields nor metrics. The service may store null instead of a list. */
export const isEmptySlice = (slice?: PivotSlice) =>
  [slice?.rows, slice?.columns, slice?.measures].every((fields) =>
    (fields ?? []).every(({ uniqueName }) => uniqueName === MEASURES_FIELD),
  );

/** Changes a field in the rows, columns and report filters of a table. Unchanged lists stay the same. */
export function changeField(
  slice: PivotSlice,
  uniqueName: string,
  change: (field: PivotSliceField) => PivotSliceField,
): PivotSlice {
  const changed: PivotSlice = { ...slice };
  for (const area of AREAS) {
    const place = slice[area]?.findIndex((field) => field.uniqueName === uniqueName) ?? -1;
    const field = slice[area]?.[place];
    if (field) changed[area] = slice[area]?.with(place, change(field));
  }
  return changed;
}

/** Sets a field's filter. If the table lacks the field, the filter is added to `reportFilters`. */
export function filterField(slice: PivotSlice, uniqueName: string, filter?: PivotFieldFilter) {
  if (!findSliceField(slice, uniqueName)) {
    const { reportFilters = [] } = slice;
    return filter ? { ...slice, reportFilters: [...reportFilters, { uniqueName, filter }] } : slice;
  }
  return changeField(slice, uniqueName, ({ filter: _, ...field }) =>
    filter ? { ...field, filter } : field,
  );
}
