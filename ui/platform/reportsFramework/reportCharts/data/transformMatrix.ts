import { unique } from '../../../core/collections/listUtils';
import { escapeText } from '../../../core/text/escapeText';
import { MAX_DRAWN_POINTS } from '../model/chartConstants';
import type { ChartDataRow } from '../model/chartRecords';
import { readText, sortCategoryValues } from './categoryValues';
import { cleanSum, createMetricReader } from './metricValues';
import { type ChartDataInput, type TransformData, tooMuch } from './transformInput';
import { describeCategories, getMetrics } from './transformRows';

/** The column with the order of both axes in one number. The last three digits are for the first axis. */
const WEIGHT = 'HeatMapWeight';

function listAxes(input: ChartDataInput) {
  const { chartData } = input;
  const isWeighted = Boolean(Number(chartData[0]?.[WEIGHT]));
  const getWeight = (row: ChartDataRow) => Number(row[WEIGHT]) || 0;
  const orders = [(row: ChartDataRow) => getWeight(row) % 1000, getWeight];
  const described = describeCategories(input);
  return orders.map((getOrder, axis) => {
    const { category, option, format = String } = described[axis] ?? {};
    // Without a second category, all rows of data have the same empty text, so the matrix has one row.
    const read = (row: ChartDataRow) => (category ? readText(row, category.id).trim() : '');
    const rows = isWeighted ? [...chartData].sort((a, b) => getOrder(a) - getOrder(b)) : chartData;
    const values = unique(rows.map(read));
    const sorted = isWeighted ? values : sortCategoryValues(values, option);
    return { read, format, values: sorted };
  });
}

interface Cell {
  place: [x: number, y: number];
  rows: ChartDataRow[];
}

/** The rows behind each cell of a matrix, column by column. `undefined` if there are too many cells. */
function listCells(input: ChartDataInput) {
  const [first, second] = listAxes(input);
  if (!first || !second || first.values.length * second.values.length >= MAX_DRAWN_POINTS) return;
  const columns = new Map(
    first.values.map((value, x) => [
      value,
      new Map(
        second.values.map((other, y): [string, Cell] => [other, { place: [x, y], rows: [] }]),
      ),
    ]),
  );
  for (const row of input.chartData)
    columns.get(first.read(row))?.get(second.read(row))?.rows.push(row);
  return { first, second, cells: [...columns.values()].flatMap((column) => [...column.values()]) };
}

/** The data of a heat map: two categories, and the metric's sum for each pair of their values. */
export const transformHeatMap: TransformData = (input) => {
  const matrix = listCells(input);
  if (!matrix) return tooMuch();
  const { first, second, cells } = matrix;
  const [metric] = getMetrics(input.chartSetting);
  const read = metric ? createMetricReader(metric, input.chartFields) : () => 0;
  const sum = (rows: ChartDataRow[]) => cleanSum(rows.reduce((total, row) => total + read(row), 0));
  return {
    categories: [first.values.map(first.format), second.values.map(second.format)],
    series: [{ metric: 0, data: cells.map(({ place, rows }) => [...place, sum(rows)]) }],
  };
};

/** The data of a talent matrix: two ratings, and the employees for each pair of their values. */
export const transformTalentMatrix: TransformData = (input) => {
  const matrix = listCells(input);
  if (!matrix) return tooMuch();
  const { first, second, cells } = matrix;
  const columns = first.values.map(first.format);
  const lines = second.values.map(second.format);
  return {
    categories: [columns, lines],
    series: [
      {
        data: cells.map(({ place, rows }) => [...place, rows.length]),
        tooltips: cells.map(({ place: [x, y], rows }) => {
          const title = [columns[x], lines[y]].map(escapeText).join(' / ');
          const names = rows.map(({ EmplFullName }) => `<br/>${escapeText(EmplFullName)}`);
          return { x, y, tooltip: `<b>${title}</b><br/>${names.join('')}` };
        }),
      },
    ],
  };
};
