/*
 * Pairs the composite card's display with a check that answers 'all' if the unwrapped reply holds
 * no sections.
 */
import type { FindGap } from '../../messageTypes';
import { readRecords } from '../../replyContent';
import { unwrapNestedResponse } from '../card/unwrapNestedResponse';

export { CompositeCardWrapper as Display } from './CompositeCardWrapper';

export const findGap: FindGap = (text) =>
  readRecords(unwrapNestedResponse(text).sections).length ? undefined : 'all';
