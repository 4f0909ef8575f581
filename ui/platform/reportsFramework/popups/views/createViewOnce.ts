import { createOnce } from '../../../services/createOnce';
import type { ReportViewRequests } from '../../../services/reports/ReportViewRequests';
import { isOwnedByUser } from '../sharing/sharing';

/** Creates one view of a report, and never a second one, even if responses are lost. */
export const createViewOnce = (
  reportKey: string,
  requests: Pick<ReportViewRequests, 'loadAllSavedSettingsForReport'>,
) =>
  createOnce(async () => {
    const { savedSettings } = await requests.loadAllSavedSettingsForReport(reportKey);
    return savedSettings.filter(({ owner }) => !owner || isOwnedByUser(owner));
  });
