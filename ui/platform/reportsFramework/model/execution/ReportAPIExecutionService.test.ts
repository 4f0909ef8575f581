/*
 * Runs the execution service against faked HTTP answers and checks both directions: the address
 * and headers it sends, and the result or error it makes of the answer. Each test sets its answer
 * with `fakeService` before it calls `run`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { AbortableCollection } from '../../../core/http/AbortableCollection';
import { fakeService } from '../../../core/http/fakeService';
import { loadView } from '../views/fakeView';
import { ReportAPIExecutionService } from './ReportAPIExecutionService';

afterEach(() => vi.restoreAllMocks());

/**
 * The key contains characters that must be escaped in a path, and `more` can replace any of the
 * defaults.
 */
const run = (more: object = {}) =>
  new ReportAPIExecutionService({ abortableContext: new AbortableCollection() }).execute({
    reportKey: ';|hours|;',
    reportState: loadView(),
    ...more,
  });

test('a run brings rows, with the sizes of pages that the view has', async () => {
  const rows = [{ values: ['Ann'] }];
  const header = { columns: [{ name: 'Name', data_type: 'string' }] };
  const requests = fakeService(() => Response.json({ header, body: { rows } }));
  // The answer has no paging at all, so `rowOptions` can only come from the view's state.
  expect(await run({ reportExecParams: { isForceDbRefresh: true } })).toMatchObject({
    data: [{ Name: 'Ann' }],
    paging: { rowOptions: [10, 20] },
  });
  expect(requests[0]?.url).toMatch(/\/ui\/reports\/%3B%7Chours%7C%3B\/execution$/);
  expect(requests[0]?.headers.get('X-Report-Source')).toBe('Main');
});

test('a report with a layout of its own gets the answer as it came', async () => {
  fakeService(() => Response.json({ dots: [1, 2] }));
  // Without columns the service returns before it tries to read rows, which this answer doesn't
  // have.
  const reportState = { ...loadView(), isColumnBased: false };
  expect(await run({ reportState })).toEqual({ customData: { dots: [1, 2] } });
});

// The first two answers differ only in the `x-retry-type` header, which decides the flag on the
// error. The last one has status 200, yet its messages must still make the run fail.
test.each<[string, Response, object]>([
  [
    'too many others run',
    Response.json({}, { status: 400, headers: { 'x-retry-type': 'none' } }),
    { isReachedLimitOfBGExecution: true },
  ],
  [
    'it takes too long',
    Response.json({}, { status: 400, headers: { 'x-retry-type': 'schedule' } }),
    { isExecutionCanBeScheduled: true },
  ],
  [
    'the service says no',
    Response.json({ user_messages: [{ text: 'Choose a period.' }] }, { status: 400 }),
    { messages: [{ text: 'Choose a period.' }] },
  ],
  [
    'the report itself fails',
    Response.json({ messages: [{ text: 'Choose a period.' }] }),
    { messages: [{ text: 'Choose a period.' }] },
  ],
])('a run ends with the reason if %s', async (_, answer, reason) => {
  fakeService(() => answer);
  await expect(run()).rejects.toMatchObject(reason);
});
