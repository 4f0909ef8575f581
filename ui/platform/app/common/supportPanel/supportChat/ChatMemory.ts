import { User } from '@tovu/runtime';
import { DirtyStateService } from '../../../../core/unsavedChanges/DirtyStateService';
import { isObject } from '../../../../runtime/objects/objectUtils';
import { readEntry, writeEntry } from '../../../../runtime/stores/sessionEntries';
import type { SupportChatConfig } from '../../../../services/supportPanel/supportPanelRecords';
import type { OutgoingContent } from './chatMessages';

/** A message from the user that the service may not have received. */
export interface UnsentMessage {
  /** Created by the client. Stays the same for each attempt to send the message. */
  id: string;
  threadId: string;
  createdAt: string;
  content: OutgoingContent;
  /** A reload of the page loses the files, and the message with them. */
  files?: readonly File[];
  /** "waiting" messages are sent by themselves as soon as there is a connection again. */
  state: 'sending' | 'waiting' | 'refused';
}

interface Kept {
  /** The configuration of the chat in which the user has written. */
  runningChat?: SupportChatConfig;
  draft: string;
  unsent: readonly UnsentMessage[];
  /** The last message of the support that the user has seen or was notified of, by thread. */
  known: Readonly<Record<string, string>>;
}

const NOTHING: Kept = { draft: '', unsent: [], known: {} };

/** Stores what a chat needs after a reload of the page, for the browser tab and the account. */
export class ChatMemory {
  private readonly key = `supportChat.${User.account_id}`;
  private kept: Kept = { ...NOTHING, ...readRecord(this.key) };

  get<Name extends keyof Kept>(name: Name): Kept[Name] {
    return this.kept[name];
  }

  set(changes: Partial<Kept>) {
    this.kept = { ...this.kept, ...changes };
    const unsent = this.kept.unsent.filter(({ files }) => !files);
    writeEntry(this.key, JSON.stringify({ ...this.kept, unsent }));
  }
}

let opened: ChatMemory | undefined;

/** Returns the page's only instance. Must not be called before the user has signed in. */
export function getChatMemory() {
  if (opened) return opened;
  const memory = new ChatMemory();
  // Texts survive a reload, but files don't, so the browser warns about them.
  DirtyStateService.keptEntries.add(() => memory.get('unsent').some(({ files }) => files));
  opened = memory;
  return memory;
}

function readRecord(key: string): Partial<Kept> {
  try {
    const record: unknown = JSON.parse(readEntry(key) ?? '{}');
    return isObject(record) ? record : {};
  } catch {
    return {};
  }
}
