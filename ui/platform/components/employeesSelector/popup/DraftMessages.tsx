/*
 * Shows the outcome of the latest work on a selection draft. Failure reasons and the stuck state
 * come from the draft's observable state, while the success text belongs to the parent, which
 * clears it through the dismiss callback. As long as the draft is stuck, a button runs the draft's
 * load again; the warning joins it only if a selection is there to be shown.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef } from 'react';
import { useObservableValue } from '../../../core/react/hooks/commonHooks';
import { StyledButton } from '../../buttons/StyledButton';
import { InlineMessages } from '../../messages/InlineMessages';
import { isStuck, type SelectionDraft } from './selection/SelectionDraft';
import './texts';

interface DraftMessagesProps {
  draft: SelectionDraft;
  success?: string;
  onDismissSuccess: () => void;
}

/** Messages about the latest change. If the selection's content is unknown, a button loads it again. */
export function DraftMessages({ draft, success, onDismissSuccess }: DraftMessagesProps) {
  const state = useObservableValue(draft.state);
  // The default has to be one shared array, because the effect below compares it by identity. A
  // literal [] would be new on each render and would scroll back to a success message again and
  // again.
  const { failure = NONE, selection, running } = state;
  const messages = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // Scrolls to the messages, since users who have scrolled down a list would miss them.
    if (failure.length || success) messages.current?.scrollIntoView({ block: 'nearest' });
  }, [failure, success]);
  return (
    <div ref={messages} className="c-employee-lookup__messages">
      <InlineMessages>
        {success && (
          <InlineMessages.SuccessPersistent onDismiss={onDismissSuccess}>
            {success}
          </InlineMessages.SuccessPersistent>
        )}
        {failure.map((reason) => (
          <InlineMessages.Error key={reason}>{reason}</InlineMessages.Error>
        ))}
        {isStuck(state) && selection && (
          <InlineMessages.Warning>
            {localize('core.employeesSelectorUnknown')}
          </InlineMessages.Warning>
        )}
      </InlineMessages>
      {isStuck(state) && (
        <StyledButton
          label={localize('actions.tryAgain')}
          aria-busy={running > 0}
          onClick={() => draft.load().catch(() => {})}
        />
      )}
    </div>
  );
}

const NONE: readonly string[] = [];
