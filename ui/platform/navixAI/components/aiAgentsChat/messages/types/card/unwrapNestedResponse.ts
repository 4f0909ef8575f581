import { type ReplyRecord, readRecord } from '../../replyContent';

/** Returns the innermost `response`, since a chat agent may wrap another agent's reply in its own. */
export function unwrapNestedResponse(record: unknown, maxDepth = 5): ReplyRecord {
  let current = readRecord(record);
  for (let depth = 0; depth < maxDepth && current.response; depth++) {
    current = readRecord(current.response);
  }
  return current;
}
