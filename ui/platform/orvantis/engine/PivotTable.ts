import type { MetricKey, PivotSlice } from '../contract/tableRecords';
import { type AxisLevel, type AxisPlace, buildAxis, findPlace, sortByKey } from './axis';
import type { PivotSettings } from './conditions';
import { filterRows } from './filterRows';
import { PivotFormulas } from './formulas';
import { PivotCube } from './PivotCube';
import type { PivotData } from './PivotData';

/** Sorts the rows of each group by the values of a column, or the columns by those of a row. */
export interface ValueSort {
  metric: MetricKey;
  /** The column or row to sort by, such as ["Sales", "Berlin"]. An empty list stands for the total. */
  path: string[];
  direction: 'asc' | 'desc';
}

export interface ValueSorts {
  rows?: ValueSort;
  columns?: ValueSort;
}

/** A pivot table: its rows and columns in the order in which they are shown, and its cells. */
export interface PivotTable {
  rows: AxisLevel[];
  columns: AxisLevel[];
  cube: PivotCube;
  formulas: PivotFormulas;
}

/** Fields and metrics that the report lacks are left out. */
export function buildPivotTable(
  data: PivotData,
  { rows = [], columns = [], measures = [], reportFilters = [] }: PivotSlice,
  settings: PivotSettings,
  sorts: ValueSorts = {},
): PivotTable {
  const formulas = new PivotFormulas(measures, (name) => Boolean(data.getColumn(name)));
  const dataRows = filterRows(data, [...rows, ...columns, ...reportFilters], formulas, settings);
  const rowAxis = buildAxis(data, dataRows, rows, settings.compareTexts);
  const columnAxis = buildAxis(data, dataRows, columns, settings.compareTexts);
  const cube = new PivotCube(data, dataRows, rowAxis, columnAxis, formulas);
  const byLine = (sort: ValueSort, row: AxisPlace, column: AxisPlace) =>
    cube.getValue(sort.metric, row, column);
  return {
    rows: sortByValue(rowAxis, columnAxis, sorts.rows, byLine),
    columns: sortByValue(columnAxis, rowAxis, sorts.columns, (sort, column, row) =>
      byLine(sort, row, column),
    ),
    cube,
    formulas,
  };
}

/** Empty cells come last in both directions. Rows or columns with equal values keep their order. */
function sortByValue(
  levels: AxisLevel[],
  across: readonly AxisLevel[],
  sort: ValueSort | undefined,
  getValue: (sort: ValueSort, place: AxisPlace, at: AxisPlace) => number,
) {
  const at = sort && findPlace(across, sort.path);
  if (!at) return levels;
  const direction = sort.direction === 'desc' ? -1 : 1;
  return levels.map((axisLevel, level) => {
    if (!level) return axisLevel;
    const values = Float64Array.from(axisLevel.members, (_, group) =>
      getValue(sort, { level, group }, at),
    );
    const sorted = axisLevel.order.slice().sort((a, b) => {
      const one = values[a]!;
      const other = values[b]!;
      if (one === other) return 0;
      if (Number.isNaN(one) || Number.isNaN(other)) {
        return Number(Number.isNaN(one)) - Number(Number.isNaN(other));
      }
      return one < other ? -direction : direction;
    });
    const { parents, starts } = axisLevel;
    const order = sortByKey(sorted, (group) => parents[group]!, starts.length - 1).sorted;
    return { ...axisLevel, order };
  });
}
