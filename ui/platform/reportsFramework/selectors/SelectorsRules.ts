import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { getEmptyState, isEmptyStateSupported } from '../model/selectors/selectorEmptyStates';
import { readFlag, readRecords, readText } from './parameterValues';
import { selectorsMap } from './selectorsMap';

type Selectors = readonly ReportSelector[] | null | undefined;
type ByName = ReadonlyMap<string, ReportSelector>;

/** The type of selectors that are sent with a report's requests, but never visible. */
const HIDDEN_TYPE = 'Hidden';

/** Selector types that the report's header renders differently: settings forms, searches and audits. */
const CUSTOM_TYPES = new Set([
  'CustomFilterOptions',
  'TextSearch',
  'FullTextSearch',
  'W2Audit',
  'T4Audit',
  'TurnoverStatisticsSettings',
  'PayrollInputWorksheet',
  'AnnualisedHoursSettings',
  'PayrollRegister',
  'Account_CC_PayStatement',
  'DetailedHoursSettings',
]);

const indexByName = (selectors: readonly ReportSelector[]): ByName =>
  new Map(selectors.map((selector) => [selector.name, selector]));

const getSort = ({ type }: ReportSelector) => selectorsMap.get(type)?.sort ?? 0;

const count = ({ type, parameters }: ReportSelector) =>
  Number(selectorsMap.get(type)?.counter?.(parameters ?? {}) ?? 1);

/** The name of the selector that decides whether the given one is visible. */
const getVisibilitySelectorName = ({ options }: ReportSelector) =>
  readText(options?.visibility_selector) || undefined;
const getVisibilitySelector = (selector: ReportSelector, byName: ByName) =>
  byName.get(getVisibilitySelectorName(selector) ?? '');
const hasVisibilitySelector = (selector: ReportSelector) =>
  getVisibilitySelectorName(selector) !== undefined;

const getDisabledParamName = ({ options }: ReportSelector) =>
  readText(options?.disabled_param_name) || undefined;
const getDisabledSelector = ({ options }: ReportSelector, byName: ByName) =>
  byName.get(readText(options?.disabled_selector));

/** Whether `selectorsMap` describes how the selector is rendered. Some are rendered elsewhere or never. */
const isRenderedByTable = (type: string) => type !== HIDDEN_TYPE && !CUSTOM_TYPES.has(type);

const isEmptySelectorPill = (selector: ReportSelector) =>
  Boolean(selectorsMap.get(selector.type)?.counter) && count(selector) === 0;

/** Whether the selector is a single switch, which its pill contains, too. */
function isTogglePill({ options }: ReportSelector) {
  const items = readRecords<{ type?: string }>(options?.items);
  return items.length === 1 && items[0]?.type === 'TOGGLE';
}

function getSelectorsForRenderingOnUI(selectors: Selectors): ReportSelector[] {
  const byName = indexByName(selectors ?? []);
  return (selectors ?? []).filter((selector) => {
    const controller =
      selector.type === HIDDEN_TYPE ? undefined : getVisibilitySelector(selector, byName);
    return controller ? count(controller) > 0 : selector.is_visible;
  });
}

/**
 * Sorts by weight: positive ones first, negative ones last. A selector that is shown or hidden by another one
 * follows that one. If one selector controls several others, only the last of them is listed.
 */
function sortSelectors(selectors: readonly ReportSelector[]): ReportSelector[] {
  const byName = indexByName(selectors);
  const followers = new Map<ReportSelector, ReportSelector>();
  const controlled = new Set<ReportSelector>();
  for (const selector of selectors) {
    const controller = getVisibilitySelector(selector, byName);
    if (!controller || controller === selector) continue;
    controlled.add(selector);
    followers.set(controller, selector);
  }
  return selectors
    .toSorted((a, b) => getPlace(a) - getPlace(b))
    .filter((selector) => !controlled.has(selector))
    .flatMap((selector) => [selector, followers.get(selector) ?? []].flat());
}

/** Selectors without a weight come after positive weights, and before negative ones. */
function getPlace(selector: ReportSelector) {
  const sort = getSort(selector);
  if (sort > 0) return sort;
  return sort === 0 ? 1e6 : 2e6 + sort;
}

const getSortedVisibleSelectors = (selectors: Selectors) =>
  sortSelectors(getSelectorsForRenderingOnUI(selectors));

const hasEditor = (selector: ReportSelector) =>
  isRenderedByTable(selector.type) && selectorsMap.has(selector.type);

const isUnset = ({ type, parameters }: ReportSelector) =>
  selectorsMap.get(type)?.isUnset?.(parameters ?? {}) ?? false;

/** The number on the filters button. A selector that only shows or hides another one doesn't count. */
function countEnabledSelectors(selectors: Selectors) {
  const shown = getSelectorsForRenderingOnUI(selectors);
  const controllers = new Set(shown.map(getVisibilitySelectorName));
  return shown
    .filter((selector) => hasEditor(selector) && !controllers.has(selector.name))
    .filter((selector) => !isUnset(selector))
    .reduce((sum, selector) => sum + count(selector), 0);
}

/** Whether the header shows a pill. Selectors that other selectors show or hide are only in the panel. */
const isPillWanted = (selector: ReportSelector) =>
  isRenderedByTable(selector.type) &&
  (isTogglePill(selector) || !(hasVisibilitySelector(selector) || isEmptySelectorPill(selector)));

/** How the selectors of a report are shown, sorted, counted and locked. Nothing here renders. */
export const SelectorsRules = {
  getSelectorsForRenderingOnUI,
  sortSelectors,
  getSortedVisibleSelectors,
  countEnabledSelectors,
  hasEditor,
  isPillWanted,
  isRenderedByTable,
  isEmptySelectorPill,
  isTogglePill,
  getVisibilitySelector,
  getVisibilitySelectorName,
  hasVisibilitySelector,
  getDisabledSelector,
  getDisabledParamName,
  hasDisabledSelector: (selector: ReportSelector) =>
    Boolean(readText(selector.options?.disabled_selector) && getDisabledParamName(selector)),
  isEmptyStateSupported,
  getEmptyState,
  getSelectorParamsGetter: (type: string) => selectorsMap.get(type)?.selectorParamsGetter,
  getSelectorOptionsGetter: (type: string) => selectorsMap.get(type)?.selectorOptionsGetter,
};

/** Whether another selector disables this one. */
export function isSelectorDisabled(selector: ReportSelector, selectors: readonly ReportSelector[]) {
  const name = getDisabledParamName(selector);
  const controller = getDisabledSelector(selector, indexByName(selectors));
  if (!name || !controller) return false;
  const key = extractId(name, readText(controller.options?.param_name_pattern));
  return readFlag(controller.parameters?.[key]);
}

/** Returns the id in a parameter's name: "12" for the name "Show_12" and the pattern "Show_{id}". */
function extractId(name: string, pattern: string) {
  const [before, after] = pattern.split('{id}');
  if (before === undefined || after === undefined) return name;
  const isFitting = name.startsWith(before) && name.endsWith(after);
  return isFitting && name.length >= before.length + after.length
    ? name.slice(before.length, name.length - after.length)
    : name;
}
