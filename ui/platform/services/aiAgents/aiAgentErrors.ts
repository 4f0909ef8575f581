import { throwErrorInDev } from '../../core/errors/debugUtils';
import { isPlainObject } from '../../runtime/objects/objectUtils';

export type AiAgentErrorName =
  | 'SEND_FAILED'
  | 'MISSING_RESPONSE_URL'
  | 'SESSION_RETRY_EXHAUSTED'
  | 'AGENT_ERROR'
  | 'POLLING_TIMEOUT'
  | 'POLLING_FETCH_FAILED'
  | 'REDIRECT_FAILED'
  | 'NO_AGENT_SELECTED'
  | 'UNKNOWN_MESSAGE_TYPE'
  | 'MESSAGE_RENDER_ERROR'
  | 'MESSAGE_RENDER_ERROR_EMBEDDED'
  | 'EMPTY_ERROR_TEXT';

const reported = new Set<string>();

/**
 * Reports an error in a chat to the developers, once for each message. This function never throws, so it can
 * be called while rendering.
 */
export function reportAiAgentError(
  errorName: AiAgentErrorName,
  agentId?: string,
  failure?: unknown,
  context: { messageId?: string; [detail: string]: unknown } = {},
) {
  if (context.messageId) {
    const id = `${errorName} ${context.messageId}`;
    if (reported.has(id)) return;
    reported.add(id);
  }
  const details = Object.entries(context).filter(([, value]) => value !== undefined);
  const record = {
    errorName,
    agentId: agentId || undefined,
    context: details.length ? Object.fromEntries(details) : undefined,
    error: describe(failure),
  };
  const line = `[NavixAI: ${errorName}] ${JSON.stringify(record)}`;
  console.error(line, record, failure);
  reportToDevelopers(line);
}

/** Logs an error in a chat. It isn't thrown in development, either, so that the chat goes on. */
export function reportToDevelopers(message: string) {
  try {
    throwErrorInDev(message);
  } catch (error) {
    console.error(error);
  }
}

function describe(failure: unknown): Record<string, unknown> | undefined {
  if (failure === undefined || failure === null) return undefined;
  if (failure instanceof Error) {
    const { name, message, stack, cause } = failure;
    return { name, message, stack, cause: describe(cause) };
  }
  if (isPlainObject(failure) && 'status' in failure) {
    const { response } = failure;
    return {
      httpStatus: failure.status,
      errors: isPlainObject(response) ? response.errors : undefined,
    };
  }
  return { value: String(failure) };
}
