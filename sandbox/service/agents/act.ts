/*
 * Matches a client's action to the handler that the reply's answer carries and returns the answer
 * that follows. Handlers run before the reply's status or input is touched, so one that throws
 * leaves the user able to respond again.
 */
import { text } from '../data/languages';
import { notFound } from '../refusals';
import type { Answer, Asker } from './Answer';
import type { Reply } from './Reply';

/** Carries out the user's response to a reply. If it is refused, the reply stays as it was. */
export function act(asker: Asker, reply: Reply, action: string, body: unknown): Answer {
  const { onAccept, onInstructions, onExecute } = reply.answer ?? {};
  // `onAccept` is evaluated as an argument, so it has returned before `close` marks the reply as
  // done.
  if (action === 'accept' && onAccept) return close(reply, 'ACCEPT', body, onAccept(asker, body));
  if (action === 'reject' && onAccept) {
    return close(reply, 'REJECT', body, { message: asker.say(REJECTED) });
  }
  if (action === 'custom_action' && onInstructions) {
    const { instructions } = (body ?? {}) as { instructions?: unknown };
    const answer = onInstructions(asker, String(instructions));
    reply.status = 'OK';
    return answer;
  }
  if (action === 'sync_execution' && onExecute) {
    const answer = onExecute(asker, body);
    reply.status = 'OK';
    return answer;
  }
  // Also reached if the reply has no answer yet or its answer lacks the handler for this action.
  throw notFound(`The action "${action}"`);
}

function close(reply: Reply, action: string, data: unknown, answer: Answer) {
  reply.input = { action, data };
  reply.status = 'OK';
  return answer;
}

const REJECTED = text(
  'OK, nothing was changed.',
  'In Ordnung, es hat sich nichts geändert.',
  'D’accord, rien n’a changé.',
);
