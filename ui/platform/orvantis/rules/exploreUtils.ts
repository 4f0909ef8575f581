import { CHART_BASE_HEIGHT, CHART_HEIGHT_STEP } from '../contract/exploreSettings';
import type { PivotSliceMeasure } from '../contract/tableRecords';

interface Named {
  uniqueName: string;
}

export const heightUnitsToPx = (units: number) =>
  `${CHART_BASE_HEIGHT + units * CHART_HEIGHT_STEP}px`;

export const findByUniqueName = <Item extends Named>(list: readonly Item[], uniqueName?: string) =>
  list.find((item) => item.uniqueName === uniqueName);

/** Replaces the first item that matches, or adds the new item at the end. */
export function upsertInList<Item>(
  list: readonly Item[] = [],
  item: Item,
  isSame: (item: Item) => boolean,
) {
  const place = list.findIndex(isSame);
  return place < 0 ? [...list, item] : list.with(place, item);
}

/** Captions of rows and columns aren't stored, as they depend on the user's language. */
export function withoutCaption<Field extends { caption?: string }>(field: Field) {
  const { caption: _, ...stored } = field;
  return stored;
}

export function withoutAvailableAggregations<Measure extends PivotSliceMeasure>(measure: Measure) {
  const { availableAggregations: _, ...stored } = measure;
  return stored;
}

/** Names are stored so that a chart can name its fields even after their columns are deleted. */
export const withNamesFromMeasures = <Entry extends Named>(
  entries: readonly Entry[] = [],
  allMeasures: readonly (Named & { name?: string })[],
) =>
  entries.map((entry) => ({
    ...entry,
    name: findByUniqueName(allMeasures, entry.uniqueName)?.name,
  }));
