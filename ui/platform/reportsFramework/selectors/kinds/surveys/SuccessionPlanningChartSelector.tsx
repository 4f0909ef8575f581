import { type ReactNode, useState } from 'react';
import type { ReportSelector } from '../../../../services/reports/reportViewRecords';
import { readRecords, readText } from '../../parameterValues';
import { ChartAccountsListSelector } from '../people/ChartAccountsListSelector';
import { SuccessionProfileSelector } from './SuccessionProfileSelector';

interface SuccessionPlanningChartSelectorProps {
  /** A copy of the report's selectors. The selected profile and employees are written into it. */
  chartSelectors?: readonly ReportSelector[];
  /** Called after each change of the chosen employees. */
  onEmptySelectorsCheck?: () => void;
  selectorParams?: { isSingleEmployee?: unknown };
  /** The only prop that is set when the selector is in a filters panel, where there is no chart. */
  label?: string;
}

/** The names of the selectors for the profiles, the profile's employees, and those in the chart. */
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
              // Notifies the chart form, since the employees of the previous profile are no longer selected.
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
