import type { TableReport } from '../contract/TableApi';
import type {
  PivotCondition,
  PivotSlice,
  PivotSliceField,
  PivotSliceMeasure,
  PivotSort,
} from '../contract/tableRecords';
import type { AxisFolding } from '../engine/folding';
import type { ValueSort } from '../engine/PivotTable';
import { readFolding, readSorting } from '../engine/storedSlice';
import { upsertInList } from '../rules/exploreUtils';
import { getActiveMeasures, isSameMetric } from '../rules/measureUtils';
import { isNotMeasuresField } from '../rules/pivotChartDataUtils';
import { changeField } from '../rules/sliceFields';

/** Adds or replaces a metric. A hidden metric stays hidden. */
export function defineMetric(slice: PivotSlice, measure: PivotSliceMeasure): PivotSlice {
  const { measures = [] } = slice;
  const isSame = ({ uniqueName }: PivotSliceMeasure) => uniqueName === measure.uniqueName;
  const active = measure.active ?? measures.find(isSame)?.active;
  const defined = { ...measure, ...(active !== undefined && { active }) };
  return { ...slice, measures: upsertInList(measures, defined, isSame) };
}

/** Sorts a field by its own values. This ends the sorting by a metric on the field's axis. */
export function sortField(slice: PivotSlice, uniqueName: string, sort: PivotSort): PivotSlice {
  const changed = changeField(slice, uniqueName, (field) => ({ ...field, sort }));
  const { rows, columns } = readSorting(slice.sorting) ?? {};
  const sorting = {
    ...(changed.rows === slice.rows && rows && { rows }),
    ...(changed.columns === slice.columns && columns && { columns }),
  };
  return { ...changed, sorting };
}

/** Adds a report's calculated metrics to the table's fields. Those that are new there are hidden. */
export function addFormulas(slice: PivotSlice, mapping: TableReport['dataSource']['mapping']) {
  const formulas = Object.values(mapping).flatMap((entry) =>
    entry && 'formula' in entry ? [entry] : [],
  );
  return formulas.reduce((changed, { uniqueName, caption, formula }) => {
    const known = changed.measures?.find((measure) => measure.uniqueName === uniqueName);
    if (known?.formula) return changed;
    return defineMetric(changed, { uniqueName, caption, active: false, ...known, formula });
  }, slice);
}

/**
 * After a change of the table's fields, groups stay expanded and columns sorted only where the same fields
 * still lead to them. If the change itself expands groups or sorts, nothing is adapted.
 */
export function keepPlaces(before: PivotSlice, after: PivotSlice): PivotSlice {
  const writePlaces = ({ expands, sorting }: PivotSlice) => JSON.stringify([expands, sorting]);
  if (writePlaces(before) !== writePlaces(after)) return after;
  const folding = readFolding(after.expands);
  const sorting = readSorting(after.sorting);
  const levels = {
    rows: countSameFields(before.rows, after.rows),
    columns: countSameFields(before.columns, after.columns),
  };
  const keepOpen = ({ isOpen, except }: AxisFolding, level: number) => ({
    isOpen,
    except: except.filter((path) => path.length <= level),
  });
  const isKept = (sort: ValueSort | undefined, level: number) =>
    sort &&
    sort.path.length <= level &&
    getActiveMeasures(after.measures).some((measure) => isSameMetric(measure, sort.metric));
  return {
    ...after,
    ...(folding && {
      expands: {
        rows: keepOpen(folding.rows, levels.rows),
        columns: keepOpen(folding.columns, levels.columns),
      },
    }),
    // Drops a sorting if the row or column whose values it sorts by no longer exists.
    ...(sorting && {
      sorting: {
        ...(isKept(sorting.rows, levels.columns) && { rows: sorting.rows }),
        ...(isKept(sorting.columns, levels.rows) && { columns: sorting.columns }),
      },
    }),
  };
}

function countSameFields(before: PivotSliceField[] = [], after: PivotSliceField[] = []) {
  const fields = before.filter(isNotMeasuresField);
  const others = after.filter(isNotMeasuresField);
  const place = fields.findIndex(({ uniqueName }, i) => uniqueName !== others[i]?.uniqueName);
  return place < 0 ? fields.length : place;
}

/** Adds a condition that formats cells. If its id is missing, negative or in use, it gets a new id. */
export function addCondition(
  conditions: readonly PivotCondition[],
  condition: PivotCondition,
): PivotCondition[] {
  const isTaken = (id: unknown) => conditions.some((other) => String(other.id) === String(id));
  const { id = -1 } = condition;
  if (!(Number(id) < 0) && !isTaken(id)) return [...conditions, structuredClone(condition)];
  let free = conditions.length + 1;
  while (isTaken(free)) free++;
  return [...conditions, { ...structuredClone(condition), id: String(free) }];
}
