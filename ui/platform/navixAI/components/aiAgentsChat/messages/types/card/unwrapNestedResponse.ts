import { type ReplyRecord, readRecord } from '../../replyContent';

/** The innermost `response`, since agents hand on what others have wrapped before them. */
export function unwrapNestedResponse(record: unknown, maxDepth = 5): ReplyRecord {
  let current = readRecord(record);
  for (let depth = 0; depth < maxDepth && current.response; depth++) {
    current = readRecord(current.response);
  }
  return current;
}
