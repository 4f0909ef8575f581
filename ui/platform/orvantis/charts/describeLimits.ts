import { localize } from '@tovu/i18n';
import type { ChartModel } from '../rules/chartModel';
import './texts';

/** Says of which fields a chart has the largest members only, or those would look like all. */
export const describeLimits = ({ mainChartDimension, secondChartDimension }: ChartModel) =>
  [mainChartDimension, secondChartDimension].flatMap((field) => {
    const top = field?.filter?.query?.top;
    return top ? [localize('insights_explorer.largestInChart', [field.caption, String(top)])] : [];
  });
