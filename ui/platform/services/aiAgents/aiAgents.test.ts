/*
 * Runs the chat's services against a fake that records requests and gives prepared answers, from
 * sending messages and reading limits to mapping the history, uploading files and reporting
 * errors. Small builders create the answers and history items that the tests combine. The shared
 * hooks silence the console, switch the chat's toggles on and fail a test in which a dialog
 * appeared, because these functions must hand failures to their caller. A fake has to be installed
 * before the call whose requests it should catch.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { messagePort } from '../../core/http/messagePort';
import { ScreenMetadata } from '../screenMetadata/ScreenMetadata';
import { ScreenMetadataService } from '../screenMetadata/ScreenMetadataService';
import {
  getAgents,
  getMaxAttachmentCount,
  getTimeline,
  isAiAgentsChatEnabled,
  postAgentAction,
  sendMessage,
  withAgentDisplayNames,
} from './AiAgentsService';
import { reportAiAgentError } from './aiAgentErrors';
import { findRestPath } from './findRestPath';
import { type AiChatTimelineItem, mapTimelineToMessages } from './timeline';
import { uploadAttachments } from './uploadAttachments';

/**
 * Collects both the errors and the warnings of the message port, so one check after each test
 * covers them.
 */
const dialogs = vi.fn();
beforeEach(() => {
  // Failures are logged on purpose by the code under test. The test of reports also reads its
  // records from this spy.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(messagePort, 'error').mockImplementation(dialogs);
  vi.spyOn(messagePort, 'warning').mockImplementation(dialogs);
  // Both toggles are needed before the chat's screen is even loaded. A test for a company without
  // one of them sets the user again.
  User.set({ company: { toggles: ['AI_AGENTS', 'NAVIX_AI_GLOBAL_PANEL_BUTTON'] } });
});
afterEach(() => {
  expect(dialogs).not.toHaveBeenCalled();
  vi.restoreAllMocks();
});

const LOCATION = 'https://a.example/ta/rest/ui/ai/agents/response/k1';
/**
 * 202 is the one status that counts as accepted. Without a location, the header is left out
 * altogether.
 */
const accept = (location?: string, status = 202) =>
  Response.json(
    { message_key: 'k1' },
    { status, headers: location ? { Location: location } : undefined },
  );
/**
 * The status, the code and the exact text must all match for the refusal to count as a session
 * error. With any of them changed, the message would fail at once instead of being retried.
 */
const busy = () =>
  Response.json(
    { errors: [{ code: 400, message: 'Session is not in a state to receive messages' }] },
    { status: 400 },
  );
/**
 * Has a query already, so the parameter for a new session must be joined with `&` instead of `?`.
 */
const URL_PATH = '/ui/ai/agents/1/messages?agentMessage=true';

test('a busy session gives way to a new one', async () => {
  const answers = [busy(), accept(LOCATION)];
  // The first request is refused and the second accepted. A third would get a network error.
  const requests = fakeService(() => answers.shift() ?? Response.error());
  const message = { text: 'Hi', hiddenContext: new Map([['a', 1]]) };
  expect(await sendMessage(message, URL_PATH, 'k0')).toEqual({
    id: 'k1',
    _links: { message: LOCATION },
  });
  // Each retry starts from the original address, so the parameter doesn't pile up.
  expect(requests.map(({ url }) => url.split('?')[1])).toEqual([
    'agentMessage=true',
    'agentMessage=true&start_new_session=1',
  ]);
  expect(await requests[0]?.json()).toEqual({ message: 'Hi', hidden_context: '{"a":1}' });
  const ids = requests.map(({ headers }) => headers.get('x-correlation-id'));
  // Two different ids and the added null make 3. A missing header reads as null and a repeated id
  // collapses, so either would make the set smaller.
  expect(new Set([...ids, null]).size).toBe(3);
  expect(requests[1]?.headers.get('x-response-key')).toBe('k0');
});

