import { isSystemDefinedChart } from '../model/chartConstants';
import type { ReportChartSetting } from '../model/chartRecords';

/** One that the service defines can be hidden and resized, and copied in place of a change. */
export const mayUpdateChart = ({ id, _links }: ReportChartSetting) =>
  Boolean(_links?.update) || isSystemDefinedChart(id);

export const mayDeleteChart = ({ _links, system }: ReportChartSetting) =>
  Boolean(_links?.delete) && !system;
