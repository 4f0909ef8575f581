import { DataService } from '../../../services/DataService';
import type {
  ReportCustomFilter,
  ReportSelector,
} from '../../../services/reports/reportViewRecords';
import type { FilterMap } from '../../model/filters/reportFilterUtils';
import type { ReportColumn } from '../../model/reportRecords';
import type {
  ChartDataRow,
  ChartFields,
  ChartSettingDto,
  ChartSettingFormData,
  ReportChartSetting,
} from '../model/chartRecords';

type Id = number | string;

/** Whose charts are asked for, and what tells its columns. */
export interface ChartsOfView {
  reportId: string;
  settingsId?: Id;
  fields?: readonly string[];
  columns?: readonly ReportColumn[];
}

/** What a chart's run depends on. */
export interface ChartRunInputs {
  reportId?: string;
  chartSetting: ReportChartSetting;
  selectors?: readonly ReportSelector[];
  fields?: readonly string[];
  filters?: FilterMap;
  customFilter?: ReportCustomFilter;
  columns?: readonly ReportColumn[];
  parameters?: Readonly<Record<string, unknown>>;
  isRowActionsEnabled?: boolean;
  dashboard?: boolean;
}

/** What charts can be made, and the messages of what the service didn't do. */
export interface ChartsUpdate {
  settings?: readonly { id: Id; visible?: boolean }[];
  removed?: readonly { id: Id }[];
}

export interface ChartsMessage {
  severity?: string;
  text: string;
}

/** The charts of reports. All charts of a page use the shared one, so that they share its answers. */
export class ReportChartSettingsServiceClass extends DataService {
  declare getChartSettings: (reportId: string, settingsId?: Id) => Promise<ReportChartSetting[]>;
  declare getChartSettingDetailById: (
    chart: ChartsOfView & { chartSettingId: Id },
  ) => Promise<ReportChartSetting>;
  /** With `asDto`, what the form hands over. */
  declare createReportChartSetting: {
    (reportId: string, settingsId: Id, chart: ChartSettingFormData): Promise<ReportChartSetting>;
    (
      reportId: string,
      settingsId: Id,
      chart: ChartSettingDto,
      asDto: false,
    ): Promise<ReportChartSetting>;
  };
  declare updateReportChartSetting: {
    (reportId: string, settingsId: Id, chart: ChartSettingFormData): Promise<ReportChartSetting>;
    (
      reportId: string,
      settingsId: Id,
      chart: ReportChartSetting,
      asDto: false,
    ): Promise<ReportChartSetting>;
  };
  declare massUpdateReportChartSettings: (
    reportId: string,
    settingsId: Id,
    update: ChartsUpdate,
  ) => Promise<ChartsMessage[]>;
  /** By the chart's own link. */
  declare deleteChartSetting: (url?: string) => Promise<unknown>;
  /** One question for all who ask for the same; a failure isn't kept. */
  declare getChartFields: (view: ChartsOfView & { forceReload?: boolean }) => Promise<ChartFields>;
  declare getChartData: (run: ChartRunInputs) => Promise<ChartDataRow[]>;
  declare getRecommendedChartsSettings: (
    view: ChartsOfView & {
      viewSettings: object;
      existingCharts?: readonly ReportChartSetting[] | null;
    },
    limit?: number,
  ) => Promise<ReportChartSetting[]>;
  declare deleteAllCharts: (reportId: string, settingsId: Id) => Promise<void>;
  /** The given charts and, behind them, those that the view has besides. */
  declare createChartSettings: (
    view: ChartsOfView & { chartSettings: readonly ReportChartSetting[] },
  ) => Promise<ReportChartSetting[]>;
  /** All of a view. One that can't be read keeps its place, with a `loadFailure`. */
  declare getChartSettingsValidated: (
    view: ChartsOfView & { maxChartsPerReport?: number },
  ) => Promise<ReportChartSetting[]>;
}

export const ReportChartSettingsService = new ReportChartSettingsServiceClass();