// The number is how many requests are expected: only the session error is retried, up to 5
// attempts, and the others end after 1. In the last row, the slash at the end leaves an empty last
// path segment, so no id can be read.
test.each<[string, () => Response, number, string]>([
  ['a session that never gets ready', busy, 5, 'after 5 session recovery attempts'],
  ['another refusal', () => Response.json({}, { status: 400 }), 1, 'status 400'],
  [
    'an answer that only looks well',
    () => accept(LOCATION, 200),
    1,
    'Unexpected response status: 200',
  ],
  ['no word on where the reply will be', () => accept(), 1, 'Location header is missing'],
  ['a reply without a name', () => accept(`${LOCATION}/`), 1, 'Message ID is missing'],
])('%s fails the message', async (_what, answer, count, error) => {
  const requests = fakeService(answer);
  await expect(sendMessage({ text: 'Hi' }, URL_PATH)).rejects.toThrow(error);
  expect(requests).toHaveLength(count);
  expect(await requests[0]?.json()).toEqual({ message: 'Hi' });
});

test.each([
  [() => accept(LOCATION), { key: 'k1', _links: { message: LOCATION } }],
  [() => accept(LOCATION, 200), 'Failed to send confirmation'],
  [() => accept(), 'Location header is missing'],
])('an answer counts once the agent has taken it (%#)', async (answer, outcome) => {
  fakeService(answer);
  // Turns a failure into its message, so that one comparison serves both the results and the
  // errors.
  const posted = postAgentAction('/accept', { a: 1 }).catch(({ message }) => message);
  expect(await posted).toEqual(outcome);
});

/**
 * `show_chat` is the control from which the chat's availability and limits are read. The recorded
 * requests are returned so that a test can count them.
 */
const screen = (visible: boolean, properties = {}) =>
  fakeService(() => Response.json({ items: [{ id: 'show_chat', visible, properties }] }));

// A missing property counts as true, as the first row shows, but a hidden control outweighs a
// property that is true.
test.each([
  [true, {}, true],
  [true, { navix_assistant_active: false }, false],
  [false, { navix_assistant_active: true }, false],
])('the chat is offered where its control is (%s, %o)', async (visible, properties, expected) => {
  screen(visible, properties);
  expect(await isAiAgentsChatEnabled()).toBe(expected);
});

// The toggles are checked first, so the screen isn't requested.
test('companies without the assistant aren’t asked about it', async () => {
  User.set({ company: { toggles: ['AI_AGENTS'] } });
  const requests = screen(true);
  expect(await isAiAgentsChatEnabled()).toBe(false);
  expect(requests).toHaveLength(0);
});

// Text is converted to a number. "abc" gives NaN and "0" gives 0, both falsy, so the default of 5
// applies, as it does for a missing property.
test.each([
  ['7', 7],
  ['abc', 5],
  ['0', 5],
  [undefined, 5],
])('a limit of %s files counts as %s', async (value, limit) => {
  screen(true, { agents_max_attachment_count: value });
  expect(await getMaxAttachmentCount()).toBe(limit);
});

test('what the service says about a screen is read as it is, and what it doesn’t name is hidden', async () => {
  const requests = fakeService(() =>
    Response.json({
      items: [
        { id: 'a', visible: true, properties: { limit: false, system_setup_link: '/x' } },
        { id: 'a', visible: false },
      ],
    }),
  );
  const metadata = await ScreenMetadataService.load('a/b.Ui', { name: 'A & B' });
  expect(requests[0]?.url).toContain('/ta/rest/ui/screen/a%2Fb.Ui?name=A%20%26%20B');
  const describe = (id: string) => {
    const control = metadata.get(id);
    return [
      control.isVisible(),
      control.isReadOnly(),
      control.isRequired(),
      control.getProperty('limit', 5),
      control.getProperty('other', 5),
      control.getSystemSetupLink(),
    ];
  };
  // Of two entries with the same id, the first one counts here. The limit stays false because the
  // default of 5 only replaces a property that is missing.
  expect(describe('a')).toEqual([true, false, false, false, 5, '/x']);
  expect(describe('b')).toEqual([false, false, false, 5, 5, undefined]);
  expect(ScreenMetadata.fromResponse(null).get('a').isVisible()).toBe(false);

  // This answer never comes, so only the abort can settle the promise.
  fakeService(() => new Promise(() => {}));
  const { promise, abortRequest } = ScreenMetadataService.abortableLoad('a');
  abortRequest();
  await expect(promise).rejects.toEqual({ isHttpRequestAborted: true });
});

