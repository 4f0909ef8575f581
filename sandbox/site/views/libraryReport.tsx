import { ReportWrapper } from '../../../ui/platform/reportsFramework/report/ReportWrapper';
import { LibraryReport } from '../pages/reports/LibraryReport';
import { sitePage } from './sitePage';

/** The view of one report, by the last part of its address. */
export async function openReport(name: string) {
  // Its files have come with the page. The report tells of a failure.
  await ReportWrapper.preload().catch(() => {});
  return { [name]: sitePage(<LibraryReport id={name.toUpperCase()} />) };
}
