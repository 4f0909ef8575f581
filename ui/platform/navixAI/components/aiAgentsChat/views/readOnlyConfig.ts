/** What whoever opens a chat takes away from it. */
export interface ReadOnlyConfig {
  isAgentSwitchingDisabled?: boolean;
  isChatInputDisabled?: boolean;
  isMessageHistoryHidden?: boolean;
}
