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

/** A row is told by its id, as its field and aggregation change. New ones get theirs from the model. */
interface EditedRow {
  id?: number;
}
export type MetricRow = EditedRow & MetricKey;
export type DimensionRow = EditedRow & { uniqueName: string };
export type ConditionRow = EditedRow & ThresholdValueCondition;

export type EditPanelTab = 'settings' | 'threshold';

/** A field that has to be filled in. */
export interface ChartEditError {
  tab: EditPanelTab;
  /** The key of its label. */
  label: string;
}

/** What the table knows of the fields. */
export interface ChartFieldsSource {
  /** All that it offers, by caption. */
  fields: readonly TableFieldDescription[];
  formats: readonly MetricFormat[];
  metaFields: PivotFieldMapping;
}

/** What can be changed of a chart. */
export interface ChartChoices {
  tab: EditPanelTab;
  name: string;
  type: PivotChartType;
  metrics: readonly MetricRow[];
  /** The first goes into the rows of the slice, the second into its columns. */
  dimensions: readonly DimensionRow[];
  /** Only tips show them. */
  tooltipMetrics: readonly MetricRow[];
  displaySettings: ChartDisplaySettings;
  threshold: Omit<ThresholdSettings, 'valueSettings'>;
  /** The colours by value that a threshold of cards has. */
  valueConditions: readonly ConditionRow[];
}

export interface ChartEditState extends ChartChoices {
  /** As it is stored. */
  chart: PivotChartRecord;
  source: ChartFieldsSource;
  /** None before the first refused attempt to save. */
  errors: readonly ChartEditError[];
}
