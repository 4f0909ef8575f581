import { localize } from '@tovu/i18n';
import { type ComponentType, lazy, Suspense, useState } from 'react';
import { loadPart } from '../../runtime/loaders/loadPart';
import { Spinner } from '../display/Spinner';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { FailureNotice } from '../messages/FailureNotice';
import type { ReportBasedLookupEntryProps } from './common/reportContract';
import '../messages/texts';
import './texts';

/** The report of lookups, filled in at the start. It is loaded when somebody browses. */
export const reportLookupSlot: {
  load?: () => Promise<{ default: Report }>;
} = {};

type Report = ComponentType<ReportBasedLookupEntryProps>;
/** Once it is loaded it is drawn at once: who waits for it anew sees the spinner for a moment at least. */
const loaded = new WeakMap<() => unknown, Report>();

function getReport() {
  const { load } = reportLookupSlot;
  if (!load) return undefined;
  const loadOnce = async () => {
    const part = await loadPart(load());
    loaded.set(load, part.default);
    return part;
  };
  return loaded.get(load) ?? lazy(loadOnce);
}

/** The rows of a report, to choose from. What went wrong can be tried again. */
export function LookupReportOnDemand(props: ReportBasedLookupEntryProps) {
  const [tries, setTries] = useState(0);
  return (
    <ErrorBoundary
      key={tries}
      renderError={() => (
        <FailureNotice onTryAgain={() => setTries(tries + 1)}>
          {localize('core.unableToProcessRequest')}
        </FailureNotice>
      )}
    >
      <LoadedReport {...props} />
    </ErrorBoundary>
  );
}

function LoadedReport(props: ReportBasedLookupEntryProps) {
  const [Report] = useState(() => getReport());
  return (
    Report && (
      <Suspense fallback={<Spinner />}>
        <Report {...props} />
      </Suspense>
    )
  );
}
