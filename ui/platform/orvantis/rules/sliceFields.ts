import {
  MEASURES_FIELD,
  type PivotFieldFilter,
  type PivotSlice,
  type PivotSliceField,
} from '../contract/tableRecords';

const AREAS = ['rows', 'columns', 'reportFilters'] as const;

export const findSliceField = (slice: PivotSlice, uniqueName: string) =>
  AREAS.flatMap((area) => slice[area] ?? []).find((field) => field.uniqueName === uniqueName);

/** Nobody has laid out a field. Services may store null instead of a list. */
export const isEmptySlice = (slice?: PivotSlice) =>
  [slice?.rows, slice?.columns, slice?.measures].every((fields) =>
    (fields ?? []).every(({ uniqueName }) => uniqueName === MEASURES_FIELD),
  );

/** Changes a field wherever it stands. Lists without it stay the same ones. */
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

/** A filter on a field that isn't laid out stands among those of the report. */
export function filterField(slice: PivotSlice, uniqueName: string, filter?: PivotFieldFilter) {
  if (!findSliceField(slice, uniqueName)) {
    const { reportFilters = [] } = slice;
    return filter ? { ...slice, reportFilters: [...reportFilters, { uniqueName, filter }] } : slice;
  }
  return changeField(slice, uniqueName, ({ filter: _, ...field }) =>
    filter ? { ...field, filter } : field,
  );
}
