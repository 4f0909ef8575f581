/*
 * Tests printing and exporting a report against a simulated service. `fakeJob` plays the whole
 * exchange: a POST creates the job, further requests get its status, and then the print data names
 * the file with the markup. The tests check what reaches `ChartPrintService`, which requests were
 * sent, and that no popup stays open after success or cancelling.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { ChartPrintService } from '../../charts/cards/ChartPrintService';
import { listPopups, setUpPopupPage } from '../../components/popups/fakePage';
import { fakeService } from '../../core/http/fakeService';
import { INITIAL_REPORT_STATE } from '../model/ReportState';
import { ReportExportService } from '../model/requests/ReportExportService';
import { printReport } from './printReport';

setUpPopupPage();
// Set again before each test, since `restoreAllMocks` removes the spy afterwards. It keeps the
// browser's print dialog from opening.
beforeEach(() => {
  vi.spyOn(ChartPrintService, 'printChartsByReportRef').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

const JOB = '/ui/reports/exports/12';

/** Simulates a print job. Each request for the job's status returns the next of `statuses`. */
const fakeJob = (...statuses: string[]) =>
  fakeService(({ url, method }) => {
    // The job's address is in the `location` header; the body has just the id.
    if (method === 'POST') {
      return Response.json({ id: 12 }, { status: 202, headers: { location: JOB } });
    }
    // These two have to be answered before the status, which is the reply to whatever is left.
    if (url.includes('/print/data')) return Response.json({ download: '/files/12' });
    if (url.endsWith('/files/12')) return new Response('<p>Ann</p>');
    // The last status is repeated: 'running', 'done' gives running, done, done, while a single
    // 'running' never ends.
    const status = statuses.length > 1 ? statuses.shift() : statuses[0];
    return Response.json({ status, assets: [{ kind: 'table' }] });
  });

const print = () =>
  printReport({
    reportId: '42',
    reportSettings: INITIAL_REPORT_STATE,
    viewMode: 'DATA',
    reportsFrameworkRef: { current: document.body },
    isPaged: true,
    showHeader: true,
  });

test('all rows of a view are printed, as soon as its pages are made', async () => {
  const requests = fakeJob('running', 'done');
  await print();
  expect(ChartPrintService.printChartsByReportRef).toHaveBeenCalledWith(
    expect.objectContaining({ viewMode: 'DATA', additionalContent: '<p>Ann</p>' }),
  );
  // The last request fetches `/files/12`, so the one before it is the request for the print data.
  expect(requests.at(-2)?.url).toMatch(
    /\/12\/print\/data\?export_type=HtmlPaged&show_header=1&use_unicode=0$/,
  );
  expect(listPopups()).toEqual([]);
});

test.each(['Cancel', 'Escape'])('%s ends a print that never comes', async (answer) => {
  const requests = fakeJob('running');
  const printing = print();
  const dialog = page.getByRole('alertdialog', { name: 'Print' });
  // Escape goes to the focused element, so the key must not be pressed before the dialog has the
  // focus.
  await expect.element(dialog).toHaveFocus();
  if (answer === 'Escape') await userEvent.keyboard('{Escape}');
  else await dialog.getByRole('button', { name: 'Cancel' }).click();
  await printing;
  expect(ChartPrintService.printChartsByReportRef).not.toHaveBeenCalled();
  expect(listPopups()).toEqual([]);
  // The first pause lets a request that was already under way finish. The count must then stay the
  // same during the second, which shows that the polling has stopped.
  await new Promise((resolve) => setTimeout(resolve, 600));
  const asked = requests.length;
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(requests).toHaveLength(asked);
});

// An empty status counts as a failure, just like 'failed'.
test.each(['failed', ''])('a print that fails says so: "%s"', async (status) => {
  fakeJob(status);
  await print();
  await expect.element(page.getByText('The data couldn’t be loaded.')).toBeVisible();
  expect(ChartPrintService.printChartsByReportRef).not.toHaveBeenCalled();
});

test('an export is a job with its address, or no export', async () => {
  fakeJob('done');
  const assets = () => ReportExportService.loadExportAssets('42', INITIAL_REPORT_STATE);
  expect(await assets()).toEqual({ kind: 'table', jobId: '12', jobUrl: JOB });
  // This answer has an id, but neither the `location` header nor the status 202 of `fakeJob`.
  fakeService(() => Response.json({ id: 12 }));
  await expect(assets()).rejects.toThrow('Something went wrong during report export');
});
