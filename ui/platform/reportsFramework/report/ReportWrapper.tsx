import { Spinner } from '../../components/display/Spinner';
import { PartFailure } from '../../components/messages/PartFailure';
import { isMobile } from '../../core/dom/domUtils';
import { onDemand } from '../../core/react/onDemand';
import { isMobileLayout } from '../../core/shell/isMobileLayout';
import { loadPart } from '../../runtime/loaders/loadPart';
import { GridTable, NarrowTable } from './parts/reportTables';
import type { ReportProps } from './ReportProps';

/** Loaded when the first report is rendered, or ahead by a page that will have one. */
export const ReportWrapper = onDemand<ReportProps>(
  async () => {
    const table = isMobileLayout() || isMobile() ? NarrowTable : GridTable;
    const [{ Report }] = await Promise.all([
      loadPart(import('./Report')),
      // The report tells of a failure, and offers another try.
      table.preload().catch(console.error),
    ]);
    return Report;
  },
  () => <Spinner />,
  PartFailure,
);
