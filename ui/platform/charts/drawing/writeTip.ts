/*
 * Writes the texts of tooltips. A formatter for the whole tooltip replaces everything else;
 * otherwise a header is followed by the rows of each point, made by a function, a template or the
 * built-in layout. These pieces are joined as raw markup and sanitized once at the end, so the
 * helpers that return markup must not be shown without that step. Options are looked up per
 * series, so points in one tooltip can be written differently.
 */
import { getUserDatePattern } from '../../core/dates/dateFormatUtils';
import { formatPattern } from '../../core/dates/datePatterns';
import { sanitizeHtml, sanitizeTip } from '../../core/dom/sanitizeHtml';
import { addPercentSign } from '../../core/numbers/numberFormatUtils';
import { escapeText } from '../../core/text/escapeText';
import type { Chart } from '../Chart';
import type { TooltipOptions } from '../ChartOptions';
import { type ChartModel, getAmount, type PointModel, type SeriesModel } from '../model/ChartModel';
import { formatTemplate, toMoment, writeNumber } from '../model/formatTemplate';
import { listLayers } from '../model/kindOptions';
import { isRecord, layOver, readNumber } from '../model/values';
import { getAxisTitle } from './layout';

/**
 * A larger setting, such as 20, is lowered to this before the number is written.
 */
const MOST_DECIMALS = 12;

/** The tooltip's sanitized markup for one point, or for all points of a category. */
export function writeTip(
  chart: Chart,
  model: ChartModel,
  points: PointModel[],
  hovered?: PointModel,
) {
  // The hovered point only decides the header and what a formatter gets as its point; the rows
  // still cover the whole list.
  const point = hovered ?? points[0];
  if (!point) return '';
  const { formatter } = model.options.tooltip ?? {};
  if (typeof formatter === 'function') {
    const markup = formatter({ chart, series: point.series, point, points });
    return markup ? sanitizeHtml(String(markup)) : '';
  }
  const rows = points.map((one) => writePoint(chart, model, one));
  // The rows are cleaned as one string, so a single sanitizer has to be chosen for all of them.
  const isOurs = points.some(
    ({ series }) => typeof getTipOptions(model, series).pointFormatter === 'function',
  );
  const markup = writeHeader(model, point, points.length > 1) + rows.join('');
  // Templates of tooltips can come from the service, so they allow less markup.
  return isOurs ? sanitizeHtml(markup) : sanitizeTip(markup);
}

/** The chart's tooltip options, overridden by those of the series' type and of the series itself. */
const getTipOptions = (model: ChartModel, series: SeriesModel): TooltipOptions =>
  layOver(
    model.options.tooltip,
    ...listLayers(model.options, series).map(({ tooltip }) =>
      isRecord(tooltip) ? (tooltip as TooltipOptions) : undefined,
    ),
  );

function writeHeader(model: ChartModel, point: PointModel, isShared: boolean) {
  const { headerFormat } = getTipOptions(model, point.series);
  const { series } = point;
  // An empty template counts as set, too, and replaces the built-in title.
  if (typeof headerFormat === 'string') {
    return formatTemplate(headerFormat, { point, series, key: point.key }, model.options.lang);
  }
  // A single point without an x axis, such as a slice, is named by its key.
  const text = isShared || series.xAxis ? writePlace(model, point) : point.key;
  return text && `<div class="c-chart-tip__title">${escapeText(text)}</div>`;
}

/** Names a point by its category, its date or its own name. */
export function writePlace({ options }: ChartModel, { series, name, category, x, y }: PointModel) {
  if (series.type === 'heatmap') {
    // The y of a cell is an index into the y axis's categories. "Mon" and "Berlin" give "Mon ·
    // Berlin"; a missing part is left out with its separator.
    return [category, series.yAxis?.categories?.[y ?? 0]].filter(Boolean).join(' · ');
  }
  if (series.xAxis?.type === 'time') {
    const moment = toMoment(x);
    // Times are in milliseconds, and a whole number of days means a date without a time.
    // 172,800,000 is exactly two days, while 176,400,000 leaves an hour over and is written with
    // "HH:mm".
    const isDay = x % 86_400_000 === 0;
    const pattern = getUserDatePattern();
    return moment ? formatPattern(moment, isDay ? pattern : `${pattern} HH:mm`) : '';
  }
  // Dots without a name or category get no title, instead of their x as a number.
  if (series.type === 'scatter' || series.type === 'bubble') return name ?? category ?? '';
  return category ?? name ?? writeNumber(x, options.lang);
}

