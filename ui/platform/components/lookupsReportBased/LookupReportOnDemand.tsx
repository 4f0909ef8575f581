import { type ComponentType, useState } from 'react';
import { onDemand } from '../../core/react/onDemand';
import { loadPart } from '../../runtime/loaders/loadPart';
import { Spinner } from '../display/Spinner';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { PartFailure } from '../messages/PartFailure';
import type { ReportBasedLookupEntryProps } from './common/reportContract';
import './texts';

/** Loads the code for reports in lookups when a user first opens one. Set when the client starts. */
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

/** A report from which the user selects records. After an error, the user can try again. */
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
