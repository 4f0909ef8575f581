/*
 * Lists the agents in a popup with a search field and marks the current one with a tick. The
 * visible list is computed from `agents` and the search text at each render, so it needs no state
 * of its own. A click on an agent passes it to the parent and then closes the popup, while the
 * cancel button closes it without a call to `onAgentSelect`. The selection belongs to the parent
 * and is just read here, for the title and the tick.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { RealTimeSearchInput } from '../../../../components/formControls/search/RealTimeSearchInput';
import { PopupWrapper } from '../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';
import { containsIgnoreCase } from '../../../../core/text/stringUtils';
import { AI_AGENT_TRACKING_IDS } from '../../../../services/aiAgents/aiAgentConstants';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import './AiAgentsPopover.css';
import './texts';

/**
 * `close` comes from `ShownInPopup`. It is called with `?.`, so the popover also works where none
 * is passed.
 */
interface AiAgentsPopoverProps extends ShownInPopup {
  agents: readonly AiAgent[];
  selectedAgent: AiAgent;
  onAgentSelect(agent: AiAgent): void;
}

/** Lets the user select an agent. */
export function AiAgentsPopover({
  agents,
  selectedAgent,
  onAgentSelect,
  close,
}: AiAgentsPopoverProps) {
  const [search, setSearch] = useState('');
  // The default covers agents without a `name`, so that the comparison gets a string for them too.
  const shown = agents.filter(({ name = '' }) => containsIgnoreCase(name, search));
  return (
    <PopupWrapper isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header title={selectedAgent.name} />
      <PopupWrapper.Body>
        <RealTimeSearchInput
          modifiers="m-no-max-width"
          ariaLabel={localize('navixAI.searchAgents')}
          value={search}
          onChange={(text) => setSearch(text.trim())}
        />
        {/* biome-ignore lint/a11y/noRedundantRoles: Safari takes a list without bullets for none. */}
        <ul role="list" className="ai-agents-popover__agents">
          {shown.map((agent, index) => {
            // Compares ids rather than objects, so the tick stays right when `selectedAgent` is a
            // different object from the one in the list.
            const isSelected = agent.remoteId === selectedAgent.remoteId;
            return (
              <li key={agent.remoteId ?? index}>
                <IconButton
                  buttonClasses="ai-agents-popover__agent-button"
                  iconName={isSelected ? 'icon-tick' : undefined}
                  aria-current={isSelected || undefined}
                  trackingId={`${agent.name}-${AI_AGENT_TRACKING_IDS.AGENT_DISPLAY_NAME_ID}`}
                  onClick={() => {
                    // The parent hears of the choice before the popup closes. A click on the agent
                    // that is already selected is reported as well.
                    onAgentSelect(agent);
                    close?.();
                  }}
                >
                  {/* Prefers `display_name`, since two agents can have the same `name`. */}
                  {agent.display_name || agent.name}
                </IconButton>
              </li>
            );
          })}
        </ul>
        <p role="status" className="u-second">
          {shown.length === 0 && localize('navixAI.noAgents')}
        </p>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.cancel')}
          trackingId={AI_AGENT_TRACKING_IDS.CANCEL_BUTTON_ID}
          onClick={() => close?.()}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
