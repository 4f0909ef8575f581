/*
 * Shows the messages of one type with an icon, a limit on how many are visible, and possibly a
 * close button. A click on that button and the timer of a self-closing group take the same path:
 * `isDisplayed` turns false, the exit animation plays, and then the owners are told.
 * `collapseMessages` works out what `ShowMoreGroup` shows before and after expanding.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useLeaving } from '../../core/react/hooks/useLeaving';
import { Button } from '../buttons/Button';
import { ShowMoreGroup, type ShowMoreGroups } from '../display/ShowMoreGroup';
import { SHOW_MORE_BUTTON_TYPES } from '../display/showMoreConstants';
import { Icon } from '../icons/Icon';
import { isValidation, type MessageElement } from './groupMessages';
import {
  INLINE_MESSAGES_ANIMATION_TIMEOUT,
  INLINE_MESSAGES_AUTO_CLOSE_DELAY,
  INLINE_MESSAGES_INITIAL_ITEMS,
} from './inlineMessageConstants';
import { ValidationInlineMessages } from './ValidationInlineMessages';
import './texts';

interface InlineMessagesGroupProps {
  /**
   * Must hold at least one message, since `collapseMessages` inspects the first. The parent skips
   * empty groups.
   */
  messages: readonly MessageElement[];
  modifier: string;
  icon?: string;
  isDismissible: boolean;
  isClosingItself: boolean;
  /** Whether the company has enabled the modern look of inline messages, which has its own setting. */
  isNewLook: boolean;
}

/** Messages of one type. After the group has closed, each message's `onDismiss` is called. */
export function InlineMessagesGroup({
  messages,
  modifier,
  icon,
  isDismissible,
  isClosingItself,
  isNewLook,
}: InlineMessagesGroupProps) {
  // Never set back to true. A closed group reappears only when the parent mounts a new one under
  // another key.
  const [isDisplayed, setIsDisplayed] = useState(true);
  const dismiss = useEvent(() => setIsDisplayed(false));
  // The callback runs after the exit, not on the click, because owners usually remove their
  // messages in it, which would cut the animation short. It goes through all messages, including
  // those hidden by the limit.
  const isLeaving = useLeaving(isDisplayed || undefined, INLINE_MESSAGES_ANIMATION_TIMEOUT, () => {
    for (const { props } of messages) props.onDismiss?.();
  });
  useEffect(() => {
    if (!isClosingItself) return undefined;
    const timer = setTimeout(dismiss, INLINE_MESSAGES_AUTO_CLOSE_DELAY);
    // Stops the timer if the group is removed before the delay is over.
    return () => clearTimeout(timer);
  }, [isClosingItself, dismiss]);

  // While the group is leaving, it has to stay rendered with its exit class. This return must come
  // after the hooks, which have to run on every render.
  if (!isDisplayed && !isLeaving) return null;
  return (
    <div
      className={classNames(
        'c-inline-messages__wrap',
        isClosingItself && 'm-closing-itself',
        isDisplayed ? 'a-inline-messages-appear' : 'a-inline-messages-exit',
      )}
    >
      <div
        className={classNames(
          'c-inline-messages__group',
          isDismissible && 'm-has-dismiss-button',
          modifier,
        )}
      >
        {icon && <i className={classNames(icon, 'm-prefix-icon')} aria-hidden="true" />}
        <ShowMoreGroup
          itemsToShow={messages}
          prepareGroups={collapseMessages}
          isShowMoreAlignedWithText={isNewLook}
          buttonType={SHOW_MORE_BUTTON_TYPES[isNewLook ? 'COMPACT' : 'DEFAULT']}
        />
        {isDismissible && <DismissButton onDismiss={dismiss} />}
      </div>
    </div>
  );
}

/** Limits the messages in a collapsed group. Each error of a validation summary counts as a message. */
function collapseMessages(messages: readonly MessageElement[]): ShowMoreGroups {
  const limit = INLINE_MESSAGES_INITIAL_ITEMS;
  const [first] = messages;
  const errors = isValidation(first) ? first.props.errors : undefined;
  const numberOfFirst = errors ? errors.length : 1;
  // With a limit of three, a summary of five errors fills the group alone, so it is rendered anew
  // with its first three. A summary of one error leaves two places: `slice(0, 3)` takes the
  // summary and two messages. For a plain first message, the count of one gives the same slice.
  const initialGroup =
    errors && numberOfFirst >= limit ? (
      <ValidationInlineMessages errors={errors.slice(0, limit)} />
    ) : (
      messages.slice(0, limit - numberOfFirst + 1)
    );
  // The summary is one element but counts with all its errors: five errors and two messages are
  // three elements, so 5 + 3 - 1 = 7 items.
  return {
    initialGroup,
    numberOfInitialItems: limit,
    expandedGroup: messages,
    numberOfExpandedItems: numberOfFirst + messages.length - 1,
  };
}

/**
 * The label is the button's only accessible name, as its content is just an icon.
 */
const DismissButton = ({ onDismiss }: { onDismiss: () => void }) => (
  <Button
    noPresetStyles
    buttonClasses="c-inline-messages__dismiss-btn"
    ariaLabel={localize('core.close')}
    onClick={onDismiss}
  >
    <Icon icon="icon-waived" />
  </Button>
);
