import type { RefObject } from 'react';
import { printElement } from '../../core/dom/printUtils';
import { sanitizeDocument } from '../../core/dom/sanitizeHtml';
import { ReportDataMode } from '../../services/reports/reportTypes';
import { findChart } from '../liveCharts';
import { drawForPaper, type PrintedChart } from './drawForPaper';

interface ReportPrint {
  viewMode: ReportDataMode;
  /** Whether `reportsFrameworkRef` holds a single chart's card, not a report with several of them. */
  isSingleChartMode?: boolean;
  reportsFrameworkRef: RefObject<Element | null>;
  /** The report itself as markup, printed before its charts. */
  additionalContent?: string | null;
}

/** Prints charts as they are now, each with the title of its card. */
export const ChartPrintService = {
  printChartsByReportRef({
    viewMode,
    isSingleChartMode,
    reportsFrameworkRef: { current: report },
    additionalContent,
  }: ReportPrint) {
    if (!report) return;
    const cards = isSingleChartMode ? [report] : [...report.querySelectorAll('.c-chart-card')];
    const area = document.createElement('div');
    if (viewMode !== ReportDataMode.CHARTS && additionalContent) {
      area.append(showDocument(additionalContent));
    }
    print(area, viewMode === ReportDataMode.DATA ? [] : collectCharts(cards));
  },

  /** Prints the charts in all tiles of the page. */
  printChartsByDataAttribute() {
    const tiles = [...document.querySelectorAll('[data-tile]')];
    print(document.createElement('div'), collectCharts(tiles));
  },
};

function collectCharts(cards: Element[]) {
  return cards.flatMap((card): PrintedChart[] => {
    const chart = findChart(card);
    const title = card.querySelector('[data-chart-title]')?.cloneNode(true);
    return chart ? [{ chart, title: title instanceof Element ? title : undefined }] : [];
  });
}

/** Shows the markup in a shadow root, so that its style sheets don't affect the page. */
function showDocument(markup: string) {
  const holder = document.createElement('div');
  holder.attachShadow({ mode: 'open' }).innerHTML = sanitizeDocument(markup);
  return holder;
}

async function print(area: HTMLElement, charts: PrintedChart[]) {
  area.append(...(await Promise.all(charts.map(drawForPaper))));
  printElement({ printingArea: area });
}
