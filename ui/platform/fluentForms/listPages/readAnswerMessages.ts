import { explainFailure } from '../../core/http/explainFailure';
import { readServerMessages, type ServerMessageResponse } from '../../core/http/serverMessages';
import { Session } from '../../core/session/Session';
import { isObject } from '../../runtime/objects/objectUtils';

/**
 * The service's messages in a body, or in what a request gives in its place: a refusal keeps the body
 * under `response`, and a full answer under `data`. Each list comes from the first place that has it. What
 * came back since the session has ended has no body, and says just that.
 */
export function readAnswerMessages(answer: unknown): ServerMessageResponse {
  const { response, data, isHttpRequestAborted } = isObject(answer) ? answer : {};
  if (isHttpRequestAborted && Session.isEnded()) {
    return { errors: explainFailure(answer).map((message) => ({ message })) };
  }
  const places = [answer, response, data].filter(isObject).map(readServerMessages);
  const find = <List extends keyof ServerMessageResponse>(list: List) =>
    places.find((place) => place[list])?.[list];
  return {
    user_messages: find('user_messages'),
    errors: find('errors'),
    warnings: find('warnings'),
  };
}
