import { type ReplyRecord, readRecord } from '../../replyContent';

/** Returns the innermost `response`, since agents pass on replies that other agents have wrapped. */
export function unwrapNestedResponse(record: unknown, maxDepth = 5): ReplyRecord {
  let current = readRecord(record);
  for (let depth = 0; depth < maxDepth && current.response; depth++) {
    current = readRecord(current.response);
  }
  return current;
}
