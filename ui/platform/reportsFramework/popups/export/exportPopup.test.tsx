/*
 * Tests the export popup in a real browser page against a faked service, plus the sorting of
 * destinations and the runner on their own. `open` shows the popup with defaults that a test can
 * override, and `holdLinks` lets a test decide when and in which order download links arrive. Most
 * expectations are about late answers, failures that can be retried, and what exactly is sent to
 * the service. The login and the cloud drive slot are shared by all tests, so they are reset after
 * each one.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { cloudDriveSlot } from '../../../components/files/cloudDriveSlot';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { fakeService } from '../../../core/http/fakeService';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import type { ExportJob } from '../../model/requests/ReportExportService';
import { DeliveryDestinationsService } from './DeliveryDestinationsService';
import {
  ExportReportPopupContainer,
  type ExportReportPopupProps,
} from './ExportReportPopupContainer';
import { PreExportRunner } from './PreExportRunner';

setUpPopupPage();
// Both conditions of the drive button live outside the popup. Left set, they would show the button
// in later tests too.
afterEach(() => {
  vi.restoreAllMocks();
  cloudDriveSlot.load = undefined;
  User.set({ logged_in_with_google: false });
});

/**
 * `jobId` leads to the address for files, `jobUrl` to the one for deliveries.
 */
const JOB: ExportJob = { jobId: '7', jobUrl: '/jobs/7' };
/**
 * CSV isn't first, so a test that finds it selected shows that it is preferred and not just the
 * first in the list.
 */
const TYPES = ['PDF', 'CSV', 'Xlsx'];

/**
 * Opens the popup and returns the spy for completed deliveries. The stored page break is level 3
 * while the view has two groups, so requests are expected to carry 0. `props` come last and
 * replace the defaults.
 */
function open(props: Partial<ExportReportPopupProps> = {}) {
  const onDeliverCompleted = vi.fn();
  ViewPopupService.showPopup({
    componentElement: (
      <ExportReportPopupContainer
        columns={[]}
        groupsCount={2}
        isColumnBased
        showCustomSettings
        extraExportSettings={{ show_header: true, page_break_group: 3 }}
        exportSettings={{
          exportable: true,
          export_types: TYPES.map((type) => ({ type, display_name: `A ${type}` })),
        }}
        onApplyExtraSettings={async () => ({ show_header: false })}
        onRunPreExport={async () => JOB}
        onDeliverCompleted={onDeliverCompleted}
        {...props}
      />
    ),
  });
  return onDeliverCompleted;
}

/**
 * The exact match matters: "Export" would otherwise also find "Export settings" and "Export to
 * Google Drive".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * The label depends on whether destinations are enabled, so both are accepted.
 */
const fileType = () => page.getByRole('combobox', { name: /^(Export file as|File format)/ });
/**
 * Gives the decoded parameters as texts, so flags and numbers are compared as '1' or '0'.
 */
const readQuery = ({ url }: Request) => Object.fromEntries(new URL(url).searchParams);

/** Holds back the download links until the test releases them. */
function holdLinks() {
  // Holds one release function per file type. A newer request for the same type replaces the older
  // function, so calling it answers the newest request.
  const answers: Record<string, (status?: number) => void> = {};
  const requests = fakeService(
    (request) =>
      new Promise((resolve) => {
        const type = readQuery(request).export_type ?? '';
        // Without a status the link succeeds; a test passes one such as 500 to let it fail.
        answers[type] = (status = 200) =>
          resolve(Response.json({ download: `https://files/${type}` }, { status }));
      }),
  );
  return { answers, requests };
}

test('the file is of the type that is chosen last, however late the links come', async () => {
  const openWindow = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  const { answers, requests } = holdLinks();
  open();
  await fileType().selectOptions('PDF');
  await fileType().selectOptions('Xlsx');
  // CSV is asked for first because it is the default. The order of the keys is the order in which
  // the types were first requested.
  await vi.waitFor(() => expect(Object.keys(answers)).toEqual(['CSV', 'PDF', 'Xlsx']));
  answers.CSV?.();
  answers.PDF?.();
  // Links for CSV and PDF have arrived, but neither is for the selected type, so there is nothing
  // to export yet.
  await expect.element(button('Export')).toBeDisabled();
  answers.Xlsx?.();
  await button('Export').click();
  expect(openWindow).toHaveBeenCalledExactlyOnceWith('https://files/Xlsx', '_system');
  const done = page.getByText('The file was exported.');
  await expect.element(done).toBeVisible();
  // After the export the closing button is labelled as closing, since there is nothing left to
  // cancel.
  await expect.element(button('Cancel')).not.toBeInTheDocument();
  // The view has fewer groups than when its page break was chosen.
  const asked = requests.map(readQuery).at(-1);
  expect(asked).toEqual({
    export_type: 'Xlsx',
    show_header: '1',
    use_unicode: '0',
    page_break_group: '0',
  });
  // When another file type is selected, the message about the exported file disappears.
  await fileType().selectOptions('PDF');
  await expect.element(done).not.toBeInTheDocument();
  // `false` stands for a window that didn't open. The click still tries to open it, but the popup
  // must not claim that the file was exported.
  openWindow.mockResolvedValue(false);
  answers.PDF?.();
  await button('Export').click();
  expect(openWindow).toHaveBeenCalledTimes(2);
  await expect.element(done).not.toBeInTheDocument();
});

