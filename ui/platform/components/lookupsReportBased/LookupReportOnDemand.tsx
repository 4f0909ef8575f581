import { type ComponentType, useState } from 'react';
import { onDemand } from '../../core/react/onDemand';
import { loadPart } from '../../runtime/loaders/loadPart';
import { Spinner } from '../display/Spinner';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { PartFailure } from '../messages/PartFailure';
import type { ReportBasedLookupEntryProps } from './common/reportContract';
import './texts';

/** The report of lookups, filled in at the start. It is loaded when somebody browses. */
export const reportLookupSlot: {
  load?: () => Promise<{ default: Report }>;
} = {};

type Report = ComponentType<ReportBasedLookupEntryProps>;
const reports = new WeakMap<() => unknown, Report>();

function getReport() {
  const { load } = reportLookupSlot;
  if (!load) return undefined;
  const loadNewest = async () => (await loadPart((reportLookupSlot.load ?? load)())).default;
  const report = reports.get(load) ?? onDemand(loadNewest, () => <Spinner />, PartFailure);
  reports.set(load, report);
  return report;
}

/** The rows of a report, to choose from. What went wrong can be tried again. */
export function LookupReportOnDemand(props: ReportBasedLookupEntryProps) {
  const [tries, setTries] = useState(0);
  const [Report] = useState(() => getReport());
  return (
    Report && (
      <ErrorBoundary
        key={tries}
        renderError={() => <PartFailure onRetry={() => setTries(tries + 1)} />}
      >
        <Report {...props} />
      </ErrorBoundary>
    )
  );
}
