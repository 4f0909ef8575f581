import { CHART_BASE_HEIGHT, CHART_HEIGHT_STEP } from '../contract/exploreSettings';
import type { PivotSliceMeasure } from '../contract/tableRecords';

interface Named {
  uniqueName: string;
}

export const heightUnitsToPx = (units: number) =>
  `${CHART_BASE_HEIGHT + units * CHART_HEIGHT_STEP}px`;

export const findByUniqueName = <Item extends Named>(list: readonly Item[], uniqueName?: string) =>
  list.find((item) => item.uniqueName === uniqueName);

/** Takes the place of the first that matches, or comes last. */
export function upsertInList<Item>(
  list: readonly Item[] = [],
  item: Item,
  isSame: (item: Item) => boolean,
) {
  const place = list.findIndex(isSame);
  return place < 0 ? [...list, item] : list.with(place, item);
}

/** Captions of rows and columns are made anew, in each reader's language. */
export function withoutCaption<Field extends { caption?: string }>(field: Field) {
  const { caption: _, ...stored } = field;
  return stored;
}

export function withoutAvailableAggregations<Measure extends PivotSliceMeasure>(measure: Measure) {
  const { availableAggregations: _, ...stored } = measure;
  return stored;
}

/** So that a stored chart can say what it showed when a column is gone. */
export const withNamesFromMeasures = <Entry extends Named>(
  entries: readonly Entry[] = [],
  allMeasures: readonly (Named & { name?: string })[],
) =>
  entries.map((entry) => ({
    ...entry,
    name: findByUniqueName(allMeasures, entry.uniqueName)?.name,
  }));
