/*
 * Loads the agents and keeps track of the selected one. The choice starts with the initial agent
 * or the supervisor; an effect loads the list unless the supervisor is chosen. A failure is kept
 * in the state for the view and also reported.
 */
import { User } from '@tovu/runtime';
import { useEffect, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { useEvent, useLazyRef } from '../../../core/react/hooks/commonHooks';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { getAgents } from '../../../services/aiAgents/AiAgentsService';
import { SUPERVISOR_AGENT, SUPERVISOR_AGENT_ID } from '../../../services/aiAgents/aiAgentConstants';
import { reportToDevelopers } from '../../../services/aiAgents/aiAgentErrors';
import type { AiAgent } from '../../../services/aiAgents/aiAgentRecords';

/** Stands for the selected agent until the agents are loaded. */
const NO_AGENT: AiAgent = {};
/**
 * The last list loaded stays while loading again and after a failure. The two flags are never true
 * together.
 */
interface AgentsState {
  agents: readonly AiAgent[];
  isLoading: boolean;
  hasFailed: boolean;
}

/** The agents that the user can talk to, and the selected one. */
export function useAgents(initialAgent?: AiAgent) {
  const [chosen, selectAgent] = useFollowedValue(useFirstAgent(initialAgent));
  const isSupervisor = chosen.remoteId === SUPERVISOR_AGENT_ID;
  // Loading starts as true because the effect runs only after the first rendering, which would
  // otherwise show an empty list as final.
  const [state, setState] = useState<AgentsState>({
    agents: [],
    isLoading: !isSupervisor,
    hasFailed: false,
  });
  const newest = useLazyRef(newestOnly).current;
  const loadAgents = useEvent(async () => {
    setState((last) => ({ ...last, isLoading: true, hasFailed: false }));
    try {
      const found = await newest(getAgents());
      // If newest gives nothing, this call leaves the state alone and doesn't end the loading.
      if (found) setState({ agents: found.answer, isLoading: false, hasFailed: false });
    } catch (failure) {
      setState((last) => ({ ...last, isLoading: false, hasFailed: true }));
      reportToDevelopers(`NavixAI - fetchAgents - error: ${describeFailure(failure)}`);
    }
  });
  const initialId = initialAgent?.remoteId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a chat that starts with another agent loads the agents again.
  useEffect(() => {
    if (!isSupervisor) loadAgents();
  }, [isSupervisor, initialId, loadAgents]);

  // An agent without a remoteId counts as no choice, so the first loaded agent stands in for it.
  const selectedAgent = chosen.remoteId ? chosen : (state.agents[0] ?? NO_AGENT);
  return {
    agents: state.agents,
    // The supervisor, an agent that involves others, is available even if these can't be loaded.
    isLoading: state.isLoading && !isSupervisor,
    hasFailed: state.hasFailed && !isSupervisor,
    selectedAgent,
    isSupervisor,
    selectAgent,
    loadAgents,
  };
}

function useFirstAgent(initialAgent = NO_AGENT) {
  const agent = useSameWhileEqual(initialAgent);
  // With the toggle on, a missing initial agent or a global supervisor leads to SUPERVISOR_AGENT.
  // With it off, the agent stays as given.
  const isForAll = agent === NO_AGENT || agent.globalSupervisor === true;
  return isForAll && User.isToggleEnabled('AI_AGENT_SUPERVISOR') ? SUPERVISOR_AGENT : agent;
}

/**
 * A thrown plain object would read as [object Object] in the report; this way { code: 1 } becomes
 * {"code":1}.
 */
export const describeFailure = (failure: unknown) =>
  failure instanceof Error ? failure.message : JSON.stringify(failure);
