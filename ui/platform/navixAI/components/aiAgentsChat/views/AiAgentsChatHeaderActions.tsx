/*
 * Draws the buttons for switching agents, deleting the chat, toggling the full page and closing
 * the panel. It has no state of its own: a click calls back, and new props then change what is
 * drawn. Choosing an agent takes a detour through a popup, which reports the choice with the same
 * onAgentSelect.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../../components/buttons/IconButton';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import {
  AI_AGENT_TRACKING_IDS,
  SUPERVISOR_AGENT_ID,
} from '../../../../services/aiAgents/aiAgentConstants';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { AiAgentsPopover } from './AiAgentsPopover';
import './AiAgentsChatHeaderActions.css';
import './texts';

interface AiAgentsChatHeaderActionsProps {
  isFullPageModeOn: boolean;
  /**
   * Greys out the delete button but leaves it in place; whether there is one at all depends on
   * onDeleteChat.
   */
  isDisableDeleteIcon: boolean;
  isAgentSwitchingDisabled?: boolean;
  agents: readonly AiAgent[];
  selectedAgent: AiAgent;
  onAgentSelect(agent: AiAgent): void;
  /**
   * Without this callback, the delete button isn't rendered.
   */
  onDeleteChat?(): void;
  /**
   * Gets the mode that is wanted, not the current one.
   */
  onToggleFullPageMode(isOn: boolean): void;
  /** Called with true if the panel returns from a full page to its normal width, otherwise with false. */
  setIsMinimized(isMinimized: boolean): void;
  onClosePanel(): void;
}

/** The buttons in the header of the chat's panel. */
export function AiAgentsChatHeaderActions({
  isFullPageModeOn,
  isDisableDeleteIcon,
  isAgentSwitchingDisabled = false,
  agents,
  selectedAgent,
  onAgentSelect,
  onDeleteChat,
  onToggleFullPageMode,
  setIsMinimized,
  onClosePanel,
}: AiAgentsChatHeaderActionsProps) {
  // Switching needs permission, a loaded list and a selected agent other than the supervisor. If
  // one of these is lacking, the button is left out, not disabled.
  const canSwitch =
    !isAgentSwitchingDisabled &&
    selectedAgent.remoteId !== SUPERVISOR_AGENT_ID &&
    agents.length > 0;
  // The selected agent can be an empty object while the agents are loading, hence the fallback.
  const name = selectedAgent.name ?? '';
  // Names what a click will do, not the present mode: on a full page, it offers to leave it.
  const fullPageTitle = localize(
    isFullPageModeOn ? 'navixAI.leaveFullScreen' : 'navixAI.fullScreenNavixAI',
  );
  return (
    <div className="c-ai-agents-chat-header-actions">
      {canSwitch && (
        <IconButton
          rightIcon="icon-field-dpd"
          modifiers="m-monochrome"
          buttonClasses="c-ai-agents-chat-header-actions__selected-agent-button"
          ariaLabel={localize('navixAI.chooseAgent', { name })}
          title={name}
          aria-haspopup="dialog"
          trackingId={AI_AGENT_TRACKING_IDS.AGENT_SELECTOR_ID}
          onClick={() =>
            ViewPopupService.showPopup({
              id: 'ai-agents',
              isInGlobalPanel: true,
              componentElement: (
                <AiAgentsPopover
                  agents={agents}
                  selectedAgent={selectedAgent}
                  onAgentSelect={onAgentSelect}
                />
              ),
            })
          }
        >
          {name}
        </IconButton>
      )}
      {onDeleteChat && (
        <IconButton
          iconName="icon-delete"
          title={localize('core.icons.delete')}
          ariaLabel={localize('core.icons.delete')}
          isDisabled={isDisableDeleteIcon}
          trackingId={AI_AGENT_TRACKING_IDS.DELETE_ICON_ID}
          onClick={onDeleteChat}
        />
      )}
      <IconButton
        iconName={isFullPageModeOn ? 'icon-minimize' : 'icon-full-screen'}
        buttonClasses="c-ai-agents-chat-header-actions__full-page-button"
        title={fullPageTitle}
        ariaLabel={fullPageTitle}
        trackingId={AI_AGENT_TRACKING_IDS.FULL_PAGE_ICON_ID}
        onClick={() => {
          // Both calls use the mode from before the click. On a full page, they pass false here
          // and true to setIsMinimized; at normal width, true here and false there.
          onToggleFullPageMode(!isFullPageModeOn);
          setIsMinimized(isFullPageModeOn);
        }}
      />
      <IconButton
        iconName="icon-waived"
        title={localize('navixAI.closeNavixAI')}
        ariaLabel={localize('navixAI.closeNavixAI')}
        trackingId={AI_AGENT_TRACKING_IDS.CLOSE_PANEL_ID}
        onClick={onClosePanel}
      />
    </div>
  );
}
