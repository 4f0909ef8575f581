import { localize } from '@tovu/i18n';
import type { ChartModel } from '../rules/chartModel';
import './texts';

/** Names the fields of which a chart shows only the largest members, since these would look like all. */
export const describeLimits = ({ mainChartDimension, secondChartDimension }: ChartModel) =>
  [mainChartDimension, secondChartDimension].flatMap((field) => {
    const top = field?.filter?.query?.top;
    return top ? [localize('insights_explorer.largestInChart', [field.caption, String(top)])] : [];
  });
