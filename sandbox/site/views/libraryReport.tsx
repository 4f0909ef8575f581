import { ReportWrapper } from '../../../ui/platform/reportsFramework/report/ReportWrapper';
import { LibraryReport } from '../pages/reports/LibraryReport';
import { sitePage } from './sitePage';

/** The view for a single report, whose name is the last part of the address. */
export async function openReport(name: string) {
  // Waits for the report's code, and ignores a failure, which the report itself shows.
  await ReportWrapper.preload().catch(() => {});
  return { [name]: sitePage(<LibraryReport id={name.toUpperCase()} />) };
}
