import { SidePanelService } from '../../components/popups/SidePanelService';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { FilterTab, ReportActionsApi } from '../api/ReportActionsApi';
import { openFiltersPanel } from '../filters/panel/openFiltersPanel';
import { getReportAction } from '../header/actions/reportActions';
import { FiltersAppliedChecker } from '../model/filters/FiltersAppliedChecker';
import { openChartForm } from '../reportCharts/area/openChartForm';
import { addFields } from './addFields';
import type { ReportOwner } from './createReportOwner';

/** What a host can do with a report by buttons of its own. */
export function createReportActions(owner: ReportOwner): ReportActionsApi {
  const { store, runner, handlers } = owner;
  return {
    openAddRemoveColumns: () => getReportAction('ADD_REMOVE_COLUMNS').triggerAction(owner.report),
    openSorting: () => getReportAction('SORT').triggerAction(owner.report),
    openGrouping: () => getReportAction('GROUP').triggerAction(owner.report),
    openFilters: (tab) => void openFilters(owner, tab),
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
    getCurrentSettingsPersisted: handlers.onGetCurrentSettingsPersisted,
    async addFields(names, isKeepCurrent) {
      const available = await runner.loadFields();
      const { selectedFieldsNames, result } = addFields({
        available,
        names,
        isKeepCurrent,
        current: store.state.fields,
      });
      await handlers.onSaveReportColumnSettings({ selectedFieldsNames });
      return result;
    },
    ...createChartActions(owner),
  };
}

type ChartActions = Pick<
  ReportActionsApi,
  'openNewChart' | 'createChart' | 'deleteAllCharts' | 'getRecommendedChartsByExisting'
>;

/** For hosts that keep charts of the report themselves. */
function createChartActions({ store, handlers }: ReportOwner): ChartActions {
  const loadService = async () =>
    (await loadPart(import('../reportCharts/data/ReportChartSettingsService')))
      .ReportChartSettingsService;
  const getView = () => {
    const { reportKey: reportId, settingsId } = store.props;
    const { fields, columns } = store.state;
    return { reportId, settingsId, fields, columns };
  };
  return {
    openNewChart(onCreate) {
      const { selectors, filters, chartTypes, chartSelectors = [] } = store.state;
      void openChartForm({
        ...getView(),
        selectors,
        filters,
        chartTypes,
        // The form changes them.
        chartSelectors: structuredClone(chartSelectors),
        onApplyGlobalFilters: handlers.onApplyGlobalFilters,
        onColumnFilterChange: handlers.onColumnFilterChange,
        isCreatedChartVisible: true,
        isExternalChangeHandling: true,
        onUpdate: async ([chart]) => {
          if (chart) await onCreate(chart);
        },
        onCancel: () => SidePanelService.close(),
      });
    },
    async createChart(chart, settingsId) {
      const service = await loadService();
      return service.createReportChartSetting(store.props.reportKey, settingsId, chart);
    },
    deleteAllCharts: async (report, settingsId) =>
      (await loadService()).deleteAllCharts(report, settingsId),
    async getRecommendedChartsByExisting({ existingCharts, limit }) {
      const service = await loadService();
      const viewSettings = handlers.onGetCurrentViewSettingsDTO();
      return service.getRecommendedChartsSettings(
        { ...getView(), viewSettings, existingCharts },
        limit,
      );
    },
  };
}

const openFilters = ({ store, handlers }: ReportOwner, tab: FilterTab) =>
  openFiltersPanel(() => {
    const { state, props } = store;
    const { reportKey, parameters } = props;
    return {
      ...state,
      customFilter: state.custom_filter,
      reportKey,
      parameters,
      tab,
      filtersAppliedChecker: new FiltersAppliedChecker(),
      onApply: handlers.onApplyGlobalFilters,
    };
  });
