import type { ChartOptions, KindOptions } from '../ChartOptions';
import type { ChartModel, SeriesModel } from './ChartModel';
import { isRecord, layOver } from './values';

/** The options for all series, for the series' type and for the series itself. Later ones override. */
export function listLayers(options: ChartOptions, series: SeriesModel): KindOptions[] {
  const byKind: Record<string, KindOptions | undefined> = options.plotOptions ?? {};
  return [byKind.series, byKind[series.type], series.options].filter(isRecord);
}

export const getKindOptions = ({ options }: Pick<ChartModel, 'options'>, series: SeriesModel) =>
  layOver(...listLayers(options, series));

/** The click handler for a series' points: the series' own, or else that of its type or of all series. */
export const getClickHandler = (model: ChartModel, series: SeriesModel) =>
  listLayers(model.options, series)
    .map(({ point }) => point?.events?.click)
    .findLast((click) => typeof click === 'function');

/** Whether a click on the series' points does something. */
export const canPress = (model: ChartModel, series: SeriesModel) =>
  Boolean(getClickHandler(model, series)) ||
  series.points.some(({ options }) => options.drilldown) ||
  (series.type === 'pie' && Boolean(getKindOptions(model, series).allowPointSelect));
