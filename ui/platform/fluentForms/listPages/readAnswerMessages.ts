import { explainFailure } from '../../core/http/explainFailure';
import { readServerMessages, type ServerMessageResponse } from '../../core/http/serverMessages';
import { Session } from '../../core/session/Session';
import { isObject } from '../../runtime/objects/objectUtils';

/**
 * Reads the service's messages from a response's body, or from what a request returns in its place: an error
 * has the body in `response`, and a complete response has it in `data`. Each list comes from the first object
 * that contains it. A request that was aborted since the session has ended has no body, and its only message
 * says so.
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
