/*
 * Turns the body of a response into the lists of messages that a report shows above its rows.
 * `mapEndResponse` wraps the result of `mapUserMessages`, which sorts `user_messages` by severity
 * or, if there are none in the body, takes `errors` and `warnings`.
 */
import { SERVER_MESSAGE_SEVERITY } from '../form/VALIDATION_RULES';
import { readAnswerMessages } from './readAnswerMessages';

/** The messages above a report's rows. Lists without any messages are missing. */
export interface ListPageMessages {
  errors?: string[];
  warnings?: string[];
  success?: string[];
}

/** The part of a response that a report needs. */
export interface ListPageResponse {
  messages?: ListPageMessages;
}

const LIST_OF_SEVERITY: Partial<Record<string, keyof ListPageMessages>> = {
  [SERVER_MESSAGE_SEVERITY.ERROR]: 'errors',
  [SERVER_MESSAGE_SEVERITY.WARNING]: 'warnings',
  [SERVER_MESSAGE_SEVERITY.SUCCESS]: 'success',
};

/** Sorts the messages of a response by their severity. */
export const ListPageResponseMapper = {
  // An empty body, such as `null`, is returned as it is, so callers must allow for a result
  // without `messages`.
  mapEndResponse<Body>(body: Body) {
    return body
      ? { messages: ListPageResponseMapper.mapUserMessages(body) }
      : (body as Body & (null | undefined));
  },

  mapUserMessages(body: unknown): ListPageMessages | undefined {
    if (!body) return undefined;
    const { user_messages, errors, warnings } = readAnswerMessages(body);
    const messages: ListPageMessages = {};
    // Creates a list with its first message, which is why lists without messages stay missing.
    const add = (list: keyof ListPageMessages, text: string) => {
      messages[list] = [...(messages[list] ?? []), text];
    };
    for (const { severity, text } of user_messages ?? []) {
      // A severity without a list is logged and its message left out; the others are still sorted.
      const list = LIST_OF_SEVERITY[severity];
      if (list) add(list, text);
      else console.error(`Unknown message severity - '${severity}'`);
    }
    // Even an empty `user_messages` counts as present, so `errors` and `warnings` are then not
    // read.
    if (user_messages) return messages;
    for (const { message } of errors ?? []) add('errors', message);
    for (const { message } of warnings ?? []) add('warnings', message);
    return messages;
  },
};
