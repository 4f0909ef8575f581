import { type Text, text } from '../data/languages';
import type { Asker, Work } from './Answer';
import { beginLongWork, fillHistory } from './histories';
import type { Talk } from './Talk';

export interface Agent {
  id: string;
  name: Text;
  version: number;
  /** Markdown with places for a greeting and examples. */
  welcome?: Text;
  /** What clients need to know. */
  flags?: {
    /** Takes files. */
    multiModalEnabled?: boolean;
    /** Is asked for suggestions after each answer. */
    autoSuggestionsEnabled?: boolean;
    /** Chats that are opened for this agent talk to the supervisor. */
    globalSupervisor?: boolean;
  };
  /** What was said before the sandbox started, and what the agent is still working on. */
  begin?(asker: Asker, talk: Talk, workOn: (work: Work, question: string) => void): void;
}

/** Hands each question on to the agent who knows the answer. Clients know this one by heart. */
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
      '{greeting}Ask me about hours, days off and people. For example:{examples}',
      '{greeting}Fragen Sie mich nach Stunden, freien Tagen und Personen. Zum Beispiel:{examples}',
      '{greeting}Posez-moi vos questions sur les heures, les congés et les personnes. Par exemple\u00a0:{examples}',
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