test('a file that can lose letters says so', async () => {
  holdLinks();
  open();
  // CSV is selected on opening and Unicode is off, so the warning is there without any click.
  const warning = page.getByText(/may be lost/);
  await expect.element(warning).toBeVisible();
  await fileType().selectOptions('Xlsx');
  // The hidden warning stays in the document to keep its space, so the test checks its visibility
  // and not its presence.
  await expect.element(warning).not.toBeVisible();
  await fileType().selectOptions('CSV');
  await page.getByRole('checkbox', { name: 'Use Unicode' }).click();
  await expect.element(warning).not.toBeVisible();
});

test('a link that doesn’t come can be asked for again', async () => {
  const { answers } = holdLinks();
  open();
  await vi.waitFor(() => expect(answers.CSV).toBeDefined());
  // The first request fails, which brings up the button to try again. Export stays disabled until
  // the second request is answered.
  answers.CSV?.(500);
  await button('Try again').click();
  await expect.element(button('Export')).toBeDisabled();
  answers.CSV?.();
  await expect.element(button('Export')).toBeEnabled();
});

test('types for which the report is too long are named, and the others offered', async () => {
  holdLinks();
  // The limits name CSV first, yet the message below names PDF first: the names follow the order
  // of the report's export types. Xlsx is the one type left and becomes the default.
  open({ onRunPreExport: async () => ({ ...JOB, exportTypesExceedsLimit: ['CSV', 'PDF'] }) });
  await expect.element(fileType()).toHaveValue('Xlsx');
  await expect
    .element(page.getByText('A PDF, A CSV can’t be used, because the report is too large.'))
    .toBeVisible();
});

test('a view that can’t be prepared says why, and is tried again', async () => {
  const onRunPreExport = vi.fn(async () => JOB);
  // Rejects just the first run; the second gets the job from the mock's own function.
  onRunPreExport.mockRejectedValueOnce({ errors: [{ message: 'Too busy.' }] });
  holdLinks();
  open({ onRunPreExport });
  await expect.element(page.getByText('Too busy.')).toBeVisible();
  await button('Try again').click();
  await expect.element(fileType()).toBeVisible();
});

test('new settings make a new job, with what the report has by now', async () => {
  const { requests } = holdLinks();
  const onRunPreExport = vi.fn(async () => JOB);
  open({ onRunPreExport });
  // Picks another type than the default, so that the return to CSV below shows that applying the
  // settings resets the choice.
  await fileType().selectOptions('PDF');
  await button('Export settings').click();
  await button('Apply').click();
  // The first call came from opening the popup, the second from applying the settings.
  await vi.waitFor(() => expect(onRunPreExport).toHaveBeenCalledTimes(2));
  await expect.element(fileType()).toHaveValue('CSV');
  // The popup opened with `show_header` on, so a '0' can only come from the applied settings.
  await vi.waitFor(() =>
    expect(readQuery(requests.at(-1) as Request)).toMatchObject({ show_header: '0' }),
  );
});

test('the folder and its token are only in the request for the drive', async () => {
  User.set({ logged_in_with_google: true });
  cloudDriveSlot.load = async () => ({
    prepare: async () => {},
    pickFiles: async () => [],
    // The `&` in the id would split the query if it weren't encoded, so reading back 'a&b' below
    // proves that it is.
    pickFolder: async () => ({ id: 'a&b', name: 'Lists', token: 'secret' }),
  });
  let isRefused = true;
  const requests = fakeService(({ url }) => {
    // Addresses with `/data?` answer with the address of the file. Fetching that file is the step
    // that fails while `isRefused` is true.
    if (url.includes('/data?')) return Response.json({ download: `${location.origin}/file` });
    return isRefused ? Response.error() : Response.json({});
  });
  open();
  await button('Export to Google Drive').click();
  // After a failed connection nobody knows whether the file was written, so the message says that
  // it may be there.
  await expect.element(page.getByText('may already be in the folder')).toBeVisible();
  await fileType().selectOptions('PDF');
  await vi.waitFor(() => expect(requests).toHaveLength(4));
  // In order: the CSV link, the request for the drive, the file itself and the PDF link. The last
  // one shows that the folder doesn't stick to later downloads.
  expect(requests.map((request) => readQuery(request).drive_folder_id)).toEqual([
    undefined,
    'a&b',
    undefined,
    undefined,
  ]);
  isRefused = false;
  await button('Export to Google Drive').click();
  await expect.element(page.getByText('The file was exported.')).toBeVisible();
});

