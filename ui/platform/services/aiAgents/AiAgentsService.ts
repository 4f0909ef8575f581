import { User } from '@tovu/runtime';
import { readRecords } from '../../core/collections/readRecords';
import type { FullResponse, RequestOptions } from '../../core/http/requestTypes';
import { isPlainObject } from '../../runtime/objects/objectUtils';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { ScreenMetadataService } from '../screenMetadata/ScreenMetadataService';
import { AI_DEFAULT_MAX_ATTACHMENT_COUNT, AI_DEFAULT_MAX_FILE_SIZE } from './aiAgentConstants';
import { reportAiAgentError } from './aiAgentErrors';
import type { AiAgent, AiAgentMessage, AiReplyRecord } from './aiAgentRecords';
import { type AiChatTimelinePage, mapTimelineToMessages } from './timeline';

const AGENTS = '/ui/ai/agents';
const ACCEPTED = 202;
const MAX_SESSION_ATTEMPTS = 5;
const SCREEN = 'tovu.ai.agents.screen.UiScreen_AiAgents';

const client = new DataService();
const DETAILED = { ...EXPLAINED_IN_PLACE, fullResponse: true } satisfies RequestOptions;

/** Whether the chat is available. This is checked in the background, so errors aren't shown. */
export async function isAiAgentsChatEnabled() {
  if (!['AI_AGENTS', 'NAVIX_AI_GLOBAL_PANEL_BUTTON'].every((name) => User.isToggleEnabled(name))) {
    return false;
  }
  const control = await loadChatControl();
  return control.isVisible() && Boolean(control.getProperty('navix_assistant_active', true));
}

export const getMaxAttachmentCount = () =>
  loadLimit('agents_max_attachment_count', AI_DEFAULT_MAX_ATTACHMENT_COUNT);

/** The maximum size of a file that the user sends to an AI agent, in MB. */
export const getMaxFileSize = () =>
  loadLimit('agent_file_upload_size_limit', AI_DEFAULT_MAX_FILE_SIZE);

async function loadLimit(property: string, otherwise: number) {
  const control = await loadChatControl();
  return Number(control.getProperty(property)) || otherwise;
}

async function loadChatControl() {
  const screen = await ScreenMetadataService.load(SCREEN, {}, { isBackground: true });
  return screen.get('show_chat');
}

export async function getAgents() {
  const agents = await client.read<AiAgent[]>(
    `${AGENTS}/list`,
    undefined,
    undefined,
    EXPLAINED_IN_PLACE,
  );
  if (!Array.isArray(agents)) throw new Error('The agents have not come.');
  return withAgentDisplayNames(readRecords(agents));
}

/** Adds a display name to each agent, with the agent's version if several agents share a name. */
export const withAgentDisplayNames = (agents: readonly AiAgent[]) =>
  agents.map((agent) => {
    const isShared = agents.filter(({ name }) => name === agent.name).length > 1;
    return {
      ...agent,
      display_name: isShared ? `${agent.name} - (${agent.version})` : agent.name,
    };
  });

/**
 * Sends a message to an agent, and returns the address of the reply. If the session doesn't accept messages,
 * a new session is started.
 */
export async function sendMessage(
  { text, hiddenContext }: Pick<AiAgentMessage, 'text' | 'hiddenContext'>,
  url: string,
  key?: string,
  isStartingNewSession = false,
) {
  const body = {
    message: text,
    ...(hiddenContext && { hidden_context: JSON.stringify(Object.fromEntries(hiddenContext)) }),
  };
  let address = isStartingNewSession ? withNewSession(url) : url;
  for (let attempt = 1; ; attempt++) {
    try {
      const answer = await client.post<FullResponse>(address, body, nameRequest(key), DETAILED);
      return readLocation(answer);
    } catch (failure) {
      if (!isSessionStateError(failure)) throw explain(failure);
      if (attempt === MAX_SESSION_ATTEMPTS) {
        reportAiAgentError('SESSION_RETRY_EXHAUSTED', undefined, failure, {
          attemptCount: attempt,
        });
        throw new Error(
          `${PREFIX}Failed to send message after ${attempt} session recovery attempts`,
          { cause: failure },
        );
      }
      address = withNewSession(url);
    }
  }
}

const PREFIX = 'NavixAI - Agent Chat - error: ';

function explain(failure: unknown) {
  if (failure instanceof Error) return failure;
  return new Error(PREFIX + (isPlainObject(failure) ? `status ${failure.status}` : failure), {
    cause: failure,
  });
}

