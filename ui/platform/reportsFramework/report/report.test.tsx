/*
 * Renders whole reports in a browser against a fake service and checks what users see and what is
 * sent. Tests let each run succeed or fail through `getRun`, so they control when rows arrive.
 * Where a test passes a function to `fakeReportService`, it answers chosen requests itself, and a
 * falsy answer leaves the request to the fake. Failures are mostly switched by a local `isDown`,
 * which has to change before the click or call that causes the next request.
 */
import { Event, emitter } from '@tovu/runtime';
import { createRef } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { AskRequest } from '../../runtime/events/ask';
import type { ReportContext } from '../api/ReportContext';
import { createViewOf, fakeReportService } from '../owner/fakeReport';
import { FailureFrameContext } from '../owner/ReportFailure';
import { EmbeddedPageReport } from './EmbeddedPageReport';
import { InlineReport } from './InlineReport';
import ReportBasedLookupEntry from './ReportBasedLookupEntry';

afterEach(() => vi.restoreAllMocks());

// Covers rows, paging and the context that the host gets through its ref.
test('a report shows its rows, turns its pages, and tells its host', async () => {
  const { runs, getRun } = fakeReportService();
  const reportContextRef = createRef<ReportContext>();
  await render(
    <InlineReport reportURI="/hours" settingsId={7} reportContextRef={reportContextRef} />,
  );
  (await getRun(1)).succeed();
  await expect.element(page.getByRole('cell', { name: 'Row 1' })).toBeVisible();
  await userEvent.click(page.getByRole('button', { name: 'Next page' }));
  (await getRun(2)).succeed();
  // `getRun` counts from 1 but the array from 0, so this is the second run. Page numbers start at
  // 0 as well: the second page is number 1.
  expect(runs[1]?.sent.page).toEqual({ number: 1, size: 20 });
  reportContextRef.current?.showWarning('Look here');
  await expect.element(page.getByText('Look here')).toBeVisible();
});

// Selects a row, lets the next page fail, and then loads it with another try.
test('a page that fails says why, can be tried again, and leaves a lookup’s choice alone', async () => {
  const { getRun } = fakeReportService();
  const onChangeSelectedRows = vi.fn();
  await render(
    <ReportBasedLookupEntry
      reportURI="/people"
      isMultiSelect
      onChangeSelectedRows={onChangeSelectedRows}
    />,
  );
  (await getRun(1)).succeed();
  await userEvent.click(page.getByRole('checkbox', { name: 'Row 2' }));
  await userEvent.click(page.getByRole('button', { name: 'Next page' }));
  (await getRun(2)).refuse();
  await expect.element(page.getByText('Not today.')).toBeVisible();
  await userEvent.click(page.getByRole('button', { name: 'Try again' }));
  (await getRun(3)).succeed();
  await expect.element(page.getByRole('checkbox', { name: 'Row 2' })).toBeChecked();
  // Exactly one call with one argument, a list of one row: neither the failure nor the retry
  // reported a selection again.
  expect(onChangeSelectedRows.mock.calls).toEqual([[[{ name: 'Row 2', value: 12 }]]]);
});

// Here the report isn't drawn from columns but by a component that the page delivers through an
// event.
test('a report with a layout of its own can be tried again, too', async () => {
  const Board = ({ data }: { data: { title?: string } }) => <p>{data.title}</p>;
  // Answers the request for a layout in the shape of a loaded module, with the component as its
  // default export.
  emitter.on(Event.LoadExtReportLayout, ({ resolve }: AskRequest) => resolve({ default: Board }));
  const view = createViewOf(7);
  const report = { ...view.report, column_based: false, layout_impl: 'BOARD' };
  let isDown = true;
  fakeReportService(({ url }) => {
    // Only the execution fails, so the view and its layout are known when the error appears.
    if (!url.endsWith('/execution')) return url.includes('/settings/7') && { ...view, report };
    return isDown ? new Response('', { status: 500 }) : { title: 'Who is in' };
  });
  await render(<InlineReport reportURI="/hours" settingsId={7} />);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect.element(tryAgain).toBeVisible();
  isDown = false;
  await userEvent.click(tryAgain);
  await expect.element(page.getByText('Who is in')).toBeVisible();
  // The notice has to go once the data is there.
  await expect.element(tryAgain).not.toBeInTheDocument();
});

// Starts without a view mode, in which case no run may begin.
test('rows are loaded once a host that shows one chart wants them', async () => {
  const view = createViewOf(7, { fields: ['Name'] });
  const { runs, getRun } = fakeReportService(({ url }) => /settings\/7/.test(url) && view);
  const reportContextRef = createRef<ReportContext>();
  const host = { reportURI: '/hours', settingsId: 7, isSingleChartMode: true, reportContextRef };
  const screen = await render(<InlineReport {...host} />);
  await vi.waitFor(() => expect(reportContextRef.current).toBeTruthy());
  // That nothing happens can't be awaited, so a run started by mistake gets 300 ms to show up.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(runs).toHaveLength(0);
  // The mode goes from undefined to 'DATA', the change on which `useSingleChart` refreshes the
  // report.
  await screen.rerender(<InlineReport {...host} singleChartModeSettings={{ viewMode: 'DATA' }} />);
  (await getRun(1)).succeed();
  await expect.element(page.getByRole('cell', { name: 'Row 1' })).toBeVisible();
});

