/*
 * Renders a reply as Markdown, which counts as unfinished while the message's status is
 * `USER_POLLING`.
 */
import { AgentMarkdown } from '../../markdown/AgentMarkdown';
import type { MessageDisplayProps } from '../../messageTypes';
import { readText } from '../../replyContent';

export const TextMessage = ({ message: { text, status } }: MessageDisplayProps) => (
  <AgentMarkdown isWhole={status !== 'USER_POLLING'}>
    {typeof text === 'string' ? text : readText(text.response)}
  </AgentMarkdown>
);
