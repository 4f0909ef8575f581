/*
 * Shows a share popup with a link that opens the report in a certain view. If the user can save
 * the current view, a popup for its permissions comes first and calls back with the view to link
 * to; otherwise the link to the current view is shown at once. The link is the current route with
 * the id of the view in its query.
 */
import { localize } from '@tovu/i18n';
import { openPart } from '../../../components/popups/openPart';
import { Router } from '../../../core/router/Router';
import { splitQuery } from '../../../core/router/routes';
import { encodeQueryParams, makeAppLink, parseQueryString } from '../../../core/text/urlUtils';
import { getReportTitle } from '../../api/getReportTitle';
import type { OwnedReport } from '../../api/useReport';
import { SYSTEM_DEFAULT_VIEW_ID } from '../../model/reportConstants';
import { canSaveView } from '../../model/savedSettingRights';
import { createAction } from './ReportAction';
import '../texts';

/**
 * The little that a link needs to know of a view. Both the report's state and the answer of the
 * permissions popup can supply it.
 */
interface LinkedView {
  settingsId: number;
  name?: string;
}

export const shareLinkAction = createAction({
  id: 'SHARE_LINK_TO_REPORT',
  labelKey: 'reports.shareLink',
  trackingId: '8016ff16-19ae-437b-9460-5e3939845ab0',
  isVisible: ({ getHost }) => !getHost().isEmbeddedReport,
  triggerAction(report) {
    const state = report.getState();
    // The state itself serves as the view here, since it has the settings id and the name.
    if (!canSaveView(state)) showLink(report, state);
    else {
      void openPart(
        import('../../popups/sharing/showSharePermissionsPopup'),
        ({ showSharePermissionsPopup }) =>
          showSharePermissionsPopup(report, ({ settingsId, settingsName }) =>
            showLink(report, { settingsId, name: settingsName }),
          ),
      );
    }
  },
});

/**
 * The second pair of parentheses calls the function that openSharePopup returns, which is what
 * shows the popup.
 */
const showLink = (report: OwnedReport, view: LinkedView) =>
  void openPart(import('../../../components/share/ShareButton'), ({ ShareButton }) =>
    ShareButton.openSharePopup([describePage(getReportTitle(report), view)])(),
  );

/** Describes a link that opens the report with this view. */
function describePage(reportTitle = '', { settingsId, name = '' }: LinkedView) {
  // The system default view is linked by the bare route and has a description without a view name.
  const isDefault = settingsId === SYSTEM_DEFAULT_VIEW_ID;
  const route = Router.getFullPath();
  return {
    link: makeAppLink(isDefault ? route : withView(route, settingsId)),
    description: isDefault
      ? localize('reports.sharePopupSystemDefaultViewDescription', [reportTitle])
      : localize('reports.sharePopupViewDescription', [name, reportTitle]),
    qrTitle: reportTitle,
  };
}

/**
 * The id is spread in last, so it replaces one that the route already has:
 * people?tab=2&settingsId=7 with the id 9 becomes people?tab=2&settingsId=9. The slice drops the
 * question mark at the start of the query, which the template adds again.
 */
function withView(route: string, settingsId: number) {
  const [path, query] = splitQuery(route);
  return `${path}?${encodeQueryParams({ ...parseQueryString(query.slice(1)), settingsId }, true)}`;
}
