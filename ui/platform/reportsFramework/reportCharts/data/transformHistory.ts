/*
 * Turns dated rating rows into chart series, with one series for each metric or for each employee.
 * Both transforms first keep the rows with the highest succession plan, then take the sorted dates
 * as the axis, and then look up a row for each date. They treat gaps differently: the first puts 0
 * at a date without a row, while the second repeats the employee's previous rating.
 */
import { DATE_DATA_TYPE } from '../../../charts/chartTypeCatalog';
import { unique } from '../../../core/collections/listUtils';
import { MAX_DRAWN_POINTS } from '../model/chartConstants';
import type { ChartDataRow, ChartMetric } from '../model/chartRecords';
import { listCategoryValues, NO_VALUE, readText } from './categoryValues';
import { type ChartDataInput, type TransformData, tooMuch } from './transformInput';
import { describeCategories } from './transformRows';

/** An employee may have several succession plans on the same day. Only the latest one counts. */
function listLatestRows(rows: readonly ChartDataRow[]) {
  const getKey = ({ Created, EmplAccountId }: ChartDataRow) => `${Created} ${EmplAccountId}`;
  const getPlan = ({ SuccessionPlanId }: ChartDataRow) => Number(SuccessionPlanId) || 0;
  const latest = new Map<string, number>();
  for (const row of rows) {
    // The highest plan number is the latest, and a missing or non-numeric one counts as 0. Of the
    // plans 7, 12 and none for one employee and day, only 12 stays. If no row has a number, the
    // maximum is 0 and all of them stay.
    latest.set(getKey(row), Math.max(latest.get(getKey(row)) ?? 0, getPlan(row)));
  }
  return rows.filter((row) => getPlan(row) === latest.get(getKey(row)));
}

/** A rating's number, and its name, which comes in a column of its own or behind a "|". */
function readRating(row: ChartDataRow, { id }: ChartMetric) {
  // "3|High" gives the value "3" and the name "High". Without a "|", ownName is undefined.
  const [value = '', ownName] = String(row[id] ?? '').split('|');
  // For such an id, the name is in the column whose id has "Metrics" in place of "MetricsValues".
  // If that column is empty in the sense of null or undefined, the name behind the "|" is used.
  const names = id.includes('MetricsValues')
    ? row[id.replace('MetricsValues', 'Metrics')]
    : undefined;
  const name = names ?? ownName;
  return { y: Number.parseFloat(value) || 0, ...(name !== undefined && { name: String(name) }) };
}

function listDates(input: ChartDataInput, rows: readonly ChartDataRow[]) {
  const [first] = describeCategories(input);
  const sorting = { data_type: DATE_DATA_TYPE, do_sort: true };
  // The sorting is fixed to that of dates, whatever the options of the category say. The names are
  // made from the sorted dates, so both lists have the same indexes.
  const dates = listCategoryValues(rows, first?.category, sorting);
  const getDate = (row: ChartDataRow) => readText(row, first?.category.id);
  return { dates, getDate, names: dates.map((date) => first?.format(date) ?? date) };
}

/** The data of a chart that shows how one employee's ratings have changed. */
export const transformEmployeeHistory: TransformData = (input) => {
  const rows = listLatestRows(input.chartData);
  const { dates, getDate, names } = listDates(input, rows);
  // A Map keeps the last entry for a key. Reversing the rows makes the first row of each date win.
  const byDate = new Map([...rows].reverse().map((row) => [getDate(row), row]));
  return {
    categories: names,
    series: input.chartSetting.metrics.map((metric, index) => ({
      metric: index,
      id: metric.id,
      name: metric.label,
      data: dates.map((date) => {
        const row = byDate.get(date);
        return row ? readRating(row, metric) : 0;
      }),
    })),
  };
};

/** The data of a chart about one rating of several employees. A rating applies until the next one. */
export const transformMetricHistory: TransformData = (input) => {
  const rows = listLatestRows(input.chartData);
  const { dates, getDate, names } = listDates(input, rows);
  const [metric] = input.chartSetting.metrics;
  // Rows without an account id are dropped, since flatMap adds nothing for an empty list.
  const people = unique(rows.flatMap(({ EmplAccountId }) => EmplAccountId ?? []));
  // Checked before any series is built. A product equal to the limit is already too much.
  if (people.length * dates.length >= MAX_DRAWN_POINTS) return tooMuch();
  const series = people.map((id) => {
    const own = rows.filter(({ EmplAccountId }) => EmplAccountId === id);
    const byDate = new Map([...own].reverse().map((row) => [getDate(row), row]));
    // Carried from date to date for one person. With ratings of 2 on the first and 4 on the third
    // of four dates, the values are 2, 2, 4, 4. Dates before the first rating get 0 and NO_VALUE.
    // Repeated dates share one object, so changing one point would change the others.
    let point: { y: number; name?: string } = { y: 0, name: NO_VALUE };
    const data = dates.map((date) => {
      const row = byDate.get(date);
      if (row && metric) point = readRating(row, metric);
      return point;
    });
    // The name comes from the person's last row, so series stay apart by id even if two people
    // have the same name.
    return { metric: 0, name: String(own.at(-1)?.EmplFullName ?? ''), data };
  });
  return { categories: names, series: series.sort((a, b) => (a.name < b.name ? -1 : 1)) };
};
