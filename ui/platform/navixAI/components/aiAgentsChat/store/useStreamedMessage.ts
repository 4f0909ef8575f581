import { useCallback, useEffect, useRef, useState } from 'react';
import { AI_AGENT_POLLING } from '../chat/aiAgentPolling';
import { useAiAgentEventBus } from './AiAgentEventBusProvider';
import { AiAgentMessageStore as store } from './AiAgentMessageStore';
import { useMessageStoreInstanceId } from './MessageStoreInstanceIdProvider';
import { StreamedTexts } from './StreamedTexts';

/**
 * The texts of awaited replies, as far as they have arrived. If a piece is missing, no more pieces are added,
 * since a missing word can reverse the meaning of a sentence. The text then stays as it is until the reply is
 * complete.
 */
export function useStreamedMessage() {
  const isEnabled = useRef(false);
  /** The keys of replies whose text has a gap, since a piece of it wasn't received. */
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
          // Called when the connection is lost or restored. A reply that is arriving may then miss a piece.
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
