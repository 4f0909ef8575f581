import type { AiAgent } from './aiAgentRecords';

export const SUPERVISOR_AGENT_ID = '-1';

const AGENTS = '/ui/ai/agents';
/** The agent that involves whichever other agent can help. The service doesn't list this agent. */
export const SUPERVISOR_AGENT: AiAgent = {
  remoteId: SUPERVISOR_AGENT_ID,
  _links: {
    message: `${AGENTS}/-1/messages`,
    agentMessage: `${AGENTS}/-1/messages?agentMessage=true`,
    history: `${AGENTS}/-1/messages`,
    timeline: `${AGENTS}/-1/timeline`,
  },
};

export const AI_ACCEPTED_FILE_TYPES =
  '.pdf, image/*, .txt, .csv, .xls, .xlsx, video/mp4, video/quicktime, video/webm, video/x-matroska, .doc, .docx';
export const AI_DEFAULT_MAX_ATTACHMENT_COUNT = 5;
/** In MB: the maximum size of a file for an AI agent, unless the service sets another limit. */
export const AI_DEFAULT_MAX_FILE_SIZE = 30;
export const AI_FEEDBACK_SOURCE = 'User Feedback';

/** The id of the chat in the page's side panel. */
export const AI_AGENTS_CHAT_PANEL_ID = 'AI_AGENTS_CHAT_PANEL_ID';
export const AI_GLOBAL_PANEL_STORE_ID = 'aiAgentGlobalPanelMessageStoreId';

/** How well a link matches the user's request. */
export const AI_LINK_MATCH_TYPE = { EXACT: 'exact', SIMILAR: 'similar' } as const;

/** The message with which the client requests suggestions after a reply, on behalf of the agent. */
export const AI_AUTO_SUGGESTION_MESSAGE = {
  sender: 'agent',
  text: 'Can you give some suggestions of what I can do next? Can I do anything with what you just showed me? Use the tool named "ClickableSuggestions" please.',
  status: 'USER_POLLING',
  key: 'ClickableSuggestions',
} as const;

export const AI_AGENT_TRACKING_IDS = {
  AGENT_DISPLAY_NAME_ID: '3040da80-7fb3-40ea-868c-3eee0d238272',
  FULL_PAGE_ICON_ID: '88242232-baca-43bc-983d-11dc4c8aeda2',
  DELETE_ICON_ID: '88242232-baca-43bc-983d-11dc4c8aeda2',
  CLOSE_PANEL_ID: 'bd64eb74-40f3-4849-9898-25d4cb31b51d',
  AGENT_BUTTON_ID: '191a00b7-c2d1-4d54-92d7-aa6151bf5761',
  RETRY_SEND_MESSAGE_BUTTON_ID: 'b6d6f2c2-fa84-40e6-81b6-06ea26910932',
  RETRY_CHAT_PANEL_BUTTON_ID: 'fef2a4d6-7540-47b7-b529-bbcfef611f48',
  ACCEPT_BUTTON_ID: '7dd48893-8815-42ea-8511-7822fa9d7639',
  REJECT_BUTTON_ID: '302500eb-2ef5-4b45-8d2d-860227a77fd0',
  CUSTOM_ACTION_BUTTON_ID: '9f4c8e2a-1d5b-4c7e-a3f9-6b8d2e4f7a1c',
  SOURCES_BUTTON_ID: 'cad1f14d-7880-4a6a-b123-8408d8550c0e',
  ADD_ROW: '162e6df3-003b-4229-bb60-bb986b85ecab',
  AGENT_TABLE_BUTTONS_TRACKING_ID: '36915adc-f175-4712-8128-f2a41ff1fb6e',
  CLICKABLE_SUGGESTIONS_BUTTON_ID: 'f2714f4c-e8d2-406d-bd55-4d7f122f8b42',
  USER_MESSAGE_ATTACHMENTS_ID: '7c8e5a12-818b-43ed-88c5-6635c48c799d',
  LOAD_PREVIOUS_CONVERSATION_BUTTON_ID: 'e7ed4476-3df7-4e49-ad02-484606c9a590',
  CANCEL_BUTTON_ID: 'c3a0c386-0763-41f5-807a-2e0ab2189fac',
  AGENT_SELECTOR_ID: 'b9b31557-b1c2-4c48-b9af-3cd93c127954',
} as const;
