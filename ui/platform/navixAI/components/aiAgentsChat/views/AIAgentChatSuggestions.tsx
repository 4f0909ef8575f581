/*
 * Shows suggested questions as buttons and hands the text of the clicked one to the caller.
 */
import { localize } from '@tovu/i18n';
import { AiAgentSuggestedActionButton } from '../../../../components/chat/AiAgentSuggestedActionButton';
import './AIAgentChatSuggestions.css';
import './texts';

interface AIAgentChatSuggestionsProps {
  /**
   * Duplicates are dropped and the order is kept, since each text is also its button's React key:
   * a, b, a gives two buttons, a and b.
   */
  suggestions: readonly string[];
  isDisabled?: boolean;
  onClick(suggestion: string): void;
}

/** Questions that the user could ask next, as buttons. */
export function AIAgentChatSuggestions({
  suggestions,
  isDisabled,
  onClick,
}: AIAgentChatSuggestionsProps) {
  // Without this, an empty section would still be announced by its label.
  if (!suggestions.length) return null;
  return (
    <section className="c-ai-agent-chat__suggestions" aria-label={localize('navixAI.suggestions')}>
      {[...new Set(suggestions)].map((suggestion) => (
        <AiAgentSuggestedActionButton
          key={suggestion}
          label={suggestion}
          isDisabled={isDisabled}
          trackingId="fa5ad69d-8e9d-4d01-85d9-1c636a0f2833"
          onClick={() => onClick(suggestion)}
        />
      ))}
    </section>
  );
}