/**
 * Works for seconds from 0 to 9 only, because the leading zero is fixed.
 */
const at = (second: number) => `2024-05-01T10:00:0${second}.000Z`;
const item = (second: number, message: AiChatTimelineItem['message']): AiChatTimelineItem => ({
  kind: 'MESSAGE',
  date_time: at(second),
  key: `k${second}`,
  message,
});
const attach = (second: number, file_name: string): AiChatTimelineItem => ({
  kind: 'ATTACHMENT',
  date_time: at(second),
  attachment: { id: second, file_name, file_size: 2048 },
});
/**
 * Characters 17 to 22 of the ISO time are the seconds and milliseconds, such as "07.001", which is
 * enough to tell these messages apart.
 */
const summarize = (items: AiChatTimelineItem[], isFirstPage = true) =>
  mapTimelineToMessages(items, isFirstPage).map(({ id, text, status, attachments }) => [
    id.slice(17, 23),
    text,
    status,
    ...(attachments?.map(({ name, docType, size }) => `${name} ${docType} ${size}`) ?? []),
  ]);

test('the history becomes messages, with what the user has answered and attached', () => {
  const accepted = { action: 'ACCEPT', data: 1 };
  const items = [
    item(7, {
      type: 'AGENT_TO_CONFIRM',
      message: '',
      _links: { accept: '/a' },
      input_data: accepted,
    }),
    item(6, { type: 'USER_TO_AGENT', message: '{"a":1}' }),
    attach(5, 'a.csv'),
    attach(4, 'b.'),
    item(3, { type: 'AGENT_TO_USER', message: { response: 'Hi' }, _links: { accept: '/a' } }),
    attach(2, 'c'),
    { kind: 'ATTACHMENT', date_time: at(1) } satisfies AiChatTimelineItem,
  ];
  // Items come newest first. The answer at 7 becomes a message of its own, 1 ms after the reply,
  // which keeps the ids distinct. The files at 5 and 4 join the user's message at 6, while the
  // file at 2 precedes an agent's reply and so stands alone. The item at 1 has no attachment and
  // disappears.
  expect(summarize(items)).toEqual([
    ['07.001', 'Accept', 'AGENT_COMPLETED'],
    ['07.000', 'Confirm this to continue.', 'AGENT_COMPLETED'],
    ['06.000', '{"a":1}', 'AGENT_ACCEPTED', 'a.csv csv 2 KB', 'b.  2 KB'],
    ['03.000', 'Hi', 'AGENT_COMPLETED'],
    ['02.000', '', 'USER_ADDED_ATTACHMENT', 'c  2 KB'],
  ]);
});

test('what the user has answered is called in the history as it was on its button', () => {
  const message = { type: 'quickform', response: { confirm_action: 'Save', cancel_action: ' ' } };
  const answer = (action: string) =>
    summarize([item(1, { message, input_data: { action, data: 1 } })])[0]?.[1];
  // The blank label of the cancel button is ignored in favour of the general "Reject".
  expect([answer('ACCEPT'), answer('REJECT')]).toEqual(['Save', 'Reject']);
});

// Only a reply on the first page, with a link for the user's own answer, waits for confirmation. A
// `sync` link isn't such an answer.
test.each([
  ['the newest reply', { accept: '/a' }, true, 'USER_CONFIRMING'],
  ['one with other answers', { custom_action: '/a' }, true, 'USER_CONFIRMING'],
  ['one that the page answers itself', { sync: '/a' }, true, 'AGENT_COMPLETED'],
  ['the newest of an older page', { accept: '/a' }, false, 'AGENT_COMPLETED'],
])('%s waits for the user where it can be answered', (_which, _links, isFirstPage, status) => {
  const reply = item(1, { type: 'AGENT_TO_USER', message: 'Well?', _links });
  expect(summarize([reply], isFirstPage)).toEqual([['01.000', 'Well?', status]]);
});

