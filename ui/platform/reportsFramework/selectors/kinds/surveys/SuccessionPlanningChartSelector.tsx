import { type ReactNode, useState } from 'react';
import type { ReportSelector } from '../../../../services/reports/reportViewRecords';
import { readRecords, readText } from '../../parameterValues';
import { ChartAccountsListSelector } from '../people/ChartAccountsListSelector';
import { SuccessionProfileSelector } from './SuccessionProfileSelector';

interface SuccessionPlanningChartSelectorProps {
  /** Copies of the report's parameters, into which the selected succession profile and employees go. */
  chartSelectors?: readonly ReportSelector[];
  /** Called when the selected employees change, so that the chart's form notices if there are none. */
  onEmptySelectorsCheck?: () => void;
  selectorParams?: { isSingleEmployee?: unknown };
  /** The only prop that is set in a report's filters panel. The others are for the form of a chart. */
  label?: string;
}

/** Parameters of succession charts: the profile, the employees of each profile, the selected employees. */
const KINDS = ['SuccessionProfile', 'EmployeeSuccessionProfile', 'ChartAccountList'];

interface ProfileWithEmployees {
  id: string;
  employees?: { id: string; full_name: string }[];
}

/** Selects a succession profile, and the employees of the profile that a chart shows. */
export function SuccessionPlanningChartSelector({
  chartSelectors = [],
  onEmptySelectorsCheck,
  selectorParams,
}: SuccessionPlanningChartSelectorProps) {
  const [[profiles, employees, accounts]] = useState(() => sortByKind(chartSelectors));
  const [profileId, setProfileId] = useState(() => readText(profiles?.parameters.selectedProfile));
  const chosen = readRecords<ProfileWithEmployees>(employees?.options?.succession_profiles).find(
    ({ id }) => readText(id) === profileId,
  );
  return (
    <ul className="report-filter-selectors width100">
      {profiles && (
        <Entry selector={profiles}>
          <SuccessionProfileSelector
            label={profiles.label}
            options={profiles.options ?? {}}
            parameters={profiles.parameters}
            chartAccountList={accounts}
            onChange={({ id }) => {
              setProfileId(readText(id));
              // Another succession profile clears the selected employees, so the chart's form has to check
              // for them.
              onEmptySelectorsCheck?.();
            }}
          />
        </Entry>
      )}
      {accounts && (
        <Entry selector={accounts}>
          {chosen && (
            <ChartAccountsListSelector
              key={profileId}
              label={accounts.label}
              options={chosen.employees}
              parameters={accounts.parameters}
              selectorParams={selectorParams}
              onEmptySelectorsCheck={onEmptySelectorsCheck}
            />
          )}
        </Entry>
      )}
    </ul>
  );
}

const Entry = ({ selector, children }: { selector: ReportSelector; children: ReactNode }) => (
  <li>
    <div className="title">
      {selector.label}
      <span className="c-chart-form__required-mark" aria-hidden="true">
        *
      </span>
    </div>
    {children}
  </li>
);

function sortByKind(selectors: readonly ReportSelector[]) {
  if (selectors.some(({ name }) => !KINDS.includes(name))) {
    throw new Error('Unsupported selector type');
  }
  return KINDS.map((kind) => selectors.find(({ name }) => name === kind));
}
