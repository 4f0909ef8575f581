import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { getEmptyState, isEmptyStateSupported } from '../model/selectors/selectorEmptyStates';
import { readFlag, readRecords, readText } from './parameterValues';
import { selectorsMap } from './selectorsMap';

type Selectors = readonly ReportSelector[] | null | undefined;
type ByName = ReadonlyMap<string, ReportSelector>;

/** It travels with the report, and nobody sees it. */
const HIDDEN_TYPE = 'Hidden';

/** Those that the header draws in ways of their own: settings forms, searches and audits. */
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

/** The parameter that decides whether this one is shown. */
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

/** Types that are drawn elsewhere, or nowhere, have no row. */
const isDrawnByTable = (type: string) => type !== HIDDEN_TYPE && !CUSTOM_TYPES.has(type);

const isEmptySelectorPill = (selector: ReportSelector) =>
  Boolean(selectorsMap.get(selector.type)?.counter) && count(selector) === 0;

/** A single switch, which its pill has, too. */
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
 * Those with a weight first, negative ones last, and each that another one shows or hides behind that
 * one. Of several with the same controller, the last is listed.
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

/** Without a weight behind all that have one, and before negative ones. */
function getPlace(selector: ReportSelector) {
  const sort = getSort(selector);
  if (sort > 0) return sort;
  return sort === 0 ? 1e6 : 2e6 + sort;
}

const getSortedVisibleSelectors = (selectors: Selectors) =>
  sortSelectors(getSelectorsForRenderingOnUI(selectors));

const hasEditor = (selector: ReportSelector) =>
  isDrawnByTable(selector.type) && selectorsMap.has(selector.type);

const isUnset = ({ type, parameters }: ReportSelector) =>
  selectorsMap.get(type)?.isUnset?.(parameters ?? {}) ?? false;

/** For the filters button. What only shows or hides another one filters nothing by itself. */
function countEnabledSelectors(selectors: Selectors) {
  const shown = getSelectorsForRenderingOnUI(selectors);
  const controllers = new Set(shown.map(getVisibilitySelectorName));
  return shown
    .filter((selector) => hasEditor(selector) && !controllers.has(selector.name))
    .filter((selector) => !isUnset(selector))
    .reduce((sum, selector) => sum + count(selector), 0);
}

/** Whether the header shows a pill for it: one that another one controls is edited in the panel only. */
const isPillWanted = (selector: ReportSelector) =>
  isDrawnByTable(selector.type) &&
  (isTogglePill(selector) || !(hasVisibilitySelector(selector) || isEmptySelectorPill(selector)));

/** How the parameters of a report are shown, sorted, counted and locked. Nothing here draws. */
export const SelectorsRules = {
  getSelectorsForRenderingOnUI,
  sortSelectors,
  getSortedVisibleSelectors,
  countEnabledSelectors,
  hasEditor,
  isPillWanted,
  isDrawnByTable,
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

/** Whether another parameter locks this one. */
export function isSelectorDisabled(selector: ReportSelector, selectors: readonly ReportSelector[]) {
  const name = getDisabledParamName(selector);
  const controller = getDisabledSelector(selector, indexByName(selectors));
  if (!name || !controller) return false;
  const key = extractId(name, readText(controller.options?.param_name_pattern));
  return readFlag(controller.parameters?.[key]);
}

/** "Show_12" fits "Show_{id}", and the controller knows it as "12". */
function extractId(name: string, pattern: string) {
  const [before, after] = pattern.split('{id}');
  if (before === undefined || after === undefined) return name;
  const isFitting = name.startsWith(before) && name.endsWith(after);
  return isFitting && name.length >= before.length + after.length
    ? name.slice(before.length, name.length - after.length)
    : name;
}
