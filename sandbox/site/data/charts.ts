import type { ChartOptions } from '../../../ui/platform/charts/ChartOptions';
import { readList, siteService } from './siteService';

/** The chart types that users can choose, by the service's names for them. */
export const DRAWN_AS = { VBAR: 'column', HBAR: 'bar', LINE: 'line' } as const;
export type DrawnAs = keyof typeof DRAWN_AS;

export interface ReportChart {
  id: string;
  title: string;
  /** The chart type that the user has chosen; `undefined` if the chart has only one. */
  type?: DrawnAs;
  chart: ChartOptions;
}

export const loadCharts = () =>
  readList<{ charts: ReportChart[] }>('/ui/reports/charts', {
    charts: [{ id: '', title: '', chart: {} }],
  });

export const saveChartType = (id: string, type: DrawnAs) =>
  siteService.confirm<Pick<ReportChart, 'type'>>(
    siteService.put(`/ui/reports/charts/${encodeURIComponent(id)}/type`, { type }),
    {
      sample: { type },
      readAnew: async () => (await loadCharts()).charts.find((chart) => chart.id === id) ?? {},
      isSaved: (stored) => stored.type === type,
    },
  );
