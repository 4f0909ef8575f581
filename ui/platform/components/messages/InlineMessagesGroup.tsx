import { useEffect, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useLeaving } from '../../core/react/hooks/useLeaving';
import { ShowMoreGroup } from '../display/ShowMoreGroup';
import { SHOW_MORE_BUTTON_TYPES } from '../display/showMoreConstants';
import { DismissButton } from './DismissButton';
import { foldMessages } from './foldMessages';
import type { MessageElement } from './groupMessages';
import {
  INLINE_MESSAGES_ANIMATION_TIMEOUT,
  INLINE_MESSAGES_AUTO_CLOSE_DELAY,
} from './inlineMessageConstants';

interface InlineMessagesGroupProps {
  messages: readonly MessageElement[];
  modifier: string;
  icon?: string;
  isDismissible: boolean;
  isClosingItself: boolean;
  /** The look that the company has. */
  isNewLook: boolean;
}

/** Messages of one type. Once closed, it stays so; its owner hears of it and takes them away. */
export function InlineMessagesGroup({
  messages,
  modifier,
  icon,
  isDismissible,
  isClosingItself,
  isNewLook,
}: InlineMessagesGroupProps) {
  const [isDisplayed, setIsDisplayed] = useState(true);
  const dismiss = useEvent(() => setIsDisplayed(false));
  const isLeaving = useLeaving(isDisplayed || undefined, INLINE_MESSAGES_ANIMATION_TIMEOUT, () => {
    for (const { props } of messages) props.onDismiss?.();
  });
  useEffect(() => {
    if (!isClosingItself) return undefined;
    const timer = setTimeout(dismiss, INLINE_MESSAGES_AUTO_CLOSE_DELAY);
    return () => clearTimeout(timer);
  }, [isClosingItself, dismiss]);

  if (!isDisplayed && !isLeaving) return null;
  return (
    <div
      className={classNames(
        'c-inline-messages__wrap',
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
          prepareGroups={foldMessages}
          isShowMoreAlignedWithText={isNewLook}
          buttonType={SHOW_MORE_BUTTON_TYPES[isNewLook ? 'COMPACT' : 'DEFAULT']}
        />
        {isDismissible && <DismissButton onDismiss={dismiss} />}
      </div>
    </div>
  );
}
