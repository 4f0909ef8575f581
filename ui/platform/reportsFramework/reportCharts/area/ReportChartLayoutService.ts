import { type ChartsOfView, ReportChartSettingsService } from '../data/ReportChartSettingsService';
import { ChartSettingTransformer } from '../model/ChartSettingTransformer';
import { isRecommendedChart } from '../model/chartConstants';
import type { ReportChartSetting } from '../model/chartRecords';
import { mayUpdateChart } from '../view/chartRights';

type Charts = readonly ReportChartSetting[];
type View = ChartsOfView & { settingsId: number | string };

export const isShown = ({ visible }: ReportChartSetting) => visible !== false;

/** What is done to the charts of a view as a list. */
export const ReportChartLayoutService = {
  /** Stores which charts there are, their order, and which are in sight. */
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

  /** Saves charts, as far as they may be changed, and gives them as the service has them then. */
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

  /** In a full view, a suggestion takes the place of a chart: of the last that isn't one itself. */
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
