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

/** The module of a kind of reply. */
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

const types = new Map<string, MessageTypeDefinition>([
  ['text', { load: () => loadPart(import('./types/text/textReply')), canCreateSuggestion: true }],
  [
    'quickform',
    {
      load: () => loadPart(import('./types/quickForm/quickFormReply')),
      canCreateSuggestion: false,
    },
  ],
  [
    'table',
    { load: () => loadPart(import('./types/table/tableReply')), canCreateSuggestion: true },
  ],
  [
    'paginatorAdvanceTable',
    {
      load: () => loadPart(import('./types/paginatorTable/paginatorTableReply')),
      canCreateSuggestion: true,
    },
  ],
  [
    'advanceTable',
    { load: () => loadPart(import('./types/table/advanceTableReply')), canCreateSuggestion: true },
  ],
  [
    'highchart',
    { load: () => loadPart(import('./types/highchart/highchartReply')), canCreateSuggestion: true },
  ],
  [
    'clickable_suggestions',
    {
      load: () => loadPart(import('./types/clickableSuggestions/clickableSuggestionsReply')),
      canCreateSuggestion: false,
    },
  ],
  [
    'job_progress',
    {
      load: () => loadPart(import('./types/jobProgress/jobProgressReply')),
      canCreateSuggestion: false,
    },
  ],
  ['card', { load: () => loadPart(import('./types/card/cardReply')), canCreateSuggestion: false }],
  [
    'composite_card',
    {
      load: () => loadPart(import('./types/compositeCard/compositeCardReply')),
      canCreateSuggestion: false,
    },
  ],
  [
    'calendar',
    { load: () => loadPart(import('./types/calendar/calendarReply')), canCreateSuggestion: false },
  ],
  [
    'cards',
    { load: () => loadPart(import('./types/cards/cardsReply')), canCreateSuggestion: false },
  ],
  [
    'report_links',
    {
      load: () => loadPart(import('./types/reportLinks/reportLinksReply')),
      canCreateSuggestion: false,
    },
  ],
  [
    'navigation_links',
    {
      load: () => loadPart(import('./types/navigationLinks/navigationLinksReply')),
      canCreateSuggestion: false,
    },
  ],
  [
    'async_response',
    {
      load: () => loadPart(import('./types/asyncResponse/asyncResponseReply')),
      canCreateSuggestion: false,
    },
  ],
  [
    'rich_text',
    { load: () => loadPart(import('./types/richText/richTextReply')), canCreateSuggestion: true },
  ],
  [
    'question_cards',
    {
      load: () => loadPart(import('./types/questionCards/questionCardsReply')),
      canCreateSuggestion: false,
    },
  ],
]);

for (const [type, definition] of types) registerMessageType(type, definition);
