/** The parts of a chat that the component around it can disable. */
export interface ReadOnlyConfig {
  isAgentSwitchingDisabled?: boolean;
  isChatInputDisabled?: boolean;
  isMessageHistoryHidden?: boolean;
}
