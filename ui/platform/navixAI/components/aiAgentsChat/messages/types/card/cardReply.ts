/*
 * Exports a card's view together with the check for cards that have no header, content or data.
 */
import type { FindGap } from '../../messageTypes';
import { unwrapNestedResponse } from './unwrapNestedResponse';

export { AiAgentCardWrapper as Display } from './AiAgentCardWrapper';

export const findGap: FindGap = (text) => {
  const { headerProps, content, data } = unwrapNestedResponse(text);
  return headerProps || content || data ? undefined : 'all';
};
