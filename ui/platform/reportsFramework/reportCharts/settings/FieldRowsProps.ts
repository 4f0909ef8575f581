/*
 * Describes what a list of categories or metrics works with: its rows, the columns on offer, and
 * the way to change the form.
 */
import type { ChartFieldOption } from '../model/chartRecords';
import type { ChartForm } from './chartForm';
import type { ChartTypeOption } from './chartTypeOptions';

export interface FieldRowsProps<Row> {
  type: ChartTypeOption;
  rows: readonly Row[];
  /** The columns that the chart type can show. */
  fields: readonly ChartFieldOption[];
  areSeveralAllowed: boolean;
  change: (getChange: (form: ChartForm) => Partial<ChartForm>) => void;
}
