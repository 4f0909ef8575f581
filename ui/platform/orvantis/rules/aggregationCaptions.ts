import { localize } from '@tovu/i18n';
import './texts';

interface AggregationCaptions {
  readonly caption: string;
  /** The name of a metric with this aggregation. `name` is the name of its field. */
  getTotalCaption(name: string): string;
  getGrandTotalCaption(name: string): string;
}

/** The part that stands for each aggregation in the ids of its texts, in the order of the menus. */
const KEYS = {
  sum: 'sum',
  count: 'count',
  distinctcount: 'distinctCount',
  differenceofcolumn: 'differenceOfColumn',
  differenceofrow: 'differenceOfRow',
  '%differenceofcolumn': 'percentDifferenceOfColumn',
  '%differenceofrow': 'percentDifferenceOfRow',
  average: 'average',
  median: 'median',
  stdevp: 'stdevp',
  stdevs: 'stdevs',
  product: 'product',
  min: 'min',
  max: 'max',
  percent: 'percent',
  percentofcolumn: 'percentOfColumn',
  percentofrow: 'percentOfRow',
  percentofparentrowtotal: 'percentOfParentRowTotal',
  percentofparentcolumntotal: 'percentOfParentColumnTotal',
  runningtotalsofcolumn: 'runningTotalsOfColumn',
  runningtotalsofrow: 'runningTotalsOfRow',
  index: 'index',
  none: 'none',
};

const getCaption = (key: string, kind: string, name?: string) =>
  localize(`insights_explorer.aggregations.${key}.${kind}`, name === undefined ? null : [name]);

/** Texts are looked up when they are read. Calculated metrics have no captions for their totals. */
export const AGGREGATION_CAPTIONS: Readonly<Record<string, AggregationCaptions>> =
  Object.fromEntries(
    Object.entries(KEYS).map(([aggregation, key]) => [
      aggregation,
      {
        get caption() {
          return getCaption(key, 'caption');
        },
        getTotalCaption: (name) => (key === 'none' ? '' : getCaption(key, 'totalCaption', name)),
        getGrandTotalCaption: (name) =>
          key === 'none' ? '' : getCaption(key, 'grandTotalCaption', name),
      } satisfies AggregationCaptions,
    ]),
  );

/** The default name of a metric, such as "Sum of Hours". */
export function getTotalCaption(name: string, aggregation = '') {
  if (!Object.hasOwn(AGGREGATION_CAPTIONS, aggregation)) return name;
  const captions = AGGREGATION_CAPTIONS[aggregation];
  return captions?.getTotalCaption(name) || captions?.caption || name;
}
