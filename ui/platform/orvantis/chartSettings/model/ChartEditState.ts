import type {
  ChartDisplaySettings,
  PivotChartRecord,
  PivotChartType,
  ThresholdSettings,
  ThresholdValueCondition,
} from '../../contract/chartRecords';
import type { PivotFieldMapping } from '../../contract/fieldMapping';
import type { TableFieldDescription } from '../../contract/TableApi';
import type { MetricFormat, MetricKey } from '../../contract/tableRecords';

/** A row in a chart's settings. It is identified by the id that the model sets, as all else can change. */
interface EditedRow {
  id?: number;
}
export type MetricRow = EditedRow & MetricKey;
export type DimensionRow = EditedRow & { uniqueName: string };
export type ConditionRow = EditedRow & ThresholdValueCondition;

export type EditPanelTab = 'settings' | 'threshold';

/** A required setting of a chart that is still empty. */
export interface ChartEditError {
  tab: EditPanelTab;
  /** The text key of the label of the input that is still empty. */
  label: string;
}

/** The fields that the pivot explorer's table offers for charts, and their formats. */
export interface ChartFieldsSource {
  /** All fields of the pivot explorer's table, sorted by caption. */
  fields: readonly TableFieldDescription[];
  formats: readonly MetricFormat[];
  metaFields: PivotFieldMapping;
}

/** The settings of a chart that the user can change. */
export interface ChartChoices {
  tab: EditPanelTab;
  name: string;
  type: PivotChartType;
  metrics: readonly MetricRow[];
  /** The fields that group the chart's values: the first is stored as a row, the second as a column. */
  dimensions: readonly DimensionRow[];
  /** Metrics that only the chart's tooltips show. */
  tooltipMetrics: readonly MetricRow[];
  displaySettings: ChartDisplaySettings;
  threshold: Omit<ThresholdSettings, 'valueSettings'>;
  /** Conditions that set the colour of a KPI card's value. They are stored as part of its threshold. */
  valueConditions: readonly ConditionRow[];
}

export interface ChartEditState extends ChartChoices {
  /** The chart as it is stored. */
  chart: PivotChartRecord;
  source: ChartFieldsSource;
  /** Empty until the user tries to save an incomplete chart. */
  errors: readonly ChartEditError[];
}
