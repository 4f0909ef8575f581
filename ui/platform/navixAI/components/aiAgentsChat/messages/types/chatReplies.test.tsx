/*
 * Tests replies that are more than plain text, in a real browser and against a faked agent. Each
 * test puts a reply into a fresh chat and renders it from the chat's message store, so what a
 * click or a timer changes there shows up on the page as well. The agent answers "The end" to
 * whatever it is asked, which lets tests wait for that text as the sign that a round trip is over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../../core/http/fakeService';
import * as service from '../../../../../services/aiAgents/AiAgentsService';
import type { AiAgentMessage } from '../../../../../services/aiAgents/aiAgentRecords';
import type { AiChat } from '../../chat/AiChat';
import { fakeAgent, openChat, summarize } from '../../chat/fakeAgent';
import { MessageStoreInstanceIdContext } from '../../store/MessageStoreInstanceIdProvider';
import { useAiAgentMessages } from '../../store/useAiAgentMessages';
import { AsyncResponseMessage } from './asyncResponse/AsyncResponseMessage';
import { ClickableSuggestions } from './clickableSuggestions/ClickableSuggestions';
import { ExampleReply, toMessage } from './exampleReply';
import { JobProgress } from './jobProgress/JobProgress';

// With spy, the service's functions keep working as they are, but their calls are recorded for
// expectations.
vi.mock('../../../../../services/aiAgents/AiAgentsService', { spy: true });

let chat: AiChat;
let asked: { url: string }[];

beforeEach(() => {
  asked = fakeAgent(() => ({
    status: 'OK',
    message: 'The end',
    session_id: 's',
    message_key: 'k',
  }));
  chat = openChat();
});
// Real timers must come back after the test that fakes them, or later tests would wait on a clock
// that stands still.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const DISPLAYS = {
  clickable_suggestions: ClickableSuggestions,
  async_response: AsyncResponseMessage,
  job_progress: JobProgress,
};

/** Renders those of the chat's replies that aren't plain text. */
const Replies = () =>
  useAiAgentMessages().state.map((message) => {
    const { text, status, id } = message;
    const Display = typeof text === 'object' && DISPLAYS[text.type as keyof typeof DISPLAYS];
    // Replies of other types and failed ones render nothing, so a cancelled reply disappears from
    // the page.
    if (!Display || status === 'ERROR') return null;
    return (
      <ExampleReply
        key={id}
        Display={Display}
        text={text}
        message={message}
        selectedAgent={chat.agent}
      />
    );
  });

/**
 * Appends the reply to the chat before rendering, since Replies reads the messages from the store.
 * Values in more override those of a completed reply, such as its status.
 */
const show = (
  type: keyof typeof DISPLAYS,
  response: unknown,
  more: Partial<AiAgentMessage> = {},
) => {
  const text = { type, response, next_response_key: 'next' };
  chat.messages = [...chat.messages, { ...toMessage(text), ...more }];
  return render(
    <MessageStoreInstanceIdContext value={chat.instanceId}>
      <Replies />
    </MessageStoreInstanceIdContext>,
  );
};

test('a suggestion becomes what the user says; then only the question stays', async () => {
  const suggestions = [
    { id: 1, suggestion: 'And Jörg?' },
    null,
    { id: 2, suggestion: 'As a chart' },
  ];
  const { container, getByRole } = await show('clickable_suggestions', {
    message: 'What **else**?',
    suggestions,
  });
  await getByRole('button', { name: 'As a chart' }).click();
  // The agent's answer is now the last message, so the suggestions have lost their place and only
  // the question remains.
  await vi.waitFor(() => expect(summarize(chat.messages).at(-1)?.[1]).toBe('The end'));
  expect(chat.messages[1]).toMatchObject({ sender: 'user', text: 'As a chart' });
  expect(container.querySelector('button')).toBeNull();
  expect(container.textContent?.trim()).toBe('What else?');
});

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

test('long work can be cancelled after three minutes', async () => {
  vi.useFakeTimers();
  // Taken after the timers are faked, so that the time and the component share one clock. The
  // reply is 120 seconds old at first and 186 after the advance, just past the limit of 180.
  const created_at = minutesAgo(2);
  const blocking = { status: 'MESSAGE_BLOCKING' } as const;
  const { container } = await show('async_response', { created_at }, blocking);
  const findButton = () => container.querySelector('button');
  expect(findButton()).toBeNull();
  await vi.advanceTimersByTimeAsync(66_000);
  await vi.waitFor(() => expect(findButton()).not.toBeNull());
  findButton()?.click();
  expect(summarize(chat.messages)).toEqual([['agent', 'Canceled', 'ERROR']]);
  expect(service.cancelResponse).toHaveBeenCalledWith('next');
});

// The age alone doesn't bring the button: an unreadable time shows nothing, and a reply that is no
// longer blocking shows a closing text instead.
test.each([
  ['in work since long', minutesAgo(10), 'MESSAGE_BLOCKING', 'Cancel'],
  ['with a time that nobody can read', 'yesterday', 'MESSAGE_BLOCKING', ''],
  ['that nobody waits for', minutesAgo(10), 'AGENT_COMPLETED', 'This ended without an answer.'],
] as const)('work %s', async (_what, created_at, status, text) => {
  const { container } = await show('async_response', { created_at }, { status });
  expect(container.textContent).toBe(text);
});

test('once a job has ended, the agent is asked what has come of it', async () => {
  // A failed job counts as ended too, so the agent is still asked for the outcome.
  const requests = fakeService(() => Response.json({ id: 7, status: 'FAILED' }));
  await show('job_progress', {
    title: 'Hours are worked out anew',
    job_url: '/jobs/7/status?a=%2F',
    response_url: '/replies/after',
  });
  await vi.waitFor(() => expect(chat.messages.at(-1)?.text).toBe('The end'));
  // The job's address is put below /ta/rest, and its query keeps the encoded slash.
  expect(requests.map(({ url }) => url.replace(location.origin, ''))).toEqual([
    '/ta/rest/jobs/7/status?a=%2F',
  ]);
  expect(asked.map(({ url }) => url)).toEqual(['/replies/after']);
  // Just the reply and the agent's answer: asking for the outcome adds no message from the user.
  expect(chat.messages).toHaveLength(2);
});

test('a job elsewhere gets no request with the user’s session', async () => {
  const requests = fakeService(() => Response.json({}));
  // Below /ta/rest this path would resolve to /logout, outside the prefix. No request is made, yet
  // the agent is asked as if the job had ended.
  await show('job_progress', { job_url: '/../../logout', response_url: '/replies/after' });
  await vi.waitFor(() => expect(chat.messages.at(-1)?.text).toBe('The end'));
  expect(requests).toEqual([]);
});