test('an answer without the lists that were asked for is a failure', async () => {
  fakeService(() => Response.json({}));
  await expect(getAgents()).rejects.toThrow();
  await expect(getTimeline('/ui/ai/agents/1/timeline', 0)).rejects.toThrow();
});

test('only the first page of the history has suggestions pushed', async () => {
  // A total of 0 marks this as an empty history, so the missing items aren't taken for a failure.
  const requests = fakeService(() => Response.json({ currentPage: 0, totalSize: 0, pageSize: 20 }));
  for (const page of [0, 1]) await getTimeline('/ui/ai/agents/1/timeline?x=1', page);
  expect(requests.map(({ url }) => new URL(url).search)).toEqual([
    '?page=0&trigger_suggestions=true',
    '?page=1',
  ]);
});

test('files go one by one, and each that fails says why', async () => {
  const requests = fakeService(async (request) => {
    const { name } = (await request.formData()).get('file') as File;
    if (name === 'a.csv') return Response.json({ id: 5 }, { status: 201 });
    const user_messages = [{ severity: 'ERROR', text: 'No programs' }];
    return Response.json({ user_messages }, { status: 400 });
  });
  const files = ['a.csv', 'b.exe'].map((name) => new File(['a'], name));
  // The numeric id 5 comes back as text, and the refused file carries the service's own message.
  expect(await uploadAttachments(files, '-1')).toEqual({
    succeeded: [{ file: files[0], attachmentId: '5' }],
    failed: [{ file: files[1], error: 'No programs' }],
    successMessage: '1 file was uploaded.',
    failureMessage: expect.stringContaining('b.exe — No programs'),
  });
  expect(requests[0]?.url).toContain('/ta/rest/ui/ai/agents/-1/attachments');
});

test('agents that share a name are told apart', () => {
  const agents = [
    { name: 'Payroll', version: 1 },
    { name: 'Payroll', version: 2 },
    { name: 'Time', version: 1 },
  ];
  expect(withAgentDisplayNames(agents).map(({ display_name }) => display_name)).toEqual([
    'Payroll - (1)',
    'Payroll - (2)',
    'Time',
  ]);
});

test('a report never throws, and comes once for each message', () => {
  const previous = globalThis.__TOVU_DEBUG__;
  globalThis.__TOVU_DEBUG__ = true;
  const context = { messageId: 'm1', messageType: undefined };
  const cause = { status: 500, response: { errors: [1] } };
  for (let i = 0; i < 2; i++) {
    reportAiAgentError('SEND_FAILED', '1', new Error('No', { cause }), context);
  }
  // Restored before the checks, so a failed expectation can't leave the flag set for later tests.
  globalThis.__TOVU_DEBUG__ = previous;
  // The record is the second argument of the report's log call. Errors logged on their own have no
  // second argument and drop out here.
  const records = vi.mocked(console.error).mock.calls.flatMap(([, record]) => record ?? []);
  expect(records).toEqual([
    {
      errorName: 'SEND_FAILED',
      agentId: '1',
      context: { messageId: 'm1' },
      error: expect.objectContaining({ message: 'No', cause: { httpStatus: 500, errors: [1] } }),
    },
  ]);
});

// An encoded slash in the query is kept, but a path that climbs above the base gives undefined,
// even if its dots or slashes are encoded. So do empty text and values other than text.
test.each([
  ['/ui/jobs/1?a=%2F..', '/ui/jobs/1?a=%2F..'],
  ['/../../logout', undefined],
  ['ui/%2e%2e/%2e%2e/x', undefined],
  ['/..%2f..%2flogout', undefined],
  ['', undefined],
  [5, undefined],
])('of %s only what lies below the REST base is called', (address, path) => {
  expect(findRestPath(address)).toBe(path);
});
