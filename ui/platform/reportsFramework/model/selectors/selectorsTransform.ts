import { readRecords } from '../../../core/collections/readRecords';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportSelector, StoredSelector } from '../../../services/reports/reportViewRecords';
import { SELECTOR_TRANSFORMS } from './selectorTransforms';
import type { SelectorParameters } from './selectorTypes';

type Named = StoredSelector & Pick<ReportSelector, 'origin'>;

/**
 * The parameters of a report with their values: those that a view stores, or the current values when only the
 * options have changed.
 */
export function loadedSelectors(
  definitions?: readonly ReportSelector[] | null,
  values?: readonly Named[] | null,
): ReportSelector[] {
  const byName = new Map(values?.map((value) => [value.name, value]));
  return readRecords(definitions).map((definition) => {
    const value = byName.get(definition.name);
    const selector = { ...definition, parameters: { ...value?.parameters } };
    const loaded = complete(selector);
    return { ...loaded, origin: getOrigin(value, loaded.parameters) };
  });
}

function complete(selector: ReportSelector) {
  try {
    return SELECTOR_TRANSFORMS.get(selector.type)?.loadedSelector?.(selector) ?? selector;
  } catch (error) {
    // Only logs the error, since one odd parameter must not keep the whole report from opening.
    console.error(`The parameter ${selector.name} could not be completed.`, error);
    return selector;
  }
}

function getOrigin(value: Named | undefined, parameters: SelectorParameters) {
  if (!value?.origin) return { stored: value, parameters };
  return isChanged(value) ? value.origin : { ...value.origin, parameters };
}

/** The parameters that are sent to run a report, with their current values. */
export const toBeSentSelectors = (selectors: readonly ReportSelector[]) =>
  selectors.map(toBeSentSelector);

function toBeSentSelector({ origin, ...selector }: ReportSelector): ReportSelector {
  const parameters = stripValidationKeys(selector.parameters);
  const transform = SELECTOR_TRANSFORMS.get(selector.type)?.toBeSentParameters;
  return { ...selector, parameters: (parameters && transform?.(parameters)) ?? parameters };
}

/**
 * The parameters that a report's view stores. A parameter without changes keeps its stored form, so that
 * "today" stays today. `stored` is what the view stores now: it may contain parameters that the report no
 * longer has.
 */
export function toBeSavedSelectors(
  selectors: readonly ReportSelector[],
  stored?: readonly StoredSelector[] | null,
): StoredSelector[] {
  const names = new Set(selectors.map(({ name }) => name));
  return [
    ...selectors.flatMap((selector) => toStored(selector) ?? []),
    ...(stored?.filter(({ name }) => !names.has(name)) ?? []),
  ];
}

const toStored = (selector: ReportSelector): StoredSelector | undefined =>
  isChanged(selector)
    ? { ...selector.origin?.stored, ...toBeSentSelector(selector) }
    : selector.origin?.stored;

/** After a report's view was saved: marks the parameters that were sent as stored with the view. */
export function markSelectorsSaved(
  selectors: readonly ReportSelector[],
  sent: readonly ReportSelector[],
) {
  const byName = new Map(sent.map((selector) => [selector.name, selector]));
  return selectors.map((selector) => {
    const saved = byName.get(selector.name);
    if (!saved || !isChanged(saved)) return selector;
    return { ...selector, origin: { stored: toStored(saved), parameters: saved.parameters } };
  });
}

const isChanged = ({ parameters, origin }: Named) =>
  !origin || !deepEqual(stripValidationKeys(parameters), stripValidationKeys(origin.parameters));

/** The keys of a parameter's validation results, which are never sent to the service. */
export const SELECTOR_VALIDATION_KEYS = ['errors', 'errorsAsObjects', 'hasErrors', 'unvisited'];

/** Removes validation results from a parameter's values. Without any, the object stays the same. */
export function stripValidationKeys<Parameters extends SelectorParameters | undefined>(
  parameters: Parameters,
): Parameters | SelectorParameters {
  if (!parameters || !SELECTOR_VALIDATION_KEYS.some((key) => key in parameters)) return parameters;
  const kept = Object.entries(parameters).filter(
    ([key]) => !SELECTOR_VALIDATION_KEYS.includes(key),
  );
  return Object.fromEntries(kept);
}
