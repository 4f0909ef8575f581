/*
 * Offers the rich text display together with its gap check, as separate exports.
 */
import type { FindGap } from '../../messageTypes';
import { readRecords, readResponse } from '../../replyContent';

export { RichText as Display } from './RichText';

export const findGap: FindGap = (text) =>
  readRecords(readResponse(text).parts).length ? undefined : 'all';
