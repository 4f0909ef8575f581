import { SERVER_MESSAGE_SEVERITY } from '../form/VALIDATION_RULES';
import { readAnswerMessages } from './readAnswerMessages';

/** What a report shows above its rows. A list is there when it has something to say. */
export interface ListPageMessages {
  errors?: string[];
  warnings?: string[];
  success?: string[];
}

/** An answer as far as a report needs it. */
export interface ListPageResponse {
  messages?: ListPageMessages;
}

const LIST_OF_SEVERITY: Partial<Record<string, keyof ListPageMessages>> = {
  [SERVER_MESSAGE_SEVERITY.ERROR]: 'errors',
  [SERVER_MESSAGE_SEVERITY.WARNING]: 'warnings',
  [SERVER_MESSAGE_SEVERITY.SUCCESS]: 'success',
};

/** Sorts the messages of an answer for a report. */
export const ListPageResponseMapper = {
  mapEndResponse<Body>(body: Body) {
    return body
      ? { messages: ListPageResponseMapper.mapUserMessages(body) }
      : (body as Body & (null | undefined));
  },

  mapUserMessages(body: unknown): ListPageMessages | undefined {
    if (!body) return undefined;
    const { user_messages, errors, warnings } = readAnswerMessages(body);
    const messages: ListPageMessages = {};
    const add = (list: keyof ListPageMessages, text: string) => {
      messages[list] = [...(messages[list] ?? []), text];
    };
    for (const { severity, text } of user_messages ?? []) {
      const list = LIST_OF_SEVERITY[severity];
      if (list) add(list, text);
      else console.error(`Unknown message severity - '${severity}'`);
    }
    if (user_messages) return messages;
    for (const { message } of errors ?? []) add('errors', message);
    for (const { message } of warnings ?? []) add('warnings', message);
    return messages;
  },
};
