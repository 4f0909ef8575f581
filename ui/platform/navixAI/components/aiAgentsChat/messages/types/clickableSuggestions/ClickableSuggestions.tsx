/*
 * Shows a question with buttons, each of which sends its own words as the user's next message.
 * Whether the buttons appear depends on the message store: once another message follows, this one
 * is no longer the last, and the list goes while the question stays.
 */
import { InlineButton } from '../../../../../../components/buttons/InlineButton';
import { Markdown } from '../../../../../../components/markdown/Markdown';
import { AI_AGENT_TRACKING_IDS } from '../../../../../../services/aiAgents/aiAgentConstants';
import { useAiAgentMessageSender } from '../../../chat/useAiAgentMessageSender';
import { useIsLastMessage } from '../../../store/useIsLastMessage';
import type { MessageDisplayProps } from '../../messageTypes';
import { readRecords, readResponse, readText } from '../../replyContent';
import './ClickableSuggestions.css';

const { CLICKABLE_SUGGESTIONS_BUTTON_ID } = AI_AGENT_TRACKING_IDS;

/** Suggests messages that the user can send. The suggestions disappear after the next message. */
export function ClickableSuggestions({
  message: { id, text },
  selectedAgent = {},
}: MessageDisplayProps) {
  const { message, suggestions } = readResponse(text);
  const isLast = useIsLastMessage(id);
  const { handleSendMessage } = useAiAgentMessageSender(selectedAgent);
  // Without a list of suggestions nothing is rendered, not even the question. An empty list still
  // shows the question.
  if (!Array.isArray(suggestions)) return null;
  return (
    <>
      <Markdown>{readText(message)}</Markdown>
      {isLast && (
        <ul className="c-ai-agents-chat__suggestions">
          {readRecords(suggestions).map((suggestion, index) => {
            // The label and the sent message are the same text, so the user says exactly what the
            // button shows.
            const words = readText(suggestion.suggestion);
            return (
              <li key={index}>
                <InlineButton
                  trackingId={`${CLICKABLE_SUGGESTIONS_BUTTON_ID}-${readText(suggestion.id)}`}
                  onClick={() => handleSendMessage(words)}
                >
                  {words}
                </InlineButton>
              </li>
            );
          })}
        </ul>
      )}
    </>
  );
}
