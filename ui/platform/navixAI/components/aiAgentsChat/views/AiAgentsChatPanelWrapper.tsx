/*
 * Places the chat's content in the global panel and its buttons in the panel's header. Only the
 * minimized state is kept here; the full-page mode, the agents and the closing are up to the
 * caller.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { GlobalPanel } from '../../../../components/globalPanel/GlobalPanel';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { AiAgentsChatHeaderActions } from './AiAgentsChatHeaderActions';
import type { ReadOnlyConfig } from './readOnlyConfig';
import './AiAgentsChatPanelWrapper.css';
import './texts';

interface AiAgentsChatPanelWrapperProps {
  title?: string;
  children: ReactNode;
  /**
   * This and the other props that the component doesn't name in its parameters go on to the
   * header's buttons through actions. A prop added here does the same unless it is taken out
   * there.
   */
  agents: readonly AiAgent[];
  selectedAgent: AiAgent;
  onAgentSelect(agent: AiAgent): void;
  isDisableDeleteIcon: boolean;
  /**
   * Only isAgentSwitchingDisabled is used here.
   */
  readOnlyConfig?: ReadOnlyConfig;
  /** Closes the panel. Called whichever way the user closes it. */
  onClose(): void;
  isFullPageModeOn: boolean;
  onDeleteChat?(): void;
  onToggleFullPageMode(isOn: boolean): void;
}

/** The chat as a panel beside the page. */
export function AiAgentsChatPanelWrapper({
  title = localize('navixAI.navixAI'),
  children,
  onClose,
  isFullPageModeOn,
  readOnlyConfig,
  ...actions
}: AiAgentsChatPanelWrapperProps) {
  // Changed only by the header's full-page button: leaving the full page sets it to true, entering
  // it to false.
  const [isMinimized, setIsMinimized] = useState(false);
  return (
    <GlobalPanel
      title={title}
      ariaTitle={title}
      className="c-ai-agents-chat-panel"
      modifier={GlobalPanel.MODIFIERS.AI_AGENT_CHAT}
      isFullPage={isFullPageModeOn}
      isMinimized={isMinimized}
      isExpandPanelBtnAvailable={false}
      collapseTrackingId="ai-agent-chat-collapse"
      closeTrackingId="ai-agent-chat-close"
      expandTrackingId="ai-agent-chat-expand"
      onClose={onClose}
    >
      <GlobalPanel.HeaderActions>
        <AiAgentsChatHeaderActions
          {...actions}
          isFullPageModeOn={isFullPageModeOn}
          isAgentSwitchingDisabled={readOnlyConfig?.isAgentSwitchingDisabled}
          setIsMinimized={setIsMinimized}
          onClosePanel={onClose}
        />
      </GlobalPanel.HeaderActions>
      {children}
    </GlobalPanel>
  );
}
