import { useCallback, useEffect, useRef, useState } from 'react';
import { AI_AGENT_POLLING } from '../chat/aiAgentPolling';
import { useAiAgentEventBus } from './AiAgentEventBusProvider';
import { AiAgentMessageStore as store } from './AiAgentMessageStore';
import { useMessageStoreInstanceId } from './MessageStoreInstanceIdProvider';
import { StreamedTexts } from './StreamedTexts';

/**
 * The replies as far as they have been written, while somebody waits for one. Over a gap nothing is
 * joined, as a missing word can turn a sentence round: then the text stays as it is until all of it comes.
 */
export function useStreamedMessage() {
  const isEnabled = useRef(false);
  /** The replies of which something was missed. */
  const gapped = useRef(new Set<string>()).current;
  const { instanceId } = useMessageStoreInstanceId();
  const [streamedMessage, setStreamedMessage] = useState(() => new StreamedTexts());
  const { addEventListener } = useAiAgentEventBus();
  useEffect(
    () =>
      addEventListener(
        ({ status, message = '', message_key: key }) => {
          if (status !== 'STREAMING_RESPONSE' || !key) return;
          if (!isEnabled.current) gapped.add(key);
          if (gapped.has(key)) return;
          const { response } = AI_AGENT_POLLING.parseAgentMessage(message) ?? {};
          if (typeof response !== 'string' || !response) return;
          setStreamedMessage((texts) => texts.appendInCopy(key, response));
        },
        () => {
          // The connection comes or goes in the middle of a reply, whose key may not be known yet.
          const isInWork = store
            .getMessages(instanceId)
            .some(({ status }) => status === 'USER_POLLING');
          if (isInWork) isEnabled.current = false;
        },
      ),
    [addEventListener, gapped, instanceId],
  );
  const setEnableStreaming = useCallback((isOn: boolean) => {
    isEnabled.current = isOn;
    setStreamedMessage(new StreamedTexts());
  }, []);
  return { setEnableStreaming, streamedMessage };
}
