import { formatMessageDateLabel } from './messageDates';
import './AiAgentChatDateSeparator.css';

/** Stands before the first message of a day. */
export const AiAgentChatDateSeparator = ({ messageId }: { messageId: string }) => (
  <li className="c-ai-agents-chat__date-separator u-muted">
    <span className="c-ai-agents-chat__date-divider-label">
      {formatMessageDateLabel(messageId)}
    </span>
  </li>
);
