/*
 * Checks how exports that run in the background become messages, and how polling passes these on
 * until no export is in progress. Timers are faked, so minutes of polling go by at once, and
 * `loadPendingExports` is replaced on each instance that loads. A poll schedules the next one only
 * after its own answer, so time must be advanced asynchronously.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ReportLoadingState } from '../ReportState';
import {
  getMessagesData,
  isMessagesChanged,
  ReportBackgroundProcessingService,
  type ScheduledViewExports,
} from './ReportBackgroundProcessingService';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const view = (settings_id: number, ...statuses: string[]): ScheduledViewExports => ({
  name: `View ${settings_id}`,
  settings_id,
  pending_exports: statuses.map((status) => ({ status })),
});
const message = (reportViewId: number) => ({
  reportViewId,
  reportViewName: `View ${reportViewId}`,
});

test('the notes tell what is under way, and what is done', async () => {
  const exports = [view(5, 'COMPLETED'), view(7, 'PENDING', 'COMPLETED'), view(8, 'FAILED')];
  // View 7 has an export of each kind and so appears in both places. View 5 is completed too, but
  // the last such view in the list wins. "FAILED" counts as neither, so view 8 gives no message.
  expect(getMessagesData(exports, 7)).toEqual({
    inProgressExports: [message(7)],
    completedExport: message(7),
    isCurrentViewInProcessOfBGExport: true,
  });
  const service = new ReportBackgroundProcessingService();
  const load = vi.spyOn(service, 'loadPendingExports').mockResolvedValue(exports);
  const request = { reportKey: '42', activeViewId: 7 };
  const { loadingState } = await service.processPendingExports(request);
  expect(loadingState).toBe(ReportLoadingState.BACKGROUND_EXPORT);
  load.mockResolvedValue([]);
  // Without exports the result has no keys at all, so merging it into a state changes nothing.
  expect(await service.processPendingExports(request)).toEqual({});
});

test.each([
  ['the same in another order', [3, 5], [5, 3], false],
  ['another view', [3, 5], [3, 6], true],
  ['one less', [3, 5], [3], true],
])('news are told from %s', (_, before, now, isChanged) => {
  const messages = { prevInProgress: before.map(message), newInProgress: now.map(message) };
  const completed = { prevCompleted: message(1), newCompleted: message(1) };
  // The ids are sorted before they are compared: 3, 5 and 5, 3 both become "3,5".
  expect(isMessagesChanged({ ...messages, ...completed })).toBe(isChanged);
  expect(isMessagesChanged({ ...messages, ...completed, newCompleted: null })).toBe(true);
});

test('a report hears of its exports until all are done, whatever fails in between', async () => {
  const service = new ReportBackgroundProcessingService();
  const load = vi
    .spyOn(service, 'loadPendingExports')
    .mockRejectedValueOnce({ status: 500 })
    .mockResolvedValueOnce([view(7, 'IN_PROGRESS')])
    .mockRejectedValueOnce({ status: 500 })
    .mockResolvedValueOnce([view(7, 'COMPLETED')]);
  const onUpdateMessages = vi.fn();
  await service.startPolling({ reportKey: '42', onUpdateMessages });
  // Ten more polls would fit into this time, but the fourth request, after 180 seconds, finds
  // nothing in progress and schedules no other.
  await vi.advanceTimersByTimeAsync(600_000);
  expect(load).toHaveBeenCalledTimes(4);
  // The two failed requests lead to no call, so the messages shown before them stay.
  expect(onUpdateMessages.mock.calls).toEqual([
    [{ inProgressExportsMessages: [message(7)], completedExportMessage: null }],
    [{ inProgressExportsMessages: [], completedExportMessage: message(7) }],
  ]);
});

test('who has stopped listening hears nothing more', async () => {
  const service = new ReportBackgroundProcessingService();
  const load = vi.spyOn(service, 'loadPendingExports').mockResolvedValue([view(7, 'PENDING')]);
  const [first, second] = [vi.fn(), vi.fn()];
  // Not awaited, so that polling stops while the first request is still open. Its answer then
  // belongs to an outdated poll and is dropped.
  const started = service.startPolling({ reportKey: '42', onUpdateMessages: first });
  service.stopPolling();
  await Promise.all([started, service.startPolling({ reportKey: '42', onUpdateMessages: second })]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(first).not.toHaveBeenCalled();
  // Once at the start and once after 60 seconds.
  expect(second).toHaveBeenCalledTimes(2);
  service.stopPolling();
  await vi.advanceTimersByTimeAsync(600_000);
  // One request for the first listener and two for the second; the cleared timer adds none.
  expect(load).toHaveBeenCalledTimes(3);
});
