import { findChart } from '../../charts/liveCharts';
import { saveFile } from '../../services/files/saveFile';
import type { PivotChartType } from '../contract/chartRecords';
import type { TableExportType } from '../contract/TableApi';
import {
  exportElementAsHtml,
  exportGridAsPng,
  exportKpiAsPng,
  exportTableAsHtml,
} from '../files/exploreExportUtils';
import { writeTable } from '../files/writeTable';
import type { ChartModel } from '../rules/chartModel';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { toPrintedTable, toWrittenTable } from './chartGrid';

interface ChartExport {
  type: 'HTML' | 'IMAGE';
  chartType: PivotChartType;
  /** Of the element that shows the chart or the cards. */
  selector: string;
  /** Without the ending. */
  name: string;
}

/** Saves a chart or cards as the page shows them. */
export async function exportChart({ type, chartType, selector, name }: ChartExport) {
  const { isLibraryChart } = PIVOT_CHART_TYPE_CONFIG[chartType];
  if (type === 'HTML') {
    await exportElementAsHtml({
      selector: isLibraryChart ? selector : `${selector} .c-kpi-chart`,
      filename: `${name}.html`,
      type: chartType,
    });
  } else if (isLibraryChart) {
    const chart = findChart(document.querySelector(selector));
    if (chart) await saveFile(await chart.toPng(), `${name}.png`);
  } else await exportKpiAsPng(selector, name);
}

interface GridExport {
  type: TableExportType;
  chartId: number;
  chartModel: ChartModel;
  name: string;
}

/** Saves the numbers behind a chart. A picture shows them as the page does. */
export async function exportChartGrid({ type, chartId, chartModel, name }: GridExport) {
  if (type === 'HTML') await exportTableAsHtml(toPrintedTable(chartModel), name);
  else if (type === 'IMAGE') await exportGridAsPng(chartId, name);
  else await writeTable(type, toWrittenTable(chartModel, name));
}
