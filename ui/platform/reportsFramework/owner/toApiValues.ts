/*
 * Translates the state of a report into the values that its parts receive. Keys listed in
 * `SHARED_STATE` keep their names, others are renamed, and some are computed from both state and
 * props. It changes neither of them, so it can be called at each drawing.
 */
import {
  type ReportApiInputProps,
  type ReportApiValues,
  SHARED_STATE,
} from '../api/ReportApiProps';
import { hasChanges, pickKeys } from '../model/changes/changeTracking';
import { postProcessSavedSettings } from '../model/changes/viewChanges';
import { ReportLoadingState, type ReportState } from '../model/ReportState';
import { hasSelectedRows } from '../model/selection/rowSelection';
import { getRowSelectionSettings } from './stateChanges';

/** What the parts of a report get of its state. */
export function toApiValues(state: ReportState, props: ReportApiInputProps): ReportApiValues {
  const { mode } = getRowSelectionSettings(props);
  // Where the page sets a chart's view mode or a title, that wins over the state; an empty title
  // falls through to the next one. Export is disabled in every loading state but `LOADED`, even if
  // the state's own flag is false.
  return {
    ...pickKeys(state, SHARED_STATE),
    pagingSettings: state.paging,
    selectedFields: state.fields,
    viewMode: props.singleChartModeSettings?.viewMode ?? state.view_mode,
    reportViewName: state.name,
    customFilter: state.custom_filter,
    isChartable: state.chartable,
    isGroupingAllowed: state.groupable,
    isExtraFontSizeAllowed: state.extra_font_size,
    extraExportSettings: state.extra_settings,
    isRowActionsEnabled: state.show_actions_menu,
    maxChartsPerReport: state.max_charts_per_report,
    reportTableHeightPercent: state.report_height,

    reportTitle: props.reportTitle || state.reportTitle || undefined,
    isModified: hasChanges(state),
    hasSelectedRows: hasSelectedRows(state),
    isExportDisabled:
      Boolean(state.isExportDisabled) || state.loadingState !== ReportLoadingState.LOADED,
    cellConverterTypesUsed: state.__metadata.cellConvertersTypes,
    reportRowSelectionMode: mode,
    savedSettings: postProcessSavedSettings(state),
    canSaveSetting: Boolean(state.currentSettingsLinks?.create),
    canExplore: state.insightExplorer,
  };
}
