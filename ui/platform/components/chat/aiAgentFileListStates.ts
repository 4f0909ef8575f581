export interface AiAgentFileListState {
  isCollapsed: boolean;
  /** Whether a button shows the number of files, and expands or collapses the list. */
  hasButton: boolean;
}

/** The initial states of a list of files. */
export const AI_AGENT_FILE_LIST_STATES = {
  EXPANDED_WITH_BUTTON: { isCollapsed: false, hasButton: true },
  COLLAPSED_WITH_BUTTON: { isCollapsed: true, hasButton: true },
  EXPANDED_WITHOUT_BUTTON: { isCollapsed: false, hasButton: false },
} as const satisfies Record<string, AiAgentFileListState>;
