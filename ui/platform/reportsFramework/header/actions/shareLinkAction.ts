import { localize } from '@tovu/i18n';
import { openPart } from '../../../components/popups/openPart';
import { Router } from '../../../core/router/Router';
import { splitQuery } from '../../../core/router/routes';
import { encodeQueryParams, makeAppLink, parseQueryString } from '../../../core/text/urlUtils';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { SYSTEM_DEFAULT_VIEW_ID } from '../../model/reportConstants';
import { canSaveView } from '../../model/savedSettingRights';
import type { SharePermissionsOptions } from '../../popups/sharing/showSharePermissionsPopup';
import { type ActionProps, createAction } from './ReportAction';
import '../texts';

type LinkProps = Pick<ReportActionProps, 'reportTitle' | 'reportViewName' | 'settingsId'>;
type ShareProps = LinkProps &
  SharePermissionsOptions &
  ActionProps<'currentSettingsLinks' | 'locked', 'isEmbeddedReport'>;

export const shareLinkAction = createAction<ShareProps>({
  id: 'SHARE_LINK_TO_REPORT',
  labelKey: 'reports.shareLink',
  trackingId: '8016ff16-19ae-437b-9460-5e3939845ab0',
  isVisible: ({ isEmbeddedReport }) => !isEmbeddedReport,
  triggerAction(props) {
    if (!canSaveView(props)) showLink(props);
    else {
      void openPart(
        import('../../popups/sharing/showSharePermissionsPopup'),
        ({ showSharePermissionsPopup }) =>
          showSharePermissionsPopup(props, ({ settingsId, settingsName }) =>
            showLink({ ...props, settingsId, reportViewName: settingsName }),
          ),
      );
    }
  },
});

const showLink = (props: LinkProps) =>
  void openPart(import('../../../components/share/ShareButton'), ({ ShareButton }) =>
    ShareButton.openSharePopup([describePage(props)])(),
  );

/** The page of the report, opened with this view. */
function describePage({ settingsId, reportTitle = '', reportViewName = '' }: LinkProps) {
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
