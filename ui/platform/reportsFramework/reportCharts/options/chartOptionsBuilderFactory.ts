import type { ChartOptions } from '../../../charts/ChartOptions';
import type { TransformedChartData } from '../data/transformInput';
import type { ChartCategory, ChartFields, ChartSettingDto } from '../model/chartRecords';

/** What a click on a bar, slice or cell tells: one value for each drawn category. */
export interface PressedCategory {
  category: ChartCategory;
  categoryValue: string;
}

export interface ChartOptionsBuilder {
  /** Before `build`. Without it a click does nothing. */
  setPointClickEvent: (onClick: (pressed: PressedCategory[]) => void) => void;
  /** Everything but the height. */
  build: () => ChartOptions;
}

/** Makes what is drawn from a chart's setting, categories and series. */
export const chartOptionsBuilderFactory = {
  /** Nothing for a type that isn't known. */
  createBuilder: (
    _chartSetting: ChartSettingDto,
    _chartFields: ChartFields,
    _categories: TransformedChartData['categories'],
    _series: TransformedChartData['series'],
  ): ChartOptionsBuilder | undefined => undefined,
};
