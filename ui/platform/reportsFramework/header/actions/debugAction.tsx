import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { ReportActionProps } from '../../api/ReportActionProps';
import type { ReportAction } from './ReportAction';
import '../texts';

type DebugProps = Pick<ReportActionProps, 'reportId' | 'settingsId'> &
  Partial<Pick<ReportActionProps, 'access' | 'isLoadingPrevented' | 'isBackgroundExportInProcess'>>;

const BASE_ID = 'DEBUG';

const showQueries = ({ reportId, settingsId }: DebugProps) =>
  openPart(import('../../popups/debug/DebugSqlQueryPopup'), ({ DebugSqlQueryPopup }) =>
    ViewPopupService.showPopup({
      baseId: BASE_ID,
      componentElement: <DebugSqlQueryPopup reportId={reportId} settingsId={settingsId} />,
    }),
  );

const showInfo = ({ reportId }: DebugProps) =>
  openPart(import('../../popups/debug/DebugInfoPopup'), ({ DebugInfoPopup }) =>
    ViewPopupService.showPopup({
      baseId: BASE_ID,
      componentElement: <DebugInfoPopup reportId={reportId} />,
    }),
  );

const buildEntry = (key: string, labelKey: string, onClick: () => void): MenuItem => {
  const label = localize(labelKey);
  return {
    component: StyledButton,
    props: { key, label, ariaLabel: label, noPresetStyles: true, onClick },
  };
};

/** How the service runs the report. It can be looked at while the report is at work. */
export const debugAction: ReportAction<DebugProps> = {
  isVisible: ({ access }) =>
    Boolean(access?.debug_information_available || access?.debug_queries_available),
  isDisabled: ({ isLoadingPrevented, isBackgroundExportInProcess }) =>
    Boolean(isLoadingPrevented || isBackgroundExportInProcess),
  /** Only the entries below it open something. */
  triggerAction() {},
  buildItem(props) {
    if (!debugAction.isVisible?.(props)) return undefined;
    const label = localize('reports.debug');
    const hasQueries = props.access?.debug_queries_available;
    return {
      component: StyledButton,
      props: {
        key: 'debug',
        label,
        ariaLabel: label,
        noPresetStyles: true,
        disabled: debugAction.isDisabled(props),
      },
      children: [
        ...(hasQueries
          ? [buildEntry('sqlQuery', 'reports.sqlQuery', () => void showQueries(props))]
          : []),
        buildEntry('info', 'core.info', () => void showInfo(props)),
      ],
    };
  },
};
