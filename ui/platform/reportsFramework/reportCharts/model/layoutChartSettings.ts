import { type CardResize, createCardLayout } from '../../../charts/cards/createCardLayout';
import type { ReportChartSetting } from './chartRecords';

export type ChartResizePayload = CardResize<
  ReportChartSetting['id'],
  'report_chart_width' | 'report_chart_height'
>;

/** Lays out charts as cards. The cards in a row have the same height. */
export const {
  buildRows: buildChartRows,
  getHeight: getChartHeight,
  getSpan: getChartSpan,
  layOut: layoutChartSettings,
  listSizeButtons,
} = createCardLayout('report_chart_width', 'report_chart_height');
