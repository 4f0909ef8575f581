import type { ComponentType } from 'react';
import type { AiAgentMessage } from '../../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayProps } from '../messageTypes';
import { fakeReply } from './fakeReply';

/** A completed reply, which doesn't wait for an answer. */
export const toMessage = (text: AiAgentMessage['text']) =>
  fakeReply(text, { status: 'AGENT_COMPLETED' }).props.message;

interface ExampleReplyProps extends Partial<MessageDisplayProps> {
  Display: ComponentType<MessageDisplayProps>;
  text: AiAgentMessage['text'];
}

/** A reply as the chat renders it. By default, it is as wide as in the panel beside the page. */
export const ExampleReply = ({ Display, text, ...props }: ExampleReplyProps) => (
  <div style={{ maxWidth: props.isFullPageModeOn ? 800 : 400 }}>
    <Display {...fakeReply(text).props} message={toMessage(text)} isReadOnly {...props} />
  </div>
);
