/*
 * Offers the export of a report and the extra settings for it, and loads the code of either popup
 * when its action is triggered. The export popup is a component: the trigger stores the loaded
 * code in a module variable and calls onOpen, and ExportPopup then renders from that variable and
 * the current state. The settings popup is instead handed to ViewPopupService with values read at
 * that moment. Both actions share one check of whether the report can be exported.
 */
import { localize } from '@tovu/i18n';
import { openPart } from '../../../components/popups/openPart';
import { PopupPortal } from '../../../components/popups/PopupPortal';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { useOwnedReport, useReport } from '../../api/useReport';
import { ReportLoadingState, type ReportState } from '../../model/ReportState';
import { type ActionPopupState, createAction } from './ReportAction';
import '../texts';

/**
 * An empty list of export types has length 0 and so counts as not exportable, just like a missing
 * list or missing access data.
 */
const isExportAvailable = ({ exportSettings, access }: ReportState) =>
  Boolean(
    exportSettings.exportable && access?.export_enabled && exportSettings.export_types?.length,
  );

/**
 * Wrapped in a function so that loading starts with the trigger and not with this module.
 */
const loadPopup = () => import('../../popups/export/ExportReportPopupContainer');
/** The code of the export popup, once it has been loaded. */
let popupPart: Awaited<ReturnType<typeof loadPopup>> | undefined;

export const exportReportAction = createAction({
  id: 'EXPORT_REPORT',
  labelKey: 'core.export',
  isVisible: ({ getState }) => isExportAvailable(getState()),
  isDisabled({ getState }) {
    // A missing isExportDisabled doesn't block the export, but a loading state other than LOADED
    // does, be it a running or a prevented load.
    const { isExportDisabled, loadingState } = getState();
    return Boolean(isExportDisabled) || loadingState !== ReportLoadingState.LOADED;
  },
  triggerAction: (_report, popup) =>
    openPart(loadPopup(), (part) => {
      // Has to be set before onOpen: ExportPopup renders nothing while this is empty, and setting
      // a module variable doesn't make React render again.
      popupPart = part;
      popup?.onOpen();
    }),
  Popup: ExportPopup,
});

/** The popup that exports a report. It follows changes of the report while it is open. */
function ExportPopup({ isOpened, onClose }: ActionPopupState) {
  const { actions, reportContext } = useOwnedReport();
  const state = useReport((newest) => newest);
  // Stands after the hooks, which React needs in the same order in each render. The second check
  // also takes an open popup away once the report can no longer be exported.
  if (!popupPart || !isExportAvailable(state)) return null;
  const { ExportReportPopupContainer } = popupPart;
  return (
    <PopupPortal id="EXPORT_REPORT" isOpened={isOpened} onClose={onClose}>
      <ExportReportPopupContainer
        columns={state.columns}
        extraExportSettings={state.extra_settings}
        exportSettings={state.exportSettings}
        groupsCount={state.groups?.length ?? 0}
        isColumnBased={state.isColumnBased}
        showCustomSettings={state.showCustomSettings}
        isExtraFontSizeAllowed={state.extra_font_size}
        isDeliverToEnabled={Boolean(state.access?.deliver_to_enabled && state.isDeliverable)}
        onApplyExtraSettings={actions.onApplyExtraSettings}
        onRunPreExport={actions.onLoadExportAssets}
        onDeliverCompleted={() => {
          reportContext.clearInlineMessages();
          reportContext.showSuccess(localize('reports.deliverToSuccessMessage'));
        }}
      />
    </PopupPortal>
  );
}

export const exportSettingsAction = createAction({
  id: 'EXPORT_SETTINGS',
  labelKey: 'reports.exportSettings',
  isVisible({ getState }) {
    const state = getState();
    return Boolean(state.isColumnBased && state.showCustomSettings) && isExportAvailable(state);
  },
  triggerAction: ({ getState, getHost, actions }) =>
    openPart(
      import('../../popups/exportSettings/ExportExtraSettingsPopupContainer'),
      ({ ExportExtraSettingsPopupContainer }) => {
        // Read after the code has loaded, so the popup starts with the newest settings.
        const { columns, extra_settings, extra_font_size } = getState();
        ViewPopupService.showPopup({
          id: `${getHost().uniqueReportInstanceId}_EXPORT_SETTINGS`,
          componentElement: (
            <ExportExtraSettingsPopupContainer
              columns={columns}
              extraExportSettings={extra_settings}
              isExtraFontSizeAllowed={extra_font_size}
              onApplyExtraSettings={actions.onApplyExtraSettings}
            />
          ),
        });
      },
    ),
});
