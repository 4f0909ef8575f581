/*
 * Shows a report of one employee's hours in two stages: first the report's code is loaded, then
 * the report itself is set up inside `ReportPlace`. Both stages get the same placeholder, so the
 * look doesn't change between them. The placeholder and the report each follow the mobile
 * breakpoint.
 */
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { Loaded } from '../../parts/Loaded';
import { ReportPlace } from '../../parts/ReportPlace';
import { Bar, Waiting } from '../../parts/Waiting';
import { WaitingTable } from '../../parts/WaitingTable';
import './HoursSection.css';

/**
 * Stands outside the component, so `Loaded` gets the same function on every render. The import
 * starts only when this function is called.
 */
const loadReport = () =>
  loadPart(import('../../../../ui/platform/reportsFramework/report/InlineReport'));

/** The placeholder of the report about an employee's hours. */
const WaitingHours = () => (
  <Waiting className="site-waiting-hours">
    {[200, 108, 60].map((width) => (
      <Bar key={width} kind="button" width={width} />
    ))}
    <Bar kind="pill" width={180} />
    <WaitingTable columns={useIsMobileBreakpoint() ? [2, 1] : [2, 1, 1, 2, 2, 2, 3]} rows={13} />
  </Waiting>
);

/** An employee's hours, day by day. The rest of the page doesn't wait for this report. */
export function HoursSection({ accountId }: { accountId: number }) {
  const isNarrow = useIsMobileBreakpoint();
  // The key on `ReportPlace` mounts a new report for another `accountId`, while the code loaded by
  // the outer `Loaded` can stay.
  return (
    <Loaded load={loadReport} skeleton={<WaitingHours />}>
      {({ InlineReport }) => (
        <ReportPlace key={accountId} skeleton={<WaitingHours />}>
          <InlineReport
            reportURI="/time/hours/PersonHours"
            parameters={{ AccountId: accountId }}
            isRenderMobileVersion={isNarrow}
          />
        </ReportPlace>
      )}
    </Loaded>
  );
}
