import { ALL_CHART_TYPE_CONFIGS, type ChartTypeConfig } from '../../../charts/chartTypeCatalog';
import type { ReportChartType } from '../../../services/reports/reportViewRecords';
import type { ChartFieldOption } from '../model/chartRecords';

/** A kind of chart that the report offers, with how much one of them shows. */
export interface ChartTypeOption {
  id: ChartTypeConfig['id'];
  label: string;
  config: ChartTypeConfig;
  minCategories: number;
  /** Below 0: as many as there are. 0: it is left to the form. */
  maxCategories: number;
  maxMetrics: number;
}

/** In the order and under the names of the report. */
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

/** A column without types serves all of them. */
export const listFieldsFor = (type: ChartTypeOption, fields: readonly ChartFieldOption[]) =>
  fields.filter(({ chart_types }) => !chart_types?.length || chart_types.includes(type.id));
