import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { getEmptyState, isEmptyStateSupported } from '../model/selectors/selectorEmptyStates';
import { readFlag, readRecords, readText } from './parameterValues';
import { selectorsMap } from './selectorsMap';

type Selectors = readonly ReportSelector[] | null | undefined;
type ByName = ReadonlyMap<string, ReportSelector>;

/** The type of report parameters that are sent with the report's requests, but never visible. */
const HIDDEN_TYPE = 'Hidden';

/** Report parameters without the usual field in the filters panel, such as the text of a search field. */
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

/** The name of the report parameter that decides whether the given parameter is visible. */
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

/** Whether a report parameter has the usual field and pill. Others have their own controls, or none. */
const isRenderedByTable = (type: string) => type !== HIDDEN_TYPE && !CUSTOM_TYPES.has(type);

const isEmptySelectorPill = (selector: ReportSelector) =>
  Boolean(selectorsMap.get(selector.type)?.counter) && count(selector) === 0;

/** Whether the report parameter is a single switch, which its pill above the report contains, too. */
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
 * Sorts report parameters by weight: positive ones first, negative ones last. A parameter that is shown or
 * hidden by another one follows that one. If one parameter controls several others, only the last of them is
 * listed.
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

/** Parameters without a weight come after positive weights, and before negative ones. */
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

/** The number on the filters button. A parameter that only shows or hides another one doesn't count. */
function countEnabledSelectors(selectors: Selectors) {
  const shown = getSelectorsForRenderingOnUI(selectors);
  const controllers = new Set(shown.map(getVisibilitySelectorName));
  return shown
    .filter((selector) => hasEditor(selector) && !controllers.has(selector.name))
    .filter((selector) => !isUnset(selector))
    .reduce((sum, selector) => sum + count(selector), 0);
}

/** Whether a report's parameter has a pill above the rows. Not if another parameter shows or hides it. */
const isPillWanted = (selector: ReportSelector) =>
  isRenderedByTable(selector.type) &&
  (isTogglePill(selector) || !(hasVisibilitySelector(selector) || isEmptySelectorPill(selector)));

/** How a report's parameter fields are shown, sorted, counted and locked. Nothing here renders. */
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

/** Whether another parameter of the report disables this one. */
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
