import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { readIds, readRecords, readText } from '../../selectors/parameterValues';
import { CHART_SELECTOR_NAMES as NAMES } from '../model/chartConstants';

type Selectors = readonly ReportSelector[];
const find = (selectors: Selectors, name: string) =>
  selectors.find((selector) => selector.name === name);

/** Of a succession chart: the chosen profile, and its employees among the chosen ones. */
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

/** Two texts are the same while the choice is. */
export const describeChoice = (selectors: Selectors) => JSON.stringify(readChoice(selectors));

export function isAnySelectorEmpty(selectors: Selectors) {
  const { profile, accounts } = readChoice(selectors);
  return selectors.length > 0 && (!profile || !accounts.length);
}

/** For a type that tells of one employee. */
export const keepFirstEmployee = (selectors: Selectors) =>
  selectors.map((selector) => {
    if (selector.type !== NAMES.EMPLOYEE) return selector;
    const accounts = readIds(selector.parameters.accounts).slice(0, 1).join(',');
    return { ...selector, parameters: { ...selector.parameters, accounts } };
  });
