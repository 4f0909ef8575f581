/*
 * Builds the object through which a page controls its report: it opens panels, saves the view,
 * adds columns and handles charts. The functions read the report's state when they are called, not
 * when the object is built, so they work on the view as it is at that moment. Column changes go
 * through the report's own actions and saving through the runner's facade, while the calls that
 * need the chart service import its code first.
 */
import { loadPart } from '../../runtime/loaders/loadPart';
import type { ReportActionsApi } from '../api/ReportActionsApi';
import type { OwnedReport } from '../api/useReport';
import { describeFilters } from '../filters/panel/describeFilters';
import { openFiltersPanel } from '../filters/panel/openFiltersPanel';
import { getReportAction } from '../header/actions/reportActions';
import { FiltersAppliedChecker } from '../model/filters/FiltersAppliedChecker';
import { openNewChartForm } from '../reportCharts/area/openChartForm';
import { addFields } from './addFields';
import type { ReportOwner } from './createReportOwner';

/** The functions with which buttons of the page around a report control the report. */
export function createReportActions({ store, runner, report }: ReportOwner): ReportActionsApi {
  const { actions } = report;
  return {
    openAddRemoveColumns: () => getReportAction('ADD_REMOVE_COLUMNS').triggerAction(report),
    openSorting: () => getReportAction('SORT').triggerAction(report),
    openGrouping: () => getReportAction('GROUP').triggerAction(report),
    openFilters: (tab) =>
      void openFiltersPanel(() => describeFilters(report, new FiltersAppliedChecker(), { tab })),
    async saveAndRun({ isCreateNew = false, ...reportTopLevelAttrs }, { view_mode } = {}) {
      const { state, props } = store;
      const reportState = { ...state, view_mode };
      const { applyTo } = await runner.facade.saveReportSettings({
        reportKey: props.reportKey,
        reportState,
        reportTopLevelAttrs,
        isCreateNew,
      });
      return applyTo(reportState);
    },
    getCurrentSettingsPersisted: actions.onGetCurrentSettingsPersisted,
    async addFields(names, isKeepCurrent) {
      const available = await runner.loadFields();
      // This calls the imported function, not the method around it. The visible columns are read
      // after the wait, so changes made while the fields were loading are kept. With A and B
      // visible, asking for B and an unknown X selects A and B and returns `NOT_ALL_ADDED`.
      const { selectedFieldsNames, result } = addFields({
        available,
        names,
        isKeepCurrent,
        current: store.state.fields,
      });
      await actions.onSaveReportColumnSettings({ selectedFieldsNames });
      return result;
    },
    ...createChartActions(report),
  };
}

type ChartActions = Pick<
  ReportActionsApi,
  'openNewChart' | 'createChart' | 'deleteAllCharts' | 'getRecommendedChartsByExisting'
>;

/** The functions with which a page creates, recommends and deletes charts of its report. */
function createChartActions(report: OwnedReport): ChartActions {
  const { getHost, getState, actions } = report;
  // The dynamic import keeps the service's code out of the initial load until a chart function
  // needs it.
  const loadService = async () =>
    (await loadPart(import('../reportCharts/data/ReportChartSettingsService')))
      .ReportChartSettingsService;
  return {
    openNewChart: (onCreate) =>
      void openNewChartForm(report, {
        onApplyGlobalFilters: actions.onApplyGlobalFilters,
        onColumnFilterChange: actions.onColumnFilterChange,
        isCreatedChartVisible: true,
        isExternalChangeHandling: true,
        onUpdate: async ([chart]) => {
          // The list may be empty, and then the page isn't called.
          if (chart) await onCreate(chart);
        },
      }),
    async createChart(chart, settingsId) {
      const service = await loadService();
      return service.createReportChartSetting(getHost().reportKey, settingsId, chart);
    },
    deleteAllCharts: async (reportKey, settingsId) =>
      (await loadService()).deleteAllCharts(reportKey, settingsId),
    async getRecommendedChartsByExisting({ existingCharts, limit }) {
      const service = await loadService();
      // Read after the service has loaded, so the recommendations fit the columns that are visible
      // by then.
      const { settingsId, fields, columns } = getState();
      const viewSettings = actions.onGetCurrentViewSettingsDTO();
      return service.getRecommendedChartsSettings(
        {
          reportId: getHost().reportKey,
          settingsId,
          fields,
          columns,
          viewSettings,
          existingCharts,
        },
        limit,
      );
    },
  };
}
