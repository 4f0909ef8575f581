/*
 * Renders its children in a paragraph with the look of a chat bubble.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../../../core/dom/domUtils';
import './AiAgentsChatBubble.css';

interface AiAgentsChatBubbleProps {
  /** The id of the bubble's element. */
  messageId: string;
  /**
   * Further class names, which are added to the bubble's own class.
   */
  modifiers?: string;
  children?: ReactNode;
}

export const AiAgentsChatBubble = ({ messageId, modifiers, children }: AiAgentsChatBubbleProps) => (
  <p id={messageId} className={classNames('c-ai-agents-chat__chat-bubble', modifiers)}>
    {children}
  </p>
);
