export interface AiAgentFileListState {
  isCollapsed: boolean;
  /** Whether there is a button that counts the files and folds the list. */
  hasButton: boolean;
}

/** How a list of files begins. */
export const AI_AGENT_FILE_LIST_STATES = {
  EXPANDED_WITH_BUTTON: { isCollapsed: false, hasButton: true },
  COLLAPSED_WITH_BUTTON: { isCollapsed: true, hasButton: true },
  EXPANDED_WITHOUT_BUTTON: { isCollapsed: false, hasButton: false },
} as const satisfies Record<string, AiAgentFileListState>;