test('a delivery that fails says why, and is tried again as it was chosen', async () => {
  // One refusal for each kind of failure: a reason from the service, too many requests, and a
  // connection that breaks off. They are used up in this order.
  const refusals = [
    () => Response.json({ user_messages: [{ text: 'No paper.' }] }, { status: 400 }),
    () => new Response('', { status: 429, headers: { 'x-retry-type': 'none' } }),
    () => Response.error(),
  ];
  const requests = fakeService(({ url, method }) => {
    if (url.endsWith('delivery-destinations')) {
      const items = [{ id: 4, display_name: 'Desk', type_name: 'Printer' }];
      return Response.json({ items });
    }
    // Only a POST takes a refusal from the list, so requests for links don't use them up. With the
    // list empty, the fourth delivery is accepted.
    const refuse = method === 'POST' && refusals.shift();
    return refuse ? refuse() : Response.json({ download: 'https://files/1' });
  });
  const onDeliverCompleted = open({ isDeliverToEnabled: true });
  await page.getByRole('radio', { name: 'Deliver to…' }).click();
  // Choosing the delivery disables the fields of the file line.
  await expect.element(fileType()).toBeDisabled();
  await page.getByRole('combobox', { name: 'Copies' }).selectOptions('2');
  // Each round clicks Export without choosing anything again, so the popup has to keep its
  // settings through the failures.
  for (const reason of ['No paper.', /^Too many of your reports/, /may already be delivered/]) {
    await button('Export').click();
    await expect.element(page.getByText(reason)).toBeVisible();
  }
  // A failed delivery must neither report completion nor close the popup; both happen after the
  // fourth attempt.
  expect(onDeliverCompleted).not.toHaveBeenCalled();
  await button('Export').click();
  await vi.waitFor(() => expect(onDeliverCompleted).toHaveBeenCalledOnce());
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  const sent = requests.findLast(({ method }) => method === 'POST');
  // The destination 4 was preselected, as the test doesn't choose one. The copies are a text
  // because select fields pass texts, and the page break is 0 because level 3 exceeds the two
  // groups.
  expect(await sent?.json()).toEqual({
    destination_id: 4,
    num_copies: '2',
    show_header: true,
    page_break_group: 0,
  });
});

test('destinations stand by kind, and the first one is chosen', () => {
  const toItem = (display_name: string, type_name: string, id: number) => ({
    id,
    display_name,
    type_name,
  });
  const items = [
    toItem('a', 'email', 1),
    toItem('beta', 'Printer', 2),
    toItem('Alpha', 'Printer', 3),
  ];
  const { deliveryDestinationOptions, defaultDeliveryDestination } =
    DeliveryDestinationsService.transformDeliveryDestinationsToOptions(items);
  // Alpha has the id 3 and comes after beta in the input, so the default follows the sorted
  // options and not the order of the service.
  expect(defaultDeliveryDestination).toBe(3);
  expect(deliveryDestinationOptions.map(({ groupLabel }) => groupLabel)).toEqual([
    'Printer',
    'email',
  ]);
  // Without destinations there is no default, which keeps the Export button disabled for a
  // delivery.
  expect(DeliveryDestinationsService.transformDeliveryDestinationsToOptions([])).toEqual({
    deliveryDestinationOptions: [],
    defaultDeliveryDestination: undefined,
  });
});

test('only the newest run settles, and none that was called off', async () => {
  // Collects the function that ends each run, so the test can end them in any order. `checks`
  // collects what each run can ask to learn whether it was aborted.
  const ends: ((job: string) => void)[] = [];
  const checks: (() => boolean)[] = [];
  const runner = new PreExportRunner<string>({
    onRunPreExport: ({ isAbortedFn }) => {
      checks.push(isAbortedFn);
      return new Promise((resolve) => ends.push(resolve));
    },
  });
  const settled: string[] = [];
  for (let run = 0; run < 2; run++) runner.runPreExport().then((job) => settled.push(job));
  // Starting the second run aborted the first. The flag belongs to each run, so the second isn't
  // affected.
  expect(checks.map((isAborted) => isAborted())).toEqual([true, false]);
  // The runs end in reverse order, and the late 'first' must be ignored although its job did
  // arrive.
  ends[1]?.('second');
  ends[0]?.('first');
  await vi.waitFor(() => expect(settled).toEqual(['second']));
  runner.runPreExport().then((job) => settled.push(job));
  runner.abortPreExport();
  ends[2]?.('third');
  // A promise that doesn't settle can't be awaited. The timeout runs after the pending promise
  // callbacks, so a wrongly delivered 'third' would be in the list by then.
  await new Promise((resolve) => setTimeout(resolve));
  expect(settled).toEqual(['second']);
});
