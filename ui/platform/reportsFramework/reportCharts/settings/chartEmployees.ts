import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { readIds, readRecords, readText } from '../../selectors/parameterValues';
import { CHART_SELECTOR_NAMES as NAMES } from '../model/chartConstants';

type Selectors = readonly ReportSelector[];
const find = (selectors: Selectors, name: string) =>
  selectors.find((selector) => selector.name === name);

/** The user's choice in a succession chart: the profile, and the selected employees who belong to it. */
function readChoice(selectors: Selectors) {
  const profile = readText(find(selectors, NAMES.SUCCESSION_PROFILE)?.parameters.selectedProfile);
  const accounts = readIds(find(selectors, NAMES.EMPLOYEE)?.parameters.accounts);
  const profiles = find(selectors, NAMES.EMPLOYEE_SUCCESSION_PROFILE)?.options?.succession_profiles;
  const employees = readRecords<{ id?: unknown; employees?: { id?: unknown }[] }>(profiles)
    .filter(({ id }) => readText(id) === profile)
    .flatMap((entry) => entry.employees ?? []);
  const available = new Set(employees.map(({ id }) => readText(id)));
  return { profile, accounts: accounts.filter((id) => available.has(id)) };
}

/** A text that changes only when another profile or other employees are selected. */
export const describeChoice = (selectors: Selectors) => JSON.stringify(readChoice(selectors));

export function isAnySelectorEmpty(selectors: Selectors) {
  const { profile, accounts } = readChoice(selectors);
  return selectors.length > 0 && (!profile || !accounts.length);
}

/** Removes all selected employees but the first, for chart types that show a single employee. */
export const keepFirstEmployee = (selectors: Selectors) =>
  selectors.map((selector) => {
    if (selector.type !== NAMES.EMPLOYEE) return selector;
    const accounts = readIds(selector.parameters.accounts).slice(0, 1).join(',');
    return { ...selector, parameters: { ...selector.parameters, accounts } };
  });
