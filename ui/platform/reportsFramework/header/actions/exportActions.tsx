import { localize } from '@tovu/i18n';
import { openPart } from '../../../components/popups/openPart';
import { PopupPortal } from '../../../components/popups/PopupPortal';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { type ActionProps, createAction } from './ReportAction';
import '../texts';

type Rights = Partial<Pick<ReportActionProps, 'exportSettings' | 'access'>>;

const isExportAvailable = ({ exportSettings, access }: Rights) =>
  Boolean(
    exportSettings?.exportable && access?.export_enabled && exportSettings.export_types?.length,
  );

const loadPopup = () => import('../../popups/export/ExportReportPopupContainer');
/** There once somebody has opened it. */
let popupPart: Awaited<ReturnType<typeof loadPopup>> | undefined;

type ExportProps = ActionProps<
  | 'access'
  | 'columns'
  | 'exportSettings'
  | 'extraExportSettings'
  | 'groupsCount'
  | 'isColumnBased'
  | 'isDeliverable'
  | 'isExportDisabled'
  | 'isExtraFontSizeAllowed'
  | 'onApplyExtraSettings'
  | 'onLoadExportAssets'
  | 'reportContext'
  | 'showCustomSettings'
>;

/** Its popup stays in step with the report, which changes while the popup is open. */
export const exportReportAction = createAction<ExportProps>({
  id: 'EXPORT_REPORT',
  labelKey: 'core.export',
  isVisible: isExportAvailable,
  isDisabled: ({ isExportDisabled }) => Boolean(isExportDisabled),
  triggerAction: (_props, popup) =>
    openPart(loadPopup(), (part) => {
      popupPart = part;
      popup?.onOpen();
    }),
  buildPortal(props, { isOpened, onClose }) {
    if (!popupPart || !isExportAvailable(props)) return undefined;
    const { ExportReportPopupContainer } = popupPart;
    const { onLoadExportAssets, reportContext, access, isDeliverable, ...report } = props;
    return (
      <PopupPortal id="EXPORT_REPORT" isOpened={isOpened} onClose={onClose}>
        <ExportReportPopupContainer
          columns={report.columns}
          extraExportSettings={report.extraExportSettings}
          exportSettings={report.exportSettings}
          groupsCount={report.groupsCount}
          isColumnBased={report.isColumnBased}
          showCustomSettings={report.showCustomSettings}
          isExtraFontSizeAllowed={report.isExtraFontSizeAllowed}
          isDeliverToEnabled={Boolean(access?.deliver_to_enabled && isDeliverable)}
          onApplyExtraSettings={report.onApplyExtraSettings}
          onRunPreExport={onLoadExportAssets}
          onDeliverCompleted={() => {
            reportContext.clearInlineMessages();
            reportContext.showSuccess(localize('reports.deliverToSuccessMessage'));
          }}
        />
      </PopupPortal>
    );
  },
});

type SettingsProps = ActionProps<
  | 'columns'
  | 'extraExportSettings'
  | 'isExtraFontSizeAllowed'
  | 'onApplyExtraSettings'
  | 'uniqueReportInstanceId',
  'isColumnBased' | 'showCustomSettings' | keyof Rights
>;

export const exportSettingsAction = createAction<SettingsProps>({
  id: 'EXPORT_SETTINGS',
  labelKey: 'reports.exportSettings',
  isVisible: ({ isColumnBased, showCustomSettings, ...rights }) =>
    Boolean(isColumnBased && showCustomSettings) && isExportAvailable(rights),
  triggerAction: ({ uniqueReportInstanceId, columns, ...report }) =>
    openPart(
      import('../../popups/exportSettings/ExportExtraSettingsPopupContainer'),
      ({ ExportExtraSettingsPopupContainer }) =>
        ViewPopupService.showPopup({
          id: `${uniqueReportInstanceId}_EXPORT_SETTINGS`,
          componentElement: (
            <ExportExtraSettingsPopupContainer
              columns={columns}
              extraExportSettings={report.extraExportSettings}
              isExtraFontSizeAllowed={report.isExtraFontSizeAllowed}
              onApplyExtraSettings={report.onApplyExtraSettings}
            />
          ),
        }),
    ),
});
