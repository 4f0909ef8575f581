/*
 * Stacks a reply's content above one row that holds the answer buttons and the sources. Both get
 * the same message, and `isReadOnly` also decides the sources' padding.
 */
import type { ReactNode } from 'react';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { ActionButtons } from './ActionButtons';
import { Sources } from './Sources';
import './MessageActionsWrapper.css';

interface MessageActionsWrapperProps {
  children: ReactNode;
  /**
   * May be a copy with fewer `actions`: `PartialFrame` passes one with only `reject`.
   */
  message: AiAgentMessage;
  isReadOnly: boolean;
  selectedAgent?: AiAgent;
}

/** Adds the buttons for answering an AI agent's reply, and its sources, below the reply's content. */
export const MessageActionsWrapper = ({
  children,
  message,
  isReadOnly,
  selectedAgent,
}: MessageActionsWrapperProps) => (
  <div className="c-ai-agents-chat__message-actions">
    {children}
    <div className="c-ai-agents-chat__user-confirmations">
      <ActionButtons message={message} isReadOnly={isReadOnly} selectedAgent={selectedAgent} />
      <Sources message={message} padding={isReadOnly} />
    </div>
  </div>
);
