import type { AiAgentMessage } from '../../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayProps, MessageDisplayState } from '../messageTypes';

/** For tests and examples: the props of an open reply's view, and the state that the view stored last. */
export function fakeReply(text: AiAgentMessage['text'], changes?: Partial<AiAgentMessage>) {
  const handed: { state: MessageDisplayState } = { state: {} };
  const props: MessageDisplayProps = {
    message: {
      id: '2027-03-15T09:30:00.000Z',
      sender: 'agent',
      status: 'USER_CONFIRMING',
      key: 'reply',
      actions: {},
      sources: [],
      text,
      ...changes,
    },
    isReadOnly: false,
    isFullPageModeOn: false,
    onStateChange(state) {
      handed.state = state;
    },
  };
  return { props, handed };
}
