import { type Text, text } from '../data/languages';

export interface Agent {
  id: string;
  name: Text;
  version: number;
  welcome?: Text;
  /** Takes files. */
  multiModalEnabled?: boolean;
  /** Is asked for suggestions after each answer. */
  autoSuggestionsEnabled?: boolean;
  /** Chats that are opened for this agent talk to the supervisor. */
  globalSupervisor?: boolean;
}

/** Hands each question on to the agent who knows the answer. Clients know this one by heart. */
export const SUPERVISOR = '-1';

const supervisor: Agent = {
  id: SUPERVISOR,
  version: 1,
  name: text('Assistant', 'Assistent', 'Assistant'),
};

export const agents: Agent[] = [
  {
    id: '1',
    version: 1,
    name: text('Assistant', 'Assistent', 'Assistant'),
    welcome: text(
      'Ask me about hours, days off and people.',
      'Fragen Sie mich nach Stunden, freien Tagen und Personen.',
      'Posez-moi vos questions sur les heures, les congés et les personnes.',
    ),
    multiModalEnabled: true,
    autoSuggestionsEnabled: true,
  },
];

export const findAgent = (id: string) =>
  id === SUPERVISOR ? supervisor : agents.find((agent) => agent.id === id);
