import { localize } from '@tovu/i18n';
import type { ChartModel } from '../rules/chartModel';
import './texts';

/** Notes about fields of which the chart shows only the largest values, such as the top 20 teams. */
export const describeLimits = ({ mainChartDimension, secondChartDimension }: ChartModel) =>
  [mainChartDimension, secondChartDimension].flatMap((field) => {
    const top = field?.filter?.query?.top;
    return top ? [localize('insights_explorer.largestInChart', [field.caption, String(top)])] : [];
  });
