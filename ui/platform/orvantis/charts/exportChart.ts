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
  /** The CSS selector of the element that contains the chart or the KPI cards. */
  selector: string;
  /** The file's name without its extension. */
  name: string;
}

/** Saves a chart or KPI cards as a file that looks as they do in the pivot explorer. */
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

/** Saves the table of a chart's numbers as a file: a spreadsheet, a web page or an image. */
export async function exportChartGrid({ type, chartId, chartModel, name }: GridExport) {
  if (type === 'HTML') await exportTableAsHtml(toPrintedTable(chartModel), name);
  else if (type === 'IMAGE') await exportGridAsPng(chartId, name);
  else await writeTable(type, toWrittenTable(chartModel, name));
}