// Every request gets a 404 at first, so the report fails before its first run.
test('a view that can’t be loaded gives way to another try', async () => {
  let isDown = true;
  const { getRun } = fakeReportService(
    () => isDown && Response.json({ errors: [{ message: 'It is gone.' }] }, { status: 404 }),
  );
  // The frame puts the page's own heading around a failure notice. It has to vanish with the
  // notice, as the last line checks.
  await render(
    <FailureFrameContext value={(notice) => [<h1 key="title">My hours</h1>, notice]}>
      <InlineReport reportURI="/hours" settingsId={7} />
    </FailureFrameContext>,
  );
  await expect.element(page.getByText('It is gone.')).toBeVisible();
  const ownTitle = page.getByRole('heading', { name: 'My hours' });
  await expect.element(ownTitle).toBeVisible();
  isDown = false;
  await userEvent.click(page.getByRole('button', { name: 'Try again' }));
  (await getRun(1)).succeed();
  await expect.element(page.getByRole('cell', { name: 'Row 1' })).toBeVisible();
  await expect.element(ownTitle).not.toBeInTheDocument();
});

// Separates a failed refresh of the screen's data from a failure of the report, which must remain
// usable.
test('a report stays when what its page says of it can’t be loaded anew', async () => {
  let isDown = false;
  const { getRun } = fakeReportService(({ url }) => {
    // Other requests go to the fake. The screen's data loads at first and fails only after
    // `isDown` is set.
    if (!url.includes('/ui/screen/')) return undefined;
    return isDown ? Response.json({}, { status: 500 }) : { items: [] };
  });
  const reportContextRef = createRef<ReportContext>();
  const rowSelectionSettings = { mode: 'MULTI_SELECT', isRowKeyBasedRowSelection: true } as const;
  await render(
    <EmbeddedPageReport
      reportContextRef={reportContextRef}
      rowSelectionSettings={rowSelectionSettings}
      reportURI="/hours"
      screenId="hours"
    />,
  );
  (await getRun(1)).succeed();
  await userEvent.click(page.getByRole('checkbox', { name: 'Row 2' }));
  isDown = true;
  await reportContextRef.current?.refreshScreenMetaData?.();
  await expect.element(page.getByText('The data couldn’t be loaded')).toBeVisible();
  // The tick shows that the report kept its state beside the message.
  await expect.element(page.getByRole('checkbox', { name: 'Row 2' })).toBeChecked();
});

// Leaves a report on its second page with a filter, mounts it again, and reads what the first run
// then asks for.
test('who comes back to a page finds its report as it was left', async () => {
  const { getRun } = fakeReportService();
  const savers = new Map<string, () => unknown>();
  let kept: Record<string, unknown> = {};
  const externalStateService = {
    onSaveState: ({ key, onSaveState }: { key: string; onSaveState: () => unknown }) =>
      void savers.set(key, onSaveState),
    offSaveState: (key: string) => void savers.delete(key),
    // Hands out a state once: the key is removed from `kept`, and an unknown key yields an empty
    // object.
    getSavedStateOnce(key: string) {
      const { [key]: state = {}, ...others } = kept;
      kept = others;
      return state;
    },
  };
  const reportContextRef = createRef<ReportContext>();
  const report = (
    <InlineReport
      reportURI="/hours"
      externalStateService={externalStateService}
      reportContextRef={reportContextRef}
    />
  );
  const left = await render(report);
  (await getRun(1)).succeed();
  await userEvent.click(page.getByRole('button', { name: 'Next page' }));
  (await getRun(2)).succeed();
  // Filtering leads back to the first page. So the click after it asks for number 1, where going
  // on from the page before would give 2.
  reportContextRef.current?.applyInitialFilters({
    initialReportColumnFilters: [['Name', '=', 'Ann']],
  });
  (await getRun(3)).succeed();
  await userEvent.click(page.getByRole('button', { name: 'Next page' }));
  (await getRun(4)).succeed();
  // Has to happen before unmounting, because the report then withdraws its savers, as the check of
  // the size shows.
  kept = Object.fromEntries([...savers].map(([key, save]) => [key, save()]));
  await left.unmount();
  expect(savers.size).toBe(0);

  await render(report);
  // The fifth run is the first after the return, so page and filter must be in it from the start.
  const { page: shown, filters } = (await getRun(5)).sent;
  expect([shown?.number, filters?.find(({ field_name }) => field_name === 'Name')?.values]).toEqual(
    [1, ['Ann']],
  );
});
