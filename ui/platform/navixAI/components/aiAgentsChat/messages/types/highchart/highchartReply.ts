import type { FindGap } from '../../messageTypes';
import { readRecord, readResponse } from '../../replyContent';

export { AiAgentChartMessageType as Display } from './AiAgentChartMessageType';

/** Without its chart, the words above it say too little. */
export const findGap: FindGap = (text) =>
  Object.keys(readRecord(readResponse(text).chart)).length ? undefined : 'all';
