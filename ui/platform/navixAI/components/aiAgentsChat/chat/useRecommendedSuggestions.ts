/*
 * Listens to the event bus and keeps the latest suggested questions in local state until the next
 * recommendation or `clearSuggestions` removes them.
 */
import { useCallback, useEffect, useState } from 'react';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { useAiAgentEventBus } from '../store/AiAgentEventBusProvider';

const NONE = { key: '', suggestions: [] as readonly string[] };

/** Questions that the service suggests, and the key of the reply that they follow. */
export function useRecommendedSuggestions(selectedAgent: AiAgent, isSupervisor: boolean) {
  const [suggestions, setSuggestions] = useState(NONE);
  const { addEventListener } = useAiAgentEventBus();
  // Without a supervisor or an agent id, a recommendation only clears the questions shown so far.
  const hasAgent = isSupervisor || Boolean(selectedAgent.remoteId);
  useEffect(
    () =>
      addEventListener(({ status, message, message_key: key = '' }) => {
        if (status !== 'RECOMMENDING') return;
        // Clears first, so that old questions don't stay under a newer reply whose event has no
        // list.
        setSuggestions(NONE);
        const found = hasAgent && JSON.parse(message ?? '')?.suggestions;
        if (!Array.isArray(found)) return;
        // Drops entries that aren't strings: `["Why?", 5]` becomes `["Why?"]`.
        setSuggestions({ key, suggestions: found.filter((text) => typeof text === 'string') });
      }),
    [addEventListener, hasAgent],
  );
  return { suggestions, clearSuggestions: useCallback(() => setSuggestions(NONE), []) };
}
