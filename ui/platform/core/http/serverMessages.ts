import type { RequestFailure } from './transport';

export const SERVER_MESSAGE_SEVERITIES = { ERROR: 'ERROR', WARN: 'WARN' } as const;
export const SERVER_ERROR_TYPES = { BASIC_SERVER_ERROR: 'BASIC_SERVER_ERROR' } as const;

export interface UserMessage {
  severity: 'ERROR' | 'WARN' | 'INFO';
  text: string;
  details?: unknown;
}

export interface SystemMessage {
  key?: string;
  message: string;
  details?: unknown;
}

/** The body of an error response. With `user_messages`, `errors` and `warnings` are ignored. */
export interface ServerMessageResponse {
  user_messages?: UserMessage[];
  errors?: SystemMessage[];
  warnings?: SystemMessage[];
}

/** A message that the caller shows itself. Its key is its index in the list. */
export interface NormalizedMessage {
  key: string;
  message: string;
  template: string;
  details?: unknown;
}

/** What a request rejects with when its caller shows the messages itself. */
export interface RawServerError {
  status: number;
  response: unknown;
  errors: NormalizedMessage[];
  warnings: NormalizedMessage[];
  errorType: typeof SERVER_ERROR_TYPES.BASIC_SERVER_ERROR;
}

/** A failed request, or only the body of its response. */
export type ServerFailure = Partial<RequestFailure> & ServerMessageResponse;

type Message = UserMessage & SystemMessage;
/** Messages as the service sends them, which can lack fields or be plain text. */
type SentMessage = Partial<Message> | string | null;

/** The messages that have a text. A plain text counts as a message. */
export function readServerMessages(failure: ServerFailure): ServerMessageResponse {
  const body = failure.responseJSON || failure;
  if (typeof body !== 'object') return {};
  const { user_messages, errors, warnings }: ServerMessageResponse = body;
  return {
    user_messages: readMessages(user_messages, 'text'),
    errors: readMessages(errors, 'message'),
    warnings: readMessages(warnings, 'message'),
  };
}

function readMessages(list: SentMessage[] | string | undefined, field: 'text' | 'message') {
  if (!list) return undefined;
  return [list].flat().flatMap((sent): Message[] => {
    const { severity, ...message } = (typeof sent === 'string' ? { [field]: sent } : sent) ?? {};
    if (!message[field]) return [];
    const text = String(message[field]);
    return [
      { ...message, severity: severity || SERVER_MESSAGE_SEVERITIES.ERROR, text, message: text },
    ];
  });
}

export function errorsFromUserMessages(messages: UserMessage[]) {
  return normalizeUserMessages(messages, SERVER_MESSAGE_SEVERITIES.ERROR);
}

export function warningsFromUserMessages(messages: UserMessage[]) {
  return normalizeUserMessages(messages, SERVER_MESSAGE_SEVERITIES.WARN);
}

function normalizeUserMessages(messages: UserMessage[], severity: UserMessage['severity']) {
  return messages
    .filter((message) => message.severity === severity)
    .map(({ text, details }, index) => normalize(index, text, details));
}

export function errorsFromSystemErrors(errors: SystemMessage[] = []) {
  return errors.map(({ message, details }, index) => normalize(index, message, details));
}

export const warningsFromSystemWarnings = errorsFromSystemErrors;

function normalize(index: number, message: string, details: unknown): NormalizedMessage {
  const normalized = { key: String(index), message, template: message };
  return details ? { ...normalized, details } : normalized;
}

export function toRawServerError(failure: RequestFailure): RawServerError {
  const { user_messages, errors, warnings } = readServerMessages(failure);
  return {
    status: failure.status,
    response: failure.responseJSON,
    errors: user_messages ? errorsFromUserMessages(user_messages) : errorsFromSystemErrors(errors),
    warnings: user_messages
      ? warningsFromUserMessages(user_messages)
      : warningsFromSystemWarnings(warnings),
    errorType: SERVER_ERROR_TYPES.BASIC_SERVER_ERROR,
  };
}
