import type { PointModel, SeriesModel } from './ChartModel';

export interface TableCell {
  point?: PointModel;
  /** The table cell's text, if a point of the chart has several values. By default, the main value. */
  text?: string;
}

export interface ChartTable {
  /** The headers of the columns in the chart's table. The first one stands above the rows' names. */
  heads: string[];
  rows: { name: string; cells: TableCell[] }[];
}

interface Names {
  value: string;
  name: string;
}

/** The chart's points as rows and columns: by category and series, by both categories, or one by one. */
export function listTable(
  series: SeriesModel[],
  names: Names,
  writePlace: (point: PointModel) => string,
  /** The names and values of a point that has several. */
  listParts: (point: PointModel) => [name: string, value: string][] | undefined,
): ChartTable {
  const [first] = series;
  if (!first) return { heads: [names.name], rows: [] };
  const [firstPoint] = series.flatMap(({ points }) => points[0] ?? []);
  if (firstPoint && listParts(firstPoint)) {
    return listByParts(series, names, writePlace, listParts);
  }
  const isMap = series.some(({ type }) => type === 'heatmap');
  const grid = isMap && series.length === 1 ? listGrid(first) : undefined;
  if (grid) return grid;
  // Whether values of one category share a row. In a heat map, each cell has a row of its own.
  const isTogether = !isMap && series.every(({ xAxis }) => xAxis && xAxis === first.xAxis);
  const arePies = series.every(({ type }) => type === 'pie');
  const rows = new Map<string, { name: string; cells: TableCell[] }>();
  for (const [column, { points, index }] of series.entries()) {
    for (const point of points) {
      const isShared = isTogether && first.xAxis?.type !== 'value';
      const ownKey = arePies ? `${point.index} ${point.key}` : `${index}.${point.index}`;
      const key = isShared ? `${point.x}` : ownKey;
      const row = rows.get(key) ?? { name: writePlace(point), cells: series.map(() => ({})) };
      rows.set(key, row);
      row.cells[column] = { point };
    }
  }
  const heads = series.map(({ name }) => name || names.value);
  return { heads: [names.name, ...heads], rows: [...rows.values()] };
}

/** A row for each point, and a column for each of its values. */
function listByParts(
  series: SeriesModel[],
  names: Names,
  ...[writePlace, listParts]: [Parameters<typeof listTable>[2], Parameters<typeof listTable>[3]]
): ChartTable {
  const heads: string[] = [];
  const rows = series
    .flatMap(({ points }) => points)
    .map((point) => {
      const cells = new Map<number, TableCell>();
      for (const [head, text] of listParts(point) ?? []) {
        // Two values with the same name get a column each.
        const known = heads.findIndex((one, column) => one === head && !cells.has(column));
        cells.set(known < 0 ? heads.push(head) - 1 : known, { point, text });
      }
      return { name: writePlace(point), cells };
    });
  return {
    heads: [names.name, ...heads],
    rows: rows.map(({ name, cells }) => ({
      name,
      cells: heads.map((_, column) => cells.get(column) ?? {}),
    })),
  };
}

const MOST_CELLS = 10_000;

/** A heat map's rows from top to bottom, or `undefined` if the table would have too many cells. */
function listGrid({ points, xAxis, yAxis }: SeriesModel): ChartTable | undefined {
  const [columns, names] = [xAxis?.categories ?? [], yAxis?.categories ?? []];
  if (columns.length * names.length > MOST_CELLS) return undefined;
  const cells = new Map(points.map((point) => [`${point.x}|${point.y}`, point]));
  const rows = names.map((name, y) => ({
    name,
    cells: columns.map((_, x) => ({ point: cells.get(`${x}|${y}`) })),
  }));
  return { heads: ['', ...columns], rows: rows.reverse() };
}
