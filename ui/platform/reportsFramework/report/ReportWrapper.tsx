import { Spinner } from '../../components/display/Spinner';
import { PartFailure } from '../../components/messages/PartFailure';
import { isMobile } from '../../core/dom/domUtils';
import { onDemand } from '../../core/react/onDemand';
import { isMobileLayout } from '../../core/shell/isMobileLayout';
import { loadPart } from '../../runtime/loaders/loadPart';
import { GridTable, NarrowTable } from './parts/reportTables';
import type { ReportProps } from './ReportProps';

/** A report. Its code loads with the first report, or earlier if a page knows that it will have one. */
export const ReportWrapper = onDemand<ReportProps>(
  async () => {
    const table = isMobileLayout() || isMobile() ? NarrowTable : GridTable;
    const [{ Report }] = await Promise.all([
      loadPart(import('./Report')),
      // Only logs a failure to load the table's code: the report itself shows it, with a retry button.
      table.preload().catch(console.error),
    ]);
    return Report;
  },
  () => <Spinner />,
  PartFailure,
);
