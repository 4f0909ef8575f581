import { localize } from '@tovu/i18n';
import { Router } from '../../../core/router/Router';
import { splitQuery } from '../../../core/router/routes';
import { encodeQueryParams, makeAppLink, parseQueryString } from '../../../core/text/urlUtils';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { SYSTEM_DEFAULT_VIEW_ID } from '../../model/reportConstants';
import { openPart } from '../../widgets/openPart';
import { createAction } from './ReportAction';
import '../texts';

type ShareProps = Pick<ReportActionProps, 'reportTitle' | 'reportViewName' | 'settingsId'> &
  Partial<
    Pick<ReportActionProps, 'isEmbeddedReport' | 'isExecuting' | 'isBackgroundExportInProcess'>
  >;

export const shareLinkAction = createAction<ShareProps>({
  id: 'SHARE_LINK_TO_REPORT',
  labelKey: 'reports.shareLink',
  trackingId: '8016ff16-19ae-437b-9460-5e3939845ab0',
  isVisible: ({ isEmbeddedReport }) => !isEmbeddedReport,
  triggerAction: (props) =>
    void openPart(import('../../../components/share/ShareButton'), ({ ShareButton }) =>
      ShareButton.openSharePopup([describePage(props)])(),
    ),
});

/** The page of the report, opened with this view. */
function describePage({ settingsId, reportTitle = '', reportViewName = '' }: ShareProps) {
  const isDefault = settingsId === SYSTEM_DEFAULT_VIEW_ID;
  const route = Router.getFullPath();
  return {
    link: makeAppLink(isDefault ? route : withView(route, settingsId)),
    description: isDefault
      ? localize('reports.sharePopupSystemDefaultViewDescription', [reportTitle])
      : localize('reports.sharePopupViewDescription', [reportViewName, reportTitle]),
    qrTitle: reportTitle,
  };
}

function withView(route: string, settingsId: number) {
  const [path, query] = splitQuery(route);
  return `${path}?${encodeQueryParams({ ...parseQueryString(query.slice(1)), settingsId }, true)}`;
}
