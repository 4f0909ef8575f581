/*
 * Declares what a report's actions can read and call, and contains no code that runs. Most members
 * are picked by name from the report API's types, so their types follow any change there. The
 * interface adds the state and the callbacks that are declared only here.
 */
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import type { ReportApiHandlers } from './ReportApiHandlers';
import type { ReportApiObjects, ReportApiProps, ReportApiValues } from './ReportApiProps';

/**
 * An action that needs another API value must have its name added here. A name that
 * `ReportApiValues` doesn't have is a compile error.
 */
type Values = Pick<
  ReportApiValues,
  | 'access'
  | 'canSaveSetting'
  | 'columns'
  | 'currentSettingsLinks'
  | 'customColumnsSettings'
  | 'deliverWithPayrollSettings'
  | 'emailSettings'
  | 'exportSettings'
  | 'extensions'
  | 'extraExportSettings'
  | 'frozenColumnsLimit'
  | 'groups'
  | 'isActiveEmailConfig'
  | 'isAdvancedCustomColumnEnabled'
  | 'isColumnBased'
  | 'isDeliverable'
  | 'isExportDisabled'
  | 'isDeliveryDestinationsSchedulable'
  | 'isExtraFontSizeAllowed'
  | 'isGroupingAllowed'
  | 'isModified'
  | 'isMyCompletedReportsSchedulable'
  | 'isRowActionsEnabled'
  | 'locked'
  | 'owner'
  | 'reportSaveViewWarnings'
  | 'reportTitle'
  | 'reportViewName'
  | 'selectedFields'
  | 'selectors'
  | 'settingsId'
  | 'showCustomSettings'
  | 'sorting'
>;
/**
 * `Pick` keeps optional members optional, so a handler that may be missing in `ReportApiHandlers`
 * may be missing here too.
 */
type Handlers = Pick<
  ReportApiHandlers,
  | 'fieldsProvider'
  | 'onApplyExtraSettings'
  | 'onColumnSettingsChange'
  | 'onLoadExportAssets'
  | 'onGetCurrentSettingsPersisted'
  | 'onReplaceGroups'
  | 'onReportPrint'
  | 'onReset'
  | 'onSaveReportColumnSettings'
  | 'onSaveReportSettings'
  | 'onSaveReportSettingsAndRun'
  | 'onSetIsDeliverWithPayrollEnabled'
  | 'onSortChange'
>;

/** What the actions of a report read. */
export interface ReportActionProps
  extends Values,
    Handlers,
    Pick<ReportApiObjects, 'reportContext'>,
    Pick<
      ReportApiProps,
      'uniqueReportInstanceId' | 'isEmbeddedReport' | 'isRenderMobileVersion' | 'isSingleChartMode'
    > {
  /** The text of the report's key. */
  reportId: string;
  groupsCount: number;
  /**
   * These flags are required, so whoever creates the props must pass `false` explicitly.
   */
  isCompactView: boolean;
  isExecuting: boolean;
  isLoadingPrevented: boolean;
  isBackgroundExportInProcess: boolean;
  isScheduleEnabled: boolean;
  isDeliverWithPayrollEnabled: boolean;
  onApplySelectors: (selectors: ReportSelector[]) => void;
  onShowManageViewsPopup: () => void;
  onShowManageEmailSchedulesPopup: () => void;
  onShowScheduleReportPopup: () => void;
  /** What else stands in the menu where there is no room for it beside. */
  modeSwitcherItems?: readonly MenuItem[];
  modifiers?: string;
}
