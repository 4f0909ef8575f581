import { type ChartsOfView, ReportChartSettingsService } from '../data/ReportChartSettingsService';
import { ChartSettingTransformer } from '../model/ChartSettingTransformer';
import { isRecommendedChart } from '../model/chartConstants';
import type { ReportChartSetting } from '../model/chartRecords';
import { mayUpdateChart } from '../view/chartRights';

type Charts = readonly ReportChartSetting[];
type View = ChartsOfView & { settingsId: number | string };

export const isShown = ({ visible }: ReportChartSetting) => visible !== false;

/** Changes the list of a view's charts. */
export const ReportChartLayoutService = {
  /** Stores which charts a view has, their order, and which of them are visible. */
  massUpdateChartSettings: ({
    reportId,
    settingsId,
    updatedChartSettings = [],
    removedChartSettings = [],
  }: Pick<View, 'reportId' | 'settingsId'> & {
    updatedChartSettings?: Charts;
    removedChartSettings?: Charts;
  }) =>
    ReportChartSettingsService.massUpdateReportChartSettings(reportId, settingsId, {
      settings: updatedChartSettings,
      removed: removedChartSettings,
    }),

  /** Saves the charts that may be changed, and returns them as the service has stored them. */
  async updateChartSettings({
    updatedChartSettings,
    ...view
  }: View & { updatedChartSettings: Charts }) {
    const { reportId, settingsId } = view;
    const answers = await Promise.all(
      updatedChartSettings
        .filter(mayUpdateChart)
        .map((chart) =>
          ReportChartSettingsService.updateReportChartSetting(reportId, settingsId, chart),
        ),
    );
    const chartFields = await ReportChartSettingsService.getChartFields(view);
    return answers.map((setting) =>
      ChartSettingTransformer.transformChartSetting({ setting, chartFields }),
    );
  },

  /** Adds recommended charts. If too many charts would be visible, the last of the others is hidden. */
  async updateChartSettingsWithRecommended({
    currentChartsSettings: current,
    recommendedChartsSettings: recommended,
    maxChartsPerReport = Number.POSITIVE_INFINITY,
    ...view
  }: Pick<View, 'reportId' | 'settingsId'> & {
    currentChartsSettings: Charts;
    recommendedChartsSettings: Charts;
    maxChartsPerReport?: number;
  }) {
    const shown = current.filter(isShown);
    const isFull = shown.length + recommended.length > maxChartsPerReport;
    const replaced = isFull
      ? (shown.findLast((chart) => !isRecommendedChart(chart)) ?? shown[0])
      : undefined;
    const updatedChartSettings = [
      ...current.map((chart) => (chart === replaced ? { ...chart, visible: false } : chart)),
      ...recommended,
    ];
    await ReportChartLayoutService.massUpdateChartSettings({ ...view, updatedChartSettings });
    return updatedChartSettings;
  },
};
