import type { Chart } from './Chart';

type Drawn = { types?: string[]; series?: { points?: unknown[] }[] };

/** Functions that check whether a drawn chart has any data. */
export const chartNoDataUtils = {
  hasNoChartTypes: ({ types, series }: Chart | Drawn) =>
    types ? types.length === 0 : series?.[0] === undefined,

  getFirstSeriesPointCount: ({ series }: Chart | Drawn) => series?.[0]?.points?.length ?? 0,
};
