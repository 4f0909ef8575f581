import { findChart } from '../../../../../charts/liveCharts';
import { toDataAddress } from '../../../../../core/dom/toDataAddress';

/** Hands drawn charts out as pictures. */
export const ExportChartService = {
  findChart,

  /** The name comes without an extension. */
  async exportChartToPNG(container: Element | null, fileName = 'chart') {
    const chart = findChart(container);
    if (!chart) {
      console.error('ExportChartService: no chart was found in the container', container);
      return;
    }
    // The card shows the title in the chart's place.
    const shownTitle = container?.querySelector('[data-chart-title]')?.textContent?.trim();
    const title = shownTitle || chart.options.title?.text || undefined;
    try {
      const href = await toDataAddress(await chart.toPng({ title }));
      Object.assign(document.createElement('a'), { download: `${fileName}.png`, href }).click();
    } catch (error) {
      console.error('ExportChartService: Failed to export chart', error);
    }
  },
};
