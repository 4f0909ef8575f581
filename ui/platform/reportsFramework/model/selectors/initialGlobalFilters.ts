/*
 * Merges the parameters given by a host page into the selectors of a report state. Data, whether
 * one entry, a list or JSON text, goes through `fillIn`, which reads and checks the entries before
 * it builds new selectors. A function goes through `customize`, which asks the host about one
 * selector at a time. On both paths `isUsable` decides whether new values are accepted. The given
 * state isn't modified: the caller gets a copy with new selectors, or the same object if nothing
 * applies or an error is thrown.
 */
import type { InitialFilterEntry } from '../../../components/lookupsReportBased/common/reportContract';
import { isEmpty, isObject } from '../../../runtime/objects/objectUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { InitialFilterApplyMode, InitialFiltersMode } from '../reportConstants';
import { isValidInitialSelector, normalizeInitialParameters } from './initialSelectorValidators';
import { getEmptyState, isEmptyStateSupported } from './selectorEmptyStates';
import type { SelectorParameters } from './selectorTypes';

/** How a page changes one parameter of its report, whatever the view has for it. */
export interface SelectorCustomization {
  /**
   * Has to equal the selector's name. If several customizations have the same name, the first one
   * counts.
   */
  name: string;
  /**
   * Returns new values for the report's parameter, or with `isFullCustomization` the whole parameter with its
   * options. An empty result changes nothing.
   */
  onCustomize: (source: {
    /**
     * This is the object from the report state and not a copy, so a host has to return new values
     * instead of changing it.
     */
    existingSelector: ReportSelector;
  }) => ReportSelector | SelectorParameters | null | undefined;
  isFullCustomization?: boolean;
  /**
   * With "always" the customization applies on any load. Otherwise it applies only if
   * `isInitialLoad` and `isApplyOnlyOnInitialLoad` are both set.
   */
  mode?: InitialFilterApplyMode;
}

/** The parameters with which a page opens its report: an entry, a list, JSON text, or a function. */
export type InitialReportGlobalFilters =
  | string
  | InitialFilterEntry
  | readonly InitialFilterEntry[]
  | (() => readonly SelectorCustomization[]);

interface InitialFiltersOptions<State> {
  reportState: State;
  initialReportGlobalFilters?: InitialReportGlobalFilters | null;
  isInitialLoad?: boolean;
  isApplyOnlyOnInitialLoad?: boolean;
  initialReportFiltersMode?: InitialFiltersMode | null;
}

type WithSelectors = { selectors: ReportSelector[] };
type InitialSelector = Pick<ReportSelector, 'type' | 'name' | 'parameters'>;

/** Applies the parameters with which a page opens its report. Invalid parameters are ignored. */
export function addInitialGlobalFilters<State extends WithSelectors>({
  reportState,
  initialReportGlobalFilters: filters,
  isInitialLoad = false,
  isApplyOnlyOnInitialLoad = false,
  initialReportFiltersMode,
}: InitialFiltersOptions<State>): State {
  // An empty string counts as no filters too, so it never reaches the JSON parser.
  if (!filters) return reportState;
  const isClean = initialReportFiltersMode === InitialFiltersMode.CLEAN_OTHER_FILTERS;
  const { selectors } = reportState;
  try {
    // The flags act differently on the two forms. On a later load with `isApplyOnlyOnInitialLoad`,
    // data is skipped altogether, while a function is still called and its "always" customizations
    // apply.
    const changed =
      typeof filters === 'function'
        ? customize(selectors, filters(), isClean, isInitialLoad && isApplyOnlyOnInitialLoad)
        : (isInitialLoad || !isApplyOnlyOnInitialLoad) && fillIn(selectors, filters, isClean);
    return changed ? { ...reportState, selectors: changed } : reportState;
  } catch (error) {
    // Catches malformed JSON, a type that the report lacks, and errors from a host's function. The
    // new selectors are used only once the list is complete, so no part of it is applied after an
    // error.
    console.warn('initialReportGlobalFilters is ignored.', error);
    return reportState;
  }
}