function writePoint(chart: Chart, model: ChartModel, point: PointModel) {
  const { series } = point;
  const { lang } = model.options;
  const { pointFormat, pointFormatter } = getTipOptions(model, point.series);
  if (typeof pointFormatter === 'function') {
    // The result isn't wrapped in a row, and null or undefined adds nothing.
    return String(pointFormatter({ chart, series, point }) ?? '');
  }
  if (typeof pointFormat === 'string') {
    return formatTemplate(pointFormat, { point, series }, lang);
  }
  const told = listParts(chart, model, point) ?? [
    [series.name, getAmountWriter(model, series)(point)],
  ];
  // Labels and values are escaped here, so a listParts option has to return plain text, not
  // markup.
  const parts = told.map(
    ([label, value]) =>
      `<span class="c-chart-tip__name">${escapeText(label)}</span><b>${escapeText(value)}</b>`,
  );
  // Only a point's first row shows the dot. Further rows have an empty element in its place, so
  // every row has the same three children.
  const dot = `<span class="c-chart-tip__dot" style="color:${point.color}">●</span>`;
  return parts
    .map(
      (part, i) => `<div class="c-chart-tip__row">${i === 0 ? dot : '<span></span>'}${part}</div>`,
    )
    .join('');
}

/** The names and values of a point that has several, such as the x and y of a dot. */
export function listParts(
  chart: Chart,
  model: ChartModel,
  point: PointModel,
): [string, string][] | undefined {
  const { series, x, y, z } = point;
  const { listParts: list } = getTipOptions(model, series);
  // A function in the options comes first, for series of any type.
  if (typeof list === 'function') return list({ chart, series, point });
  const { lang } = model.options;
  const write = (value?: number | null) =>
    value === null || value === undefined ? '' : writeNumber(value, lang);
  if (series.xAxis?.type === 'value' && ['scatter', 'bubble'].includes(series.type)) {
    const name = (axis: typeof series.xAxis, other: string) =>
      (axis && getAxisTitle(axis)) || other;
    const parts: [string, string][] = [
      [name(series.xAxis, 'x'), write(x)],
      [name(series.yAxis, 'y'), write(y)],
    ];
    return series.type === 'bubble' ? [...parts, [series.name || 'z', write(z)]] : parts;
  }
  // An empty list wouldn't do here: writePoint falls back to the series' name and amount only if
  // there is no list.
  return undefined;
}

/** The common name of a series' points, if the chart's options have one. */
export const getPointsName = (model: ChartModel, series: SeriesModel) =>
  getTipOptions(model, series).pointsName;

/** Returns a function that formats a point's value for tooltips and screen readers. */
export function getAmountWriter(model: ChartModel, series: SeriesModel) {
  const { lang } = model.options;
  const { valuePrefix, valueSuffix, valueDecimals, valueFormatter } = getTipOptions(model, series);
  const wanted = readNumber(valueDecimals);
  const decimals = wanted === undefined ? undefined : Math.min(wanted, MOST_DECIMALS);
  // A percent sign is added by addPercentSign instead of being appended like other suffixes.
  const isPercent = valueSuffix === '%';
  const write = (amount: number) => {
    // This replaces prefix, suffix and decimals, but a slice's share is still added after it.
    if (typeof valueFormatter === 'function') return valueFormatter(amount);
    const text = (valuePrefix ?? '') + writeNumber(amount, lang, decimals);
    return isPercent ? addPercentSign(text) : text + (valueSuffix ?? '');
  };
  return (point: PointModel) => {
    const amount = getAmount(point);
    // A missing amount never reaches valueFormatter, which can therefore count on a number.
    if (amount === null) return '–';
    // Slices also show their share of the pie, unless the values are percentages themselves and
    // would be followed by a second one.
    const share =
      series.type === 'pie' && point.percentage !== undefined && !isPercent
        ? ` (${addPercentSign(writeNumber(point.percentage, lang, 1))})`
        : '';
    return write(amount) + share;
  };
}
