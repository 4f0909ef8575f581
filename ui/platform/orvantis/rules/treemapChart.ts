/*
 * Turns pivot rows into the options of a treemap chart. The outer function takes the colour
 * direction and returns the function that does the work: it picks the rows of one field, finds the
 * lowest colour value and has `toTile` make a point of each row.
 */
import type { PointOptions } from '../../charts/ChartOptions';
import type { PrepareChartData, RawChartRow } from '../contract/chartData';

export const TREEMAP_COLORS = { minColor: '#FFF7F6', maxColor: '#FF6C4C' };
/** The colour for infinite values, which result from a division by 0. */
const INFINITE_COLOR = '#24100B';

/** A tile for each value of the chart's field: its first metric sets the size, its second the colour. */
export function buildTreemapChartOptions(isColoringReversed = false): PrepareChartData {
  return ({ data, meta }, options) => {
    const memberKey = meta.r0Name ? 'r0' : 'c0';
    // Rows without the field's key, or for `r0` without `r0_full`, give no tile.
    const rows = data.filter(
      (row) => memberKey in row && (memberKey === 'c0' || `${memberKey}_full` in row),
    );
    // Starts at 0, so the result is 0 or negative: 5, -3 and Infinity give -3, as infinite values
    // count as 0.
    const lowest = data.reduce((least, { v1 }) => Math.min(least, toFinite(v1)), 0);
    const { minColor, maxColor } = TREEMAP_COLORS;
    return {
      chart: options.chart,
      colorAxis: isColoringReversed
        ? { minColor: maxColor, maxColor: minColor }
        : { minColor, maxColor },
      series: [
        {
          type: 'treemap',
          name: meta.v0Name,
          secondaryName: meta.v1Name,
          layoutAlgorithm: 'squarified',
          dataLabels: { enabled: true },
          data: rows.map((row) => toTile(row, memberKey, lowest)),
        },
      ],
    };
  };
}

function toTile(row: RawChartRow, memberKey: 'r0' | 'c0', lowest: number): PointOptions {
  const { v0, v1 } = row;
  // NaN is coloured like the lowest value, while an undefined value leaves `colorValue` out.
  const colorValue = Number.isNaN(v1) ? lowest : v1;
  return {
    name: String(row[memberKey] ?? ''),
    value: Number.isFinite(v0) ? Number(v0) : null,
    ...(v1 === Number.POSITIVE_INFINITY && { color: INFINITE_COLOR }),
    ...(typeof colorValue === 'number' && { colorValue }),
    isEmptyColorValue: v1 === undefined || Number.isNaN(v1),
  };
}

const toFinite = (value: unknown) => (Number.isFinite(value) ? Number(value) : 0);
