import { type Text, text } from '../data/languages';
import type { Asker, Work } from './Answer';
import { beginLongWork, fillHistory } from './histories';
import type { Talk } from './Talk';

export interface Agent {
  id: string;
  name: Text;
  version: number;
  /** The agent's first message: markdown that follows a greeting. */
  welcome?: Text;
  /** Settings of the agent that clients read. */
  flags?: {
    /** Whether users can send files to the agent. */
    multiModalEnabled?: boolean;
    /** Whether clients request suggestions after each answer. */
    autoSuggestionsEnabled?: boolean;
    /** Whether chats with this agent go to the one that passes each question on to the right agent. */
    globalSupervisor?: boolean;
  };
  /** Adds earlier messages to a new conversation, and work that the agent hasn't finished. */
  begin?(asker: Asker, talk: Talk, workOn: (work: Work, question: string) => void): void;
}

/** The id of the agent that passes each question on to the right agent. Clients contain this id. */
export const SUPERVISOR = '-1';

const ASSISTANT = text('Assistant', 'Assistent', 'Assistant');
const PAYROLL = text('Payroll', 'Lohnbuchhaltung', 'Paie');

const supervisor: Agent = { id: SUPERVISOR, version: 1, name: ASSISTANT };

export const agents: Agent[] = [
  {
    id: '1',
    version: 1,
    name: ASSISTANT,
    welcome: text(
      'Ask me about hours, days off and people. Type your question below, or choose an example.',
      'Fragen Sie mich nach Stunden, freien Tagen und Personen. Schreiben Sie Ihre Frage unten ins Feld, oder wählen Sie ein Beispiel.',
      'Posez-moi vos questions sur les heures, les congés et les personnes. Écrivez votre question ci-dessous, ou choisissez un exemple.',
    ),
    flags: { multiModalEnabled: true, autoSuggestionsEnabled: true },
  },
  { id: '2', version: 1, name: PAYROLL, begin: fillHistory },
  { id: '3', version: 2, name: PAYROLL, flags: { globalSupervisor: true } },
  {
    id: '4',
    version: 1,
    name: text('Planning', 'Planung', 'Planification'),
    begin: beginLongWork,
  },
];

export const findAgent = (id: string) =>
  id === SUPERVISOR ? supervisor : agents.find((agent) => agent.id === id);
