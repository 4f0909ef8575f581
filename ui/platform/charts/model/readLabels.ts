import type { ChartOptions, DataLabelOptions } from '../ChartOptions';
import { chartTheme } from '../chartTheme';
import type { SeriesModel } from './ChartModel';
import { listLayers } from './kindOptions';
import { isRecord, layOver, toList } from './values';

/**
 * The labels that are on. Builders switch them off for all kinds, and on for one of them or for all:
 * then they are on, unless the series itself says no.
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

/** Styles are merged, too. What stands in the defaults of a kind covers nothing: nobody chose it. */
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
