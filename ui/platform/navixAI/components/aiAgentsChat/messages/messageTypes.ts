import type { ComponentType } from 'react';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import type {
  AiAgent,
  AiAgentMessage,
  TypedReply,
} from '../../../../services/aiAgents/aiAgentRecords';
import { registerMessageType } from './messageTypeRegistry';

export { getMessageType, registerMessageType, resolveMessageType } from './messageTypeRegistry';

/** What a reply's view has to say about itself: what was ticked, typed, chosen. Replaced as a whole. */
export type MessageDisplayState = Record<string, unknown>;

/** All that a reply's view receives. */
export interface MessageDisplayProps {
  message: AiAgentMessage;
  /** The reply takes no answer (any more). */
  isReadOnly: boolean;
  isFullPageModeOn: boolean;
  selectedAgent?: AiAgent;
  /** Keeps the display state, which redraws nothing. Steady. */
  onStateChange(state: MessageDisplayState): void;
  /** What the view handed over last, if it was drawn before; begin with it. */
  displayState?: MessageDisplayState;
  /** For views that lead to another page. */
  onClosePanel?(): void;
}

/** What goes to the agent when the user accepts, and what the answered reply then shows. */
export type PayloadEnricher = (state: MessageDisplayState) => {
  payload: unknown;
  newMessageText?: string | TypedReply;
};

/** How much of a reply can't be shown, of what the user would accept. */
export type FindGap = (text: AiAgentMessage['text']) => 'all' | 'part' | undefined;

/** All that the chat needs of a kind of reply. */
export interface MessageView {
  Display: ComponentType<MessageDisplayProps>;
  enrichPayload?: PayloadEnricher;
  findGap?: FindGap;
}

export interface MessageTypeDefinition {
  /** View, texts and enricher, which come together when the first reply of the kind does. */
  load(): Promise<MessageView>;
  /** Whether the agent may be asked for suggestions after such a reply. */
  canCreateSuggestion: boolean;
}

/** The view of each kind, which is loaded when the first reply of the kind arrives. */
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

/** The kinds after which the agent may be asked for suggestions. */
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
