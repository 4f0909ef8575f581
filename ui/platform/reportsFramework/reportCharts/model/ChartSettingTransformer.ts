import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { ReportColumn, ReportColumnFilter } from '../../model/reportRecords';
import type {
  ChartFieldOption,
  ChartFields,
  ChartSelectorDto,
  ChartSettingDto,
  ChartSettingFormData,
} from './chartRecords';

/** An option as the service sends it. */
export type ServerChartField = Omit<ChartFieldOption, 'value'>;

interface ServerChartFields {
  categories?: readonly ServerChartField[];
  metrics?: readonly ServerChartField[];
  columns?: readonly ReportColumn[];
}

/** Between the charts of the service, those of the client and those of the form. */
export const ChartSettingTransformer = {
  /** The chart with what the report's columns tell of its categories and metrics. */
  transformChartSetting<Chart extends ChartSettingDto>(_: {
    setting: Chart;
    chartFields?: ChartFields;
  }): Chart {
    return _.setting;
  },
  transformChartFields: (_: ServerChartFields): ChartFields => ({
    categoryOptions: [],
    metricOptions: [],
  }),
  /** What is sent of the form. A host that keeps the chart itself gets labels, too. */
  toChartSettingDto: (_: ChartSettingFormData, _isExternal = false): ChartSettingDto => {
    throw new Error('Not there yet.');
  },
  toChartSelectorsDto: (_?: readonly ReportSelector[]): ChartSelectorDto[] | undefined => undefined,
  /** What the chosen profile of a succession chart adds to the filters of a click. */
  getSuccessionProfileFilters: (_?: readonly ChartSelectorDto[]): ReportColumnFilter[] => [],
};
