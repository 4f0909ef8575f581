import { type ChartModel, getAmount, isByPoint, type PointModel } from '../model/ChartModel';
import { mixColors, readColor } from '../model/colors';
import { isRecord, readNumber } from '../model/values';
import type { Look } from './look';

export interface ColorScale {
  min: number;
  max: number;
  from: string;
  to: string;
}

/** The number that sets a cell's colour. A treemap's tiles have one besides their size. */
const getShade = (point: PointModel) =>
  point.series.type === 'treemap' ? (point.colorValue ?? null) : getAmount(point);

const hasOwnColor = ({ options }: PointModel) => readColor(options.color) !== undefined;

/** The scale goes from the smallest to the largest value, unless `colorAxis` sets other limits. */
export function getColorScale({ options, series }: ChartModel, look: Look): ColorScale | undefined {
  const cells = series.filter(({ type }) => type === 'heatmap' || type === 'treemap');
  const points = cells.flatMap((one) => one.points);
  const scaled = points.filter((point) => !hasOwnColor(point));
  const shades = scaled.flatMap((point) => getShade(point) ?? []);
  const axis = isRecord(options.colorAxis) ? options.colorAxis : undefined;
  // Without a `colorAxis`, there is no colour scale if some cells have colours of their own.
  if (shades.length === 0 || (!axis && scaled.length < points.length)) return undefined;
  const to = readColor(axis?.maxColor) ?? cells[0]?.color ?? look.brand;
  return {
    min: readNumber(axis?.min) ?? shades.reduce((least, shade) => Math.min(least, shade)),
    max: readNumber(axis?.max) ?? shades.reduce((most, shade) => Math.max(most, shade)),
    from: readColor(axis?.minColor) ?? mixColors(look.surface, to, 0.12),
    to,
  };
}

export function getCellColor(point: PointModel, scale: ColorScale | undefined) {
  const shade = getShade(point);
  if (!scale || shade === null || isByPoint(point.series) || hasOwnColor(point)) {
    return point.color;
  }
  const share = scale.max > scale.min ? (shade - scale.min) / (scale.max - scale.min) : 1;
  return mixColors(scale.from, scale.to, Math.min(Math.max(share, 0), 1));
}
