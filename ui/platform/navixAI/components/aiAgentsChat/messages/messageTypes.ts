import type { ComponentType } from 'react';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import type {
  AiAgent,
  AiAgentMessage,
  TypedReply,
} from '../../../../services/aiAgents/aiAgentRecords';
import { registerMessageType } from './messageTypeRegistry';

export { getMessageType, registerMessageType, resolveMessageType } from './messageTypeRegistry';

/** What the user has entered or selected in a reply's view. A new state replaces the whole old one. */
export type MessageDisplayState = Record<string, unknown>;

export interface MessageDisplayProps {
  message: AiAgentMessage;
  /** Whether the user can't answer the reply, or has answered it already. */
  isReadOnly: boolean;
  isFullPageModeOn: boolean;
  selectedAgent?: AiAgent;
  /** Stores the state of the reply's view without a new rendering. It stays the same function. */
  onStateChange(state: MessageDisplayState): void;
  /** The state that the reply's view has stored last. The view has to start with it. */
  displayState?: MessageDisplayState;
  /** Closes the chat's panel. For replies that open another page. */
  onClosePanel?(): void;
}

/** What goes to the agent when the user accepts, and what the answered reply then shows. */
export type PayloadEnricher = (state: MessageDisplayState) => {
  payload: unknown;
  newMessageText?: string | TypedReply;
};

/** Returns how much of a reply can't be shown, since the user mustn't accept it unseen. */
export type FindGap = (text: AiAgentMessage['text']) => 'all' | 'part' | undefined;

/** What the chat needs to show a type of reply. */
export interface MessageView {
  Display: ComponentType<MessageDisplayProps>;
  enrichPayload?: PayloadEnricher;
  findGap?: FindGap;
}

export interface MessageTypeDefinition {
  /** Loads the view for this type of reply, when the first such reply arrives. */
  load(): Promise<MessageView>;
  /** Whether the agent may be asked for suggestions after a reply of this type. */
  canCreateSuggestion: boolean;
}

/** The view of each type of reply, which is loaded when the first such reply arrives. */
const VIEWS: Record<string, () => Promise<MessageView>> = {
  text: () =>
    loadPart(import('./types/text/TextMessage')).then((part) => ({ Display: part.TextMessage })),
  quickform: () =>
    loadPart(import('./types/quickForm/AiAgentQuickForm')).then((part) => part.quickFormReply),
  table: () => loadPart(import('./types/table/AiAgentTable')).then((part) => part.tableReply),
  paginatorAdvanceTable: () =>
    loadPart(import('./types/paginatorTable/AiAgentPaginatorTable')).then(
      (part) => part.paginatorTableReply,
    ),
  advanceTable: () =>
    loadPart(import('./types/table/AiAgentTable')).then((part) => part.advanceTableReply),
  highchart: () =>
    loadPart(import('./types/highchart/AiAgentChartMessageType')).then(
      (part) => part.highchartReply,
    ),
  clickable_suggestions: () =>
    loadPart(import('./types/clickableSuggestions/ClickableSuggestions')).then((part) => ({
      Display: part.ClickableSuggestions,
    })),
  job_progress: () =>
    loadPart(import('./types/jobProgress/JobProgress')).then((part) => ({
      Display: part.JobProgress,
    })),
  card: () => loadPart(import('./types/card/AiAgentCardWrapper')).then((part) => part.cardReply),
  composite_card: () =>
    loadPart(import('./types/compositeCard/CompositeCardWrapper')).then(
      (part) => part.compositeCardReply,
    ),
  calendar: () =>
    loadPart(import('./types/calendar/AiAgentCalendar')).then((part) => part.calendarReply),
  cards: () =>
    loadPart(import('./types/cards/AiAgentCardCarouselMessageDisplay')).then(
      (part) => part.cardsReply,
    ),
  report_links: () =>
    loadPart(import('./types/reportLinks/ReportLinks')).then((part) => ({
      Display: part.ReportLinks,
    })),
  navigation_links: () =>
    loadPart(import('./types/navigationLinks/NavigationLinks')).then((part) => ({
      Display: part.NavigationLinks,
    })),
  async_response: () =>
    loadPart(import('./types/asyncResponse/AsyncResponseMessage')).then((part) => ({
      Display: part.AsyncResponseMessage,
    })),
  rich_text: () => loadPart(import('./types/richText/RichText')).then((part) => part.richTextReply),
  question_cards: () =>
    loadPart(import('./types/questionCards/AiAgentQuestionCardMessageDisplay')).then(
      (part) => part.questionCardsReply,
    ),
};

/** The types of replies after which the agent may be asked for suggestions. */
const SUGGESTION_TYPES = new Set([
  'text',
  'table',
  'paginatorAdvanceTable',
  'advanceTable',
  'highchart',
  'rich_text',
]);

for (const [type, load] of Object.entries(VIEWS)) {
  registerMessageType(type, { load, canCreateSuggestion: SUGGESTION_TYPES.has(type) });
}
