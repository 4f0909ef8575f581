import { useCallback, useEffect, useRef, useState } from 'react';
import { AI_AGENT_POLLING } from '../chat/aiAgentPolling';
import { useAiAgentEventBus } from './AiAgentEventBusProvider';
import { StreamedTexts } from './StreamedTexts';

/** The replies as far as they have been written, while somebody waits for one. */
export function useStreamedMessage() {
  const isEnabled = useRef(false);
  const [streamedMessage, setStreamedMessage] = useState(() => new StreamedTexts());
  const { addEventListener } = useAiAgentEventBus();
  useEffect(
    () =>
      addEventListener(({ status, message = '', message_key: key }) => {
        if (!isEnabled.current || status !== 'STREAMING_RESPONSE' || !key) return;
        const { response } = AI_AGENT_POLLING.parseAgentMessage(message) ?? {};
        if (typeof response !== 'string' || !response) return;
        setStreamedMessage((texts) => texts.appendInCopy(key, response));
      }),
    [addEventListener],
  );
  const setEnableStreaming = useCallback((isOn: boolean) => {
    isEnabled.current = isOn;
    setStreamedMessage(new StreamedTexts());
  }, []);
  return { setEnableStreaming, streamedMessage };
}
