import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { CHART_SELECTOR_NAMES } from '../model/chartConstants';
import type { ChartSelectorDto } from '../model/chartRecords';

const { EMPLOYEE_SUCCESSION_PROFILE, SUCCESSION_PROFILE } = CHART_SELECTOR_NAMES;

/** The form's fields for a chart's succession profile and employees, with the report's latest options. */
export function prepareChartSelectors(
  own: readonly ChartSelectorDto[] | null | undefined,
  ofReport: readonly ReportSelector[] = [],
): ReportSelector[] {
  if (!own?.length) return [];
  const find = (name: string) => ofReport.find((selector) => selector.name === name);
  const profiles = find(EMPLOYEE_SUCCESSION_PROFILE);
  const chosen = own
    .filter(({ name }) => name !== EMPLOYEE_SUCCESSION_PROFILE)
    .map((selector) => {
      const offered = find(selector.name);
      const options = selector.name === SUCCESSION_PROFILE && offered?.options;
      const label = selector.label || offered?.label;
      return { ...selector, label, ...(options && { options }) };
    });
  // Copied, since the form writes the selected employees into these records.
  return structuredClone([...chosen, ...(profiles ? [profiles] : [])]) as ReportSelector[];
}
