/*
 * Cuts a report down to the props that its header takes. One constant list of names drives both
 * the type and the value: `ReportHeaderProps` is derived from the list with `Pick`, and
 * `pickHeaderProps` copies the same names at runtime, so the two can't drift apart. `as const`
 * keeps the names as literals for `Pick`, and `satisfies` rejects a name that `HeaderSource`
 * doesn't declare. To pass another prop to the header, declare it in the source type and add its
 * name to the list.
 */
import type { BackFallback } from '../../core/navigators/BackButtonService';
import type { ReportApiProps } from '../api/ReportApiProps';
import type { ReportResizeObserver } from '../api/ReportResizeObserver';
import type { ShowFiltersPanel } from '../api/ShowFiltersPanel';
import type { ReportNavigationView } from '../model/reportRecords';
import type { ReportModeProps } from './modeSwitcherItems';

/** What a report has for its head: its state, how to change it, and what the layers around it say. */
interface HeaderSource extends ReportApiProps, Omit<ReportModeProps, keyof ReportApiProps> {
  title?: string;
  isShowReportTitle?: boolean;
  isShowFullScreenButton?: boolean;
  hasCompactLayoutContentTopIndent?: boolean;
  /**
   * With `null`, as with no value, `ReportBackButton` draws nothing.
   */
  onBack?: BackFallback | null;
  onViewChange?: (view: ReportNavigationView) => void;
  resizeObserver?: ReportResizeObserver;
  /**
   * Required, unlike the optional flags above: a caller that leaves it out doesn't compile, so the
   * choice of layout is always made explicitly.
   */
  isCompactView: boolean;
  onShowFiltersPanel: ShowFiltersPanel;
}

/** Nothing of the rows is among them, nor of those that are ticked: with each tick, the head stays as it is. */
const HEADER_PROPS = [
  'additionalFields',
  'parameters',
  'canExplore',
  'templates',
  'onGetIsDirtyOrFilterChanged',
  'onCustomNavigateWithDirtyCheck',
  'access',
  'canSaveSetting',
  'chartSettings',
  'columns',
  'completedExportMessage',
  'currentSettingsLinks',
  'customColumnsSettings',
  'customFilter',
  'deliverWithPayrollSettings',
  'displayTimeStamp',
  'emailSettings',
  'exportSettings',
  'extensions',
  'extraExportSettings',
  'filters',
  'frozenColumnsLimit',
  'groups',
  'hasCompactLayoutContentTopIndent',
  'inlineMessages',
  'inProgressExportsMessages',
  'isActiveEmailConfig',
  'isAdvancedCustomColumnEnabled',
  'isChartable',
  'isColumnBased',
  'isCompactView',
  'isDeliverable',
  'isDeliveryDestinationsSchedulable',
  'isDisplayModeSwitcher',
  'isDisplaySavedViewsSwitcher',
  'isDisplayViewSubViewSwitcher',
  'isEmbeddedReport',
  'isExportDisabled',
  'isExtraFontSizeAllowed',
  'isGroupingAllowed',
  'isModified',
  'isMyCompletedReportsSchedulable',
  'isRenderMobileVersion',
  'isRowActionsEnabled',
  'isShowFullScreenButton',
  'isShowReportTitle',
  'isSingleChartMode',
  'loadingState',
  'locked',
  'navigationStructure',
  'owner',
  'reportAIAgentId',
  'reportContext',
  'reportKey',
  'reportSaveViewWarnings',
  'reportTitle',
  'reportViewName',
  'resizeObserver',
  'savedSettings',
  'schedule',
  'selectedChartId',
  'selectedFields',
  'selectors',
  'settingsId',
  'showCustomSettings',
  'sorting',
  'title',
  'uniqueReportInstanceId',
  'viewMode',
  'onActiveEmailConfigChange',
  'onSaveScheduleSettings',
  'fieldsProvider',
  'onApplyExtraSettings',
  'onApplyGlobalFilters',
  'onBack',
  'onChangeCustomFilterToggle',
  'onShowFiltersPanel',
  'onChangeReportDataDensity',
  'onChangeReportDataMode',
  'onColumnSettingsChange',
  'onGetCurrentSettingsPersisted',
  'onLoadExportAssets',
  'onOpenSavedSettingsById',
  'onMarkViewAsDeleted',
  'onPersistReportViewAttributes',
  'onRemoveCompletedExportMessage',
  'onRemoveInProgressExportsMessages',
  'onRemoveMessage',
  'onReplaceGroups',
  'onReportPrint',
  'onReset',
  'onRunReportView',
  'onSavedSettingsListUpdated',
  'onSaveReportColumnSettings',
  'onSaveReportSettings',
  'onSaveReportSettingsAndRun',
  'onSetIsDeliverWithPayrollEnabled',
  'onShowCreateChartPanel',
  'onSingleChartChange',
  'onSortChange',
  'onViewChange',
] as const satisfies (keyof HeaderSource)[];

/**
 * `hasData` isn't in the list, so `pickHeaderProps` doesn't copy it, and it has to be passed
 * separately. A listed name that the report lacks still becomes a key with the value `undefined`.
 * Spreading the picked props over defaults therefore overwrites them: `{ title: 'Hours', ...picked
 * }` ends up without a title if the report has none.
 */
export type ReportHeaderProps = Pick<HeaderSource, (typeof HEADER_PROPS)[number]> & {
  /** There are rows. */
  hasData?: boolean;
};

/** What the head of a report takes of all that the report has. */
export const pickHeaderProps = (report: HeaderSource) =>
  Object.fromEntries(HEADER_PROPS.map((name) => [name, report[name]])) as ReportHeaderProps;
