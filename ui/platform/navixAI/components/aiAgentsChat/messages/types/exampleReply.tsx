import type { ComponentType } from 'react';
import type { AiAgentMessage } from '../../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayProps } from '../messageTypes';
import { fakeReply } from './fakeReply';

/** A reply that waits for nobody. */
export const toMessage = (text: AiAgentMessage['text']) =>
  fakeReply(text, { status: 'AGENT_COMPLETED' }).props.message;

interface ExampleReplyProps extends Partial<MessageDisplayProps> {
  Display: ComponentType<MessageDisplayProps>;
  text: AiAgentMessage['text'];
}

/** One reply as the chat draws it, beside the page by default. */
export const ExampleReply = ({ Display, text, ...props }: ExampleReplyProps) => (
  <div style={{ maxWidth: props.isFullPageModeOn ? 800 : 400 }}>
    <Display {...fakeReply(text).props} message={toMessage(text)} isReadOnly {...props} />
  </div>
);