function readLocation(answer: FullResponse | null) {
  if (answer?.statusCode !== ACCEPTED) {
    throw new Error(`${PREFIX}Unexpected response status: ${answer?.statusCode}`);
  }
  const { location } = answer.headers;
  if (!location) throw new Error(`${PREFIX}Location header is missing from response`);
  return { id: extractMessageId(location), _links: { message: location } };
}

export function extractMessageId(location: string) {
  const id = new URL(location).pathname.split('/').at(-1);
  if (!id) {
    throw new Error(
      "NavixAI - extractMessageId - error: 'Message ID is missing from location header'",
    );
  }
  return id;
}

export const withNewSession = (address: string) =>
  `${address}${address.includes('?') ? '&' : '?'}start_new_session=1`;

/** Whether a message was refused because the agent is still working, or waits for the user's answer. */
export function isSessionStateError(failure: unknown) {
  if (!isPlainObject(failure) || failure.status !== 400) return false;
  const errors = isPlainObject(failure.response) ? failure.response.errors : undefined;
  return (
    Array.isArray(errors) &&
    errors.some(
      (error) =>
        error?.code === 400 && error.message === 'Session is not in a state to receive messages',
    )
  );
}

/** Loads an agent's reply as far as it has been written. */
export async function getResponse(url?: string) {
  if (!url) throw new Error('URL to get response is missing');
  const options = { ...EXPLAINED_IN_PLACE, isRequired: true };
  return client.get<AiReplyRecord | null>(url, undefined, undefined, options);
}

/** Stops an agent that is working on a reply. */
export const cancelResponse = (key: string) =>
  client.post(
    `${AGENTS}/response/${encodeURIComponent(key)}/cancel`,
    {},
    nameRequest(),
    EXPLAINED_IN_PLACE,
  );

/** Sends the user's answer to a reply, and returns the address of the next reply. */
export async function postAgentAction(url: string, body: unknown = {}, responseKey?: string) {
  const answer = await client.post<FullResponse<{ message_key?: string } | null> | null>(
    url,
    body,
    nameRequest(responseKey),
    DETAILED,
  );
  if (answer?.statusCode !== ACCEPTED) throw new Error('Failed to send confirmation');
  const { location } = answer.headers;
  if (!location) throw new Error('Location header is missing');
  return { key: answer.data?.message_key ?? '', _links: { message: location } };
}

/** Sends data that an agent has requested in the middle of its reply. */
export const postContext = (url: string, context: unknown, responseKey?: string) =>
  client.post(url, context, nameRequest(responseKey), EXPLAINED_IN_PLACE);

/** Loads a page of a chat's history, latest messages first. The first page also triggers suggestions. */
export async function getTimeline(url: string, page: number) {
  const [path = ''] = url.split('?');
  const { items, currentPage, totalSize, pageSize, hasHistoryLoadFailed } =
    await client.read<AiChatTimelinePage>(
      path,
      { page, ...(page === 0 && { trigger_suggestions: true }) },
      undefined,
      EXPLAINED_IN_PLACE,
    );
  if (!items && totalSize === undefined) throw new Error('The history has not come.');
  return {
    messages: mapTimelineToMessages(readRecords(items), page === 0),
    currentPage,
    totalSize,
    pageSize,
    hasHistoryLoadFailed: Boolean(hasHistoryLoadFailed),
  };
}

export const deleteHistory = (remoteId: string) =>
  client.delete(
    `${AGENTS}/${encodeURIComponent(remoteId)}/history`,
    undefined,
    undefined,
    EXPLAINED_IN_PLACE,
  );

export const sendFeedback = (
  source: string,
  score: boolean,
  comment: string,
  tags: readonly string[],
  remoteId?: string,
) =>
  client.post(
    `${AGENTS}/feedback?source=${encodeURIComponent(source)}`,
    {
      feedback_disposition: score,
      feedback_comment: comment,
      feedback_tags: tags,
      remote_id: remoteId,
    },
    undefined,
    EXPLAINED_IN_PLACE,
  );

/** Headers: an id for the service's log, and the key of the AI agent's reply that the request answers. */
const nameRequest = (responseKey?: string) => ({
  'x-correlation-id': createCorrelationId(),
  'x-response-key': responseKey || undefined,
});

/** Returns `fallback` on pages without encryption, where browsers can't create random ids. */
export function createCorrelationId(fallback?: string) {
  try {
    return crypto.randomUUID();
  } catch (error) {
    console.error(error);
    return fallback;
  }
}
