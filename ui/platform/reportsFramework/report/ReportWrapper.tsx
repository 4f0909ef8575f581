import { lazy, Suspense } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { isMobileLayout } from '../../core/shell/isMobileLayout';
import { loadPart } from '../../runtime/loaders/loadPart';
import { GridTable, NarrowTable } from './parts/reportTables';
import type { ReportProps } from './ReportProps';

/** Loaded when the first report is rendered. */
const Report = lazy(async () => {
  const table = isMobileLayout() ? NarrowTable : GridTable;
  const [{ Report: loaded }] = await Promise.all([
    loadPart(import('./Report')),
    // The report tells of a failure, and offers another try.
    table.preload().catch(console.error),
  ]);
  return { default: loaded };
});

export const ReportWrapper = (props: ReportProps) => (
  <Suspense fallback={<Spinner />}>
    <Report {...props} />
  </Suspense>
);
