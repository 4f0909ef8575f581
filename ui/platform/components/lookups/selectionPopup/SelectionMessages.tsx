import type { ReactNode } from 'react';
import { buildMessage } from '../../../core/text/stringUtils';
import { InlineMessages } from '../../messages/InlineMessages';

export interface SelectionMessagesProps {
  limitSelectionConfig?: {
    max: number;
    /** Says how many more rows can be selected, with the placeholders "{available}" and "{max}". */
    limitInfoMessage?: string;
    /** Says that too many rows are selected, with the placeholder "{max}". */
    limitExceededMessage?: string;
  };
  selectedCount: number;
  /** Messages below the one about how many rows can be selected. */
  children?: ReactNode;
}

/** The messages of a popup for selecting records, such as how many can be selected. */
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
