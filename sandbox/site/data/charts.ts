import type { ChartOptions } from '../../../ui/platform/charts/ChartOptions';
import { read } from './siteService';

export interface ReportChart {
  id: string;
  title: string;
  chart: ChartOptions;
}

export const loadCharts = () =>
  read<{ charts: ReportChart[] }>('/ui/reports/charts', {
    charts: [{ id: '', title: '', chart: {} }],
  });
