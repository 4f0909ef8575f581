import { type ComponentType, lazy, Suspense, useState } from 'react';
import { Spinner } from '../display/Spinner';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import type { ReportBasedLookupEntryProps } from './common/reportContract';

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
    const part = await load();
    loaded.set(load, part.default);
    return part;
  };
  return loaded.get(load) ?? lazy(loadOnce);
}

/** The rows of a report, to choose from. */
export function ReportBasedLookupEntry(props: ReportBasedLookupEntryProps) {
  const [Report] = useState(() => getReport());
  if (!Report) return null;
  return (
    <ErrorBoundary>
      <Suspense fallback={<Spinner />}>
        <Report {...props} />
      </Suspense>
    </ErrorBoundary>
  );
}