function fillIn(
  selectors: readonly ReportSelector[],
  filters: string | readonly unknown[],
  isClean: boolean,
) {
  const list: unknown = typeof filters === 'string' ? JSON.parse(filters) : filters;
  if (!Array.isArray(list) || list.length === 0) {
    console.warn('initialReportGlobalFilters should be non-empty array', filters);
    return undefined;
  }
  // A single entry such as ['Month', {…}] starts with text and is wrapped into a list. A list of
  // entries starts with an array.
  const entries: InitialFilterEntry[] = Array.isArray(list[0]) ? list : [list];
  // Keyed by name, so a later usable entry for the same selector replaces an earlier one.
  const parameters = new Map<string, SelectorParameters>();
  // `map` reads the whole list before the first check, so an entry that throws stops the others as
  // well.
  for (const entry of entries.map((given) => readEntry(given, selectors))) {
    if (isUsable(entry, selectors)) parameters.set(entry.name, normalizeInitialParameters(entry));
    else console.warn('initialReportGlobalFilters is invalid. It will be ignored.', entry);
  }
  // Returning here also prevents cleaning: filters without a usable entry mustn't clear what the
  // view has stored.
  if (parameters.size === 0) return undefined;
  return selectors.map((selector) => {
    const given = parameters.get(selector.name);
    if (given) return { ...selector, parameters: given };
    return isClean ? clean(selector) : selector;
  });
}

function readEntry(
  entry: InitialFilterEntry,
  selectors: readonly ReportSelector[],
): InitialSelector {
  if (entry.length === 3) return { type: entry[0], name: entry[1], parameters: entry[2] };
  // An entry with one element holds just parameters, and is meant for the employees.
  const [type, parameters] = entry.length === 2 ? entry : ['AccountList', entry[0]];
  // Takes the first selector of the type. Others of this type can be reached only with an entry of
  // three elements.
  const selector = selectors.find((candidate) => candidate.type === type);
  if (!selector) throw new Error(`The report has no parameter of type ${type}.`);
  return { type, name: selector.name, parameters };
}

/** Whether the report has the parameter that the page wants to set, and its new values are valid. */
function isUsable(entry: InitialSelector, selectors: readonly ReportSelector[]) {
  // Type and name have to match on the same selector.
  if (!selectors.some(({ type, name }) => type === entry.type && name === entry.name)) {
    console.warn('initialReportGlobalFilters is allowed but it is not supported by report', entry);
    return false;
  }
  // The object check comes first because the validators read properties of the parameters.
  if (isObject(entry.parameters) && isValidInitialSelector(entry)) return true;
  console.warn(
    'initialReportGlobalFilters is allowed and supported by report, but its parameters are not valid',
    entry,
  );
  return false;
}

/**
 * Selectors of a type without an empty state keep their values; `getEmptyState` would throw for
 * them.
 */
const clean = (selector: ReportSelector) =>
  isEmptyStateSupported(selector.type)
    ? { ...selector, parameters: getEmptyState(selector.type) ?? {} }
    : selector;

function customize(
  selectors: readonly ReportSelector[],
  given: readonly SelectorCustomization[],
  isClean: boolean,
  isEveryModeInForce: boolean,
) {
  // The list comes from a host's function, so its declared type isn't guaranteed at run time.
  if (!Array.isArray(given)) {
    console.warn('Invalid global selector customization - onCustomize array is expected');
    return undefined;
  }
  // Malformed entries have to go first: reading `mode` from a null entry would throw and discard
  // the valid ones.
  const customizations = given
    .filter(isCustomization)
    .filter(({ mode }) => isEveryModeInForce || mode === InitialFilterApplyMode.ALWAYS);
  return selectors.map((selector) => {
    const customization = customizations.find(({ name }) => name === selector.name);
    // A selector with a customization isn't cleaned, even if the customization returns nothing or
    // invalid values.
    if (customization) return customizeOne(selector, customization, selectors);
    return isClean ? clean(selector) : selector;
  });
}

function isCustomization(candidate: SelectorCustomization) {
  const isValid =
    typeof candidate?.name === 'string' && typeof candidate.onCustomize === 'function';
  if (!isValid) {
    console.warn('Invalid global filter customization. It will be ignored.', candidate);
  }
  return isValid;
}

function customizeOne(
  existingSelector: ReportSelector,
  { onCustomize, isFullCustomization }: SelectorCustomization,
  selectors: readonly ReportSelector[],
): ReportSelector {
  const result = onCustomize({ existingSelector });
  if (isEmpty(result)) return existingSelector;
  // A full result may replace type, name and options, but `origin` is always taken from the
  // existing selector.
  const candidate = isFullCustomization
    ? { ...(result as ReportSelector), origin: existingSelector.origin }
    : { ...existingSelector, parameters: result as SelectorParameters };
  return isUsable(candidate, selectors) ? candidate : existingSelector;
}
