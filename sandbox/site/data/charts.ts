import type { ChartOptions } from '../../../ui/platform/charts/ChartOptions';
import { readList, siteService } from './siteService';

/** What a chart can be drawn as, by the names that the service has for it. */
export const DRAWN_AS = { VBAR: 'column', HBAR: 'bar', LINE: 'line' } as const;
export type DrawnAs = keyof typeof DRAWN_AS;

export interface ReportChart {
  id: string;
  title: string;
  /** As the person wants to see it; absent where there is but one way. */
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
