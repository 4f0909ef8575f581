import { ALL_CHART_TYPE_CONFIGS, type ChartTypeConfig } from '../../../charts/chartTypeCatalog';
import type { ReportChartType } from '../../../services/reports/reportViewRecords';
import type { ChartFieldOption } from '../model/chartRecords';

/** A chart type that the report offers, with the number of categories and metrics that it can show. */
export interface ChartTypeOption {
  id: ChartTypeConfig['id'];
  label: string;
  config: ChartTypeConfig;
  minCategories: number;
  /** Negative if there is no limit, and 0 if the report sets none and the chart form's limit applies. */
  maxCategories: number;
  maxMetrics: number;
}

/** The report's chart types, in its order and with its labels. */
export const toChartTypeOptions = (types: readonly ReportChartType[] = []) =>
  types.flatMap(({ type, name, ...most }): ChartTypeOption[] => {
    const config = ALL_CHART_TYPE_CONFIGS.find(({ id }) => id === type.toUpperCase());
    if (!config) return [];
    return [
      {
        config,
        id: config.id,
        label: name || config.label,
        minCategories: most.categories_min || 1,
        maxCategories: most.categories_max ?? 0,
        maxMetrics: most.metrics_max ?? 0,
      },
    ];
  });

export const getMost = (most: number, count: number, otherwise: number) =>
  most < 0 ? count : most || otherwise;

/** The columns that the chart type can show. A column without `chart_types` suits all types. */
export const listFieldsFor = (type: ChartTypeOption, fields: readonly ChartFieldOption[]) =>
  fields.filter(({ chart_types }) => !chart_types?.length || chart_types.includes(type.id));
