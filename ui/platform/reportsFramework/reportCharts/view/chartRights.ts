import { isSystemDefinedChart } from '../model/chartConstants';
import type { ReportChartSetting } from '../model/chartRecords';

/** Charts that the service defines can be hidden and resized. Any other change is saved as a copy. */
export const mayUpdateChart = ({ id, _links }: ReportChartSetting) =>
  Boolean(_links?.update) || isSystemDefinedChart(id);

export const mayDeleteChart = ({ _links, system }: ReportChartSetting) =>
  Boolean(_links?.delete) && !system;
