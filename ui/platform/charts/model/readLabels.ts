import type { ChartOptions, DataLabelOptions } from '../ChartOptions';
import { chartTheme } from '../chartTheme';
import type { SeriesModel } from './ChartModel';
import { listLayers } from './kindOptions';
import { isRecord, layOver, toList } from './values';

/**
 * The enabled data labels of a series. The options for all series or for the series' type can enable them,
 * and the series' own options override both.
 */
export function readLabels(options: ChartOptions, series: SeriesModel): DataLabelOptions[] {
  const layers = listLayers(options, series).map(({ dataLabels }) =>
    toList(dataLabels).filter(isRecord),
  );
  const own = toList(series.options.dataLabels)[0]?.enabled;
  const several = layers.find((list) => list.length > 1);
  const common = merge(...layers.flatMap((list) => (list === several ? [] : list)));
  const isOn = own ?? layers.some((list) => list.some(({ enabled }) => enabled));
  if (!isOn) return [];
  return several
    ? several.filter(({ enabled }) => enabled !== false).map((one) => merge(common, one))
    : [common];
}

/** Merges label options and their styles. Styles that equal the defaults override nothing. */
function merge(...layers: DataLabelOptions[]): DataLabelOptions {
  const defaults = chartTheme.DEFAULT_DATA_LABELS.style ?? {};
  const styles = layers.map(({ style }) =>
    Object.fromEntries(
      Object.entries(isRecord(style) ? style : {}).filter(
        ([key, value]) => value !== defaults[key],
      ),
    ),
  );
  return { ...layOver(...layers), style: layOver(...styles) };
}
