import { type CardResize, createCardLayout } from '../../../charts/cards/createCardLayout';
import type { ReportChartSetting } from './chartRecords';

export type ChartResizePayload = CardResize<
  ReportChartSetting['id'],
  'report_chart_width' | 'report_chart_height'
>;

/** As cards of one height in each row. */
export const {
  buildRows: buildChartRows,
  getHeight: getChartHeight,
  getSpan: getChartSpan,
  layOut: layoutChartSettings,
  listSizeButtons,
} = createCardLayout('report_chart_width', 'report_chart_height');
