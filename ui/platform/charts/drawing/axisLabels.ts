/*
 * Turns a tick of an axis into the text that stands beside it. A default text is made first, from
 * category names, date patterns or plain numbers, and the axis's own formatter or format can then
 * replace it. Both of these get the default text too, so they can extend it.
 */
import { formatPattern } from '../../core/dates/datePatterns';
import { localizePattern } from '../../core/dates/localizePattern';
import { addPercentSign } from '../../core/numbers/numberFormatUtils';
import type { Chart } from '../Chart';
import type { AxisModel, ChartModel } from '../model/ChartModel';
import { formatTemplate, toMoment, writeNumber } from '../model/formatTemplate';
import { toPlainLabel } from '../model/markup';
import { getStacking } from '../model/stacks';
import { toList } from '../model/values';

const DAY = 86_400_000;

/** The text of an axis label, formatted as the axis's options say. */
export function writeAxisLabel(chart: Chart, model: ChartModel, axis: AxisModel, tick: number) {
  const text = writeTick(model, axis, tick);
  const { formatter, format } = axis.options.labels ?? {};
  // On a category axis the tick is an index, so formatters get the name it stands for.
  const value = axis.categories?.[tick] ?? tick;
  if (typeof formatter === 'function') {
    return toPlainLabel(String(formatter({ chart, axis, value, text }) ?? ''));
  }
  if (!format) return text;
  return toPlainLabel(formatTemplate(format, { value, text }, model.options.lang));
}

function writeTick({ options, series }: ChartModel, axis: AxisModel, tick: number) {
  // An index without a category gives an empty label, not the number.
  if (axis.categories) return axis.categories[tick] ?? '';
  if (axis.timeUnit) {
    const moment = toMoment(tick);
    // Among labels with hours, the label at midnight shows the new day.
    const isNewDay = axis.timeUnit === 'minute' && tick % DAY === 0;
    const unit = isNewDay ? 'day' : axis.timeUnit;
    return moment ? formatPattern(moment, getTimePattern(unit)) : '';
  }
  // A value axis may have names for its steps, such as ratings.
  const name = toList(axis.options.categories)[tick];
  // A step named null gets an empty label, while a step without an entry falls through to its
  // number.
  if (name !== undefined) return String(name ?? '');
  // One series stacked by percent is enough to give the whole axis percent signs.
  const isShare = series.some(
    (one) => one.yAxis === axis && getStacking(options, one) === 'percent',
  );
  const text = writeNumber(tick, options.lang);
  return isShare ? addPercentSign(text) : text;
}

function getTimePattern(unit: NonNullable<AxisModel['timeUnit']>) {
  if (unit === 'minute') return 'HH:mm';
  if (unit === 'year') return 'YYYY';
  return localizePattern(unit === 'day' ? 'D MMM' : 'MMM YYYY');
}
