/*
 * Works out the short and the full form of a message group, with the number of items in each.
 */
import type { ShowMoreGroups } from '../display/ShowMoreGroup';
import { isValidation, type MessageElement } from './groupMessages';
import { INLINE_MESSAGES_INITIAL_ITEMS } from './inlineMessageConstants';
import { ValidationInlineMessages } from './ValidationInlineMessages';

/** What a group shows before the rest is asked for. A validation summary counts each of its errors. */
export function foldMessages(messages: readonly MessageElement[]): ShowMoreGroups {
  const limit = INLINE_MESSAGES_INITIAL_ITEMS;
  const [first] = messages;
  const errors = isValidation(first) ? first.props.errors : undefined;
  const numberOfFirst = errors ? errors.length : 1;
  const initialGroup =
    errors && numberOfFirst >= limit ? (
      <ValidationInlineMessages errors={errors.slice(0, limit)} />
    ) : (
      messages.slice(0, limit - numberOfFirst + 1)
    );
  return {
    initialGroup,
    numberOfInitialItems: limit,
    expandedGroup: messages,
    numberOfExpandedItems: numberOfFirst + messages.length - 1,
  };
}
