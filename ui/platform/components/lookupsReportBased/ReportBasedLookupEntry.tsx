import { type ComponentType, lazy, Suspense, useState } from 'react';
import { Spinner } from '../display/Spinner';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import type { ReportBasedLookupEntryProps } from './common/reportContract';

/** The report of lookups, filled in at the start. It is loaded when somebody browses. */
export const reportLookupSlot: {
  load?: () => Promise<{ default: ComponentType<ReportBasedLookupEntryProps> }>;
} = {};

/** The rows of a report, to choose from. */
export function ReportBasedLookupEntry(props: ReportBasedLookupEntryProps) {
  const [Report] = useState(() => reportLookupSlot.load && lazy(reportLookupSlot.load));
  if (!Report) return null;
  return (
    <ErrorBoundary>
      <Suspense fallback={<Spinner />}>
        <Report {...props} />
      </Suspense>
    </ErrorBoundary>
  );
}
