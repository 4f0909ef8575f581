import { ReportWrapper } from '../../../ui/platform/reportsFramework/report/ReportWrapper';
import { LibraryReport } from '../pages/reports/LibraryReport';
import { sitePage } from './sitePage';

/** The view of one report, by the last part of its address. */
export function openReport(name: string) {
  // Its table comes beside the view, and tells itself of a failure.
  ReportWrapper.preload().catch(() => {});
  return { [name]: sitePage(<LibraryReport id={name.toUpperCase()} />) };
}
