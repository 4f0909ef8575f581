/** The parts of a chat that a host can disable. */
export interface ReadOnlyConfig {
  isAgentSwitchingDisabled?: boolean;
  isChatInputDisabled?: boolean;
  isMessageHistoryHidden?: boolean;
}
