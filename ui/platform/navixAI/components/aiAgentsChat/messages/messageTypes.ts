import type { ComponentType } from 'react';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import type {
  AiAgent,
  AiAgentMessage,
  TypedReply,
} from '../../../../services/aiAgents/aiAgentRecords';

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

/** The module of a kind of reply. */
export interface MessageView {
  Display: ComponentType<MessageDisplayProps>;
  enrichPayload?: PayloadEnricher;
}

export interface MessageTypeDefinition {
  /** View, texts and enricher, which come together when the first reply of the kind does. */
  load(): Promise<MessageView>;
  /** Whether the agent may be asked for suggestions after such a reply. */
  canCreateSuggestion: boolean;
}

/** A map, so that no reply finds what all objects inherit. */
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
]);

export const registerMessageType = (type: string, definition: MessageTypeDefinition) =>
  types.set(type, definition);

export const getMessageType = (type: string) => types.get(type);

/** Plain text is of the type "text"; what is no reply at all has none. */
export function resolveMessageType({ text }: Pick<AiAgentMessage, 'text'>): string {
  if (typeof text === 'string') return 'text';
  if (typeof text?.type === 'string') return text.type;
  console.error(text ? 'Message type is not defined' : 'Message text is not an object', text);
  return '';
}
