import { atom } from 'nanostores';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayState } from '../messages/messageTypes';

/** Files that go with the next message, and errors about refused files. */
export interface ComposerFiles {
  files: readonly File[];
  fileErrors: readonly InlineMessageItem[];
}
export const NO_FILES: ComposerFiles = { files: [], fileErrors: [] };

interface KeptState {
  state: MessageDisplayState;
  /** In ms. When the component that shows a reply first stored its state, such as a half-filled form. */
  keptAt?: number;
  isEdited: boolean;
}

/** In ms. Changes in a reply's form or table within this time after it mounts aren't the user's. */
const SETTLING_TIME = 1000;

/**
 * What the user has entered in the chat and the service doesn't have yet, by AI agent. Closing the chat
 * doesn't lose these entries; only leaving the page does.
 */
export class UnsentEntries {
  readonly $composers = atom<ReadonlyMap<string, ComposerFiles>>(new Map());
  private readonly texts = new Map<string, string>();
  private readonly messages = new Map<string, readonly AiAgentMessage[]>();
  private readonly states = new Map<string, KeptState>();

  hasAny() {
    const composers = [...this.$composers.get().values()];
    return (
      [...this.texts.values()].some((text) => text.trim()) ||
      composers.some(({ files }) => files.length > 0) ||
      [...this.messages.values()].some((messages) => messages.length > 0) ||
      [...this.states.values()].some(({ isEdited }) => isEdited)
    );
  }

  /** The unsent text to an agent. It includes what the user typed before the agents were loaded. */
  getText(agentId = '') {
    return [...new Set([agentId, ''])]
      .map((id) => this.texts.get(id))
      .filter(Boolean)
      .join('\n');
  }

  setText(agentId = '', text: string) {
    this.texts.set(agentId, text);
  }

  getFiles(agentId = '') {
    return this.$composers.get().get(agentId) ?? NO_FILES;
  }

  setFiles(agentId = '', changes: Partial<ComposerFiles>) {
    const composer = { ...this.getFiles(agentId), ...changes };
    this.$composers.set(new Map(this.$composers.get()).set(agentId, composer));
  }

  /** Assigns what the user entered before the agents were loaded to this agent. */
  handOver(agentId: string) {
    const { files, fileErrors } = this.getFiles();
    if (files.length) {
      this.setFiles(agentId, { files: [...this.getFiles(agentId).files, ...files], fileErrors });
      this.setFiles('', NO_FILES);
    }
    this.setText(agentId, this.getText(agentId));
    this.texts.delete('');
    this.messages.set(agentId, [...this.takeMessages(agentId), ...this.takeMessages()]);
  }

  keepMessages(agentId = '', messages: readonly AiAgentMessage[]) {
    this.messages.set(agentId, messages.filter(isUnsent));
  }

  takeMessages(agentId = '') {
    const messages = this.messages.get(agentId) ?? [];
    this.messages.delete(agentId);
    return messages.filter(isUnsent);
  }

  updateMessage(messageId: string, changes: Partial<AiAgentMessage>) {
    for (const [agentId, messages] of this.messages) {
      const updated = messages.map((message) =>
        message.id === messageId ? { ...message, ...changes } : message,
      );
      this.messages.set(agentId, updated.filter(isUnsent));
    }
  }

  getReplyState(agent: AiAgent, message: AiAgentMessage) {
    return this.states.get(toStateId(agent, message))?.state;
  }

  /** Returns the stored state of a reply that mounts. Its first changes won't count as the user's. */
  openReplyState(agent: AiAgent, message: AiAgentMessage) {
    const id = toStateId(agent, message);
    const kept = this.states.get(id);
    if (kept) this.states.set(id, { ...kept, keptAt: undefined });
    return kept?.state;
  }

  /** Stores the state of a reply, such as a half-filled form. Called when it mounts and at each change. */
  keepReplyState(agent: AiAgent, message: AiAgentMessage, state: MessageDisplayState) {
    const id = toStateId(agent, message);
    const kept = this.states.get(id);
    const keptAt = kept?.keptAt ?? Date.now();
    const isEdited = kept?.isEdited || Date.now() - keptAt > SETTLING_TIME;
    this.states.set(id, { state, keptAt, isEdited });
  }

  forgetReplyState(agent: AiAgent, message: AiAgentMessage) {
    this.states.delete(toStateId(agent, message));
  }

  forgetReplies(agent: AiAgent) {
    for (const id of this.states.keys()) {
      if (id.startsWith(`${agent.remoteId} `)) this.states.delete(id);
    }
  }
}

/** Uses the reply's key, which stays the same when the history is loaded again. */
const toStateId = ({ remoteId }: AiAgent, { key, id }: AiAgentMessage) =>
  `${remoteId} ${key || id}`;

/** Whether the service lacks a message of the user, or a part of it. */
export function isUnsent({ sender, status, attachments = [] }: AiAgentMessage) {
  if (sender !== 'user') return false;
  return (
    status === 'USER_CREATED' ||
    status === 'ERROR' ||
    attachments.some(({ state }) => state === 'uploading')
  );
}
