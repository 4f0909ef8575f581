import type { ReactNode } from 'react';
import { buildMessage } from '../../../core/text/stringUtils';
import { InlineMessages } from '../../messages/InlineMessages';

export interface SelectionMessagesProps {
  limitSelectionConfig?: {
    max: number;
    /** "{available}" and "{max}" stand for numbers. */
    limitInfoMessage?: string;
    /** "{max}" stands for the number. */
    limitExceededMessage?: string;
  };
  selectedCount: number;
  /** Further messages. */
  children?: ReactNode;
}

/** Says how many rows may be selected, and what else there is to know. */
export function SelectionMessages({
  limitSelectionConfig: limit,
  selectedCount,
  children,
}: SelectionMessagesProps) {
  const available = Math.max(0, (limit?.max ?? 0) - selectedCount);
  return (
    <>
      {limit && (
        <InlineMessages isIncludeMargin>
          <InlineMessages.Info>
            {buildMessage(limit.limitInfoMessage, { available, max: limit.max })}
          </InlineMessages.Info>
          {selectedCount > limit.max && (
            <InlineMessages.Error>
              {buildMessage(limit.limitExceededMessage, { max: limit.max })}
            </InlineMessages.Error>
          )}
        </InlineMessages>
      )}
      {children && <InlineMessages isIncludeMargin>{children}</InlineMessages>}
    </>
  );
}
