/*
 * Prints a report view by handing its charts, its rows as markup, or both to `ChartPrintService`.
 * For rows, `waitForPages` shows a progress dialog while `ReportExportService` creates the markup.
 * It resolves to undefined if there is nothing to print, after cancelling or a failure, and
 * `printReport` then stops.
 */
import { localize } from '@tovu/i18n';
import type { RefObject } from 'react';
import { ChartPrintService } from '../../charts/cards/ChartPrintService';
import { messageModals } from '../../components/modals/messageModals';
import { progressModals } from '../../components/modals/progressModals';
import { explainFailure } from '../../core/http/explainFailure';
import type { ReportDataMode } from '../../services/reports/reportTypes';
import type { ReportState } from '../model/ReportState';
import { type PrintOptions, ReportExportService } from '../model/requests/ReportExportService';
import './texts';

interface ReportPrint extends PrintOptions {
  reportId: string;
  reportSettings: ReportState;
  viewMode: ReportDataMode;
  isSingleChartMode?: boolean;
  reportsFrameworkRef: RefObject<Element | null>;
}

/** Prints the view as it is: all its rows, its charts, or both. */
export async function printReport({
  reportId,
  reportSettings,
  viewMode,
  isSingleChartMode,
  reportsFrameworkRef,
  ...options
}: ReportPrint) {
  const charts = { viewMode, isSingleChartMode, reportsFrameworkRef };
  // Charts alone need no export, so no dialog appears.
  if (viewMode === 'CHARTS') {
    ChartPrintService.printChartsByReportRef(charts);
    return;
  }
  const additionalContent = await waitForPages((isAborted) =>
    ReportExportService.getReportForPrint(reportId, reportSettings, options, isAborted),
  );
  // Compares with undefined, so empty markup is still printed.
  if (additionalContent === undefined) return;
  ChartPrintService.printChartsByReportRef({ ...charts, additionalContent });
}

/** Shows progress while the pages to print are created. The user can abort this with Cancel or Escape. */
function waitForPages(load: (isAborted: () => boolean) => Promise<string>) {
  return new Promise<string | undefined>((resolve) => {
    // Set when the dialog closes. `load` reads it through its callback to learn that it should
    // stop.
    let isOver = false;
    const close = progressModals.progress({
      id: 'print-report',
      title: localize('core.print'),
      content: localize('core.processing'),
      buttons: [{ label: localize('actions.cancel') }],
      onClose: () => {
        isOver = true;
        resolve(undefined);
      },
    });
    // Doesn't resolve the promise itself: `close` leads to `onClose`, which does. Failures after
    // the user has cancelled are dropped.
    const fail = (reason: unknown) => {
      if (isOver) return;
      close();
      const content = typeof reason === 'string' ? reason : explainFailure(reason).join(' ');
      messageModals.error({ content });
    };
    // The markup has to be resolved before `close`, because `onClose` resolves with undefined and
    // only the first call counts.
    load(() => isOver).then((markup) => {
      resolve(markup);
      close();
    }, fail);
  });
}
