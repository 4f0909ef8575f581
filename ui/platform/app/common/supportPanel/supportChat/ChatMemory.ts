import { User } from '@tovu/runtime';
import { DirtyStateService } from '../../../../core/unsavedChanges/DirtyStateService';
import { isObject } from '../../../../runtime/objects/objectUtils';
import { readEntry, writeEntry } from '../../../../runtime/stores/sessionEntries';
import type { SupportChatConfig } from '../../../../services/supportPanel/supportPanelRecords';
import type { OutgoingContent } from './chatMessages';

/** What the user has written and the service may not have. */
export interface UnsentMessage {
  /** Ours, the same at each try. */
  id: string;
  threadId: string;
  createdAt: string;
  content: OutgoingContent;
  /** Lost when the page is reloaded, and the message with them. */
  files?: readonly File[];
  /** "waiting" ones go out by themselves once there is a connection again. */
  state: 'sending' | 'waiting' | 'refused';
}

interface Kept {
  /** Of the chat in which the user has written. */
  runningChat?: SupportChatConfig;
  draft: string;
  unsent: readonly UnsentMessage[];
  /** By thread, the support's last message of which the user knows, by seeing it or by a note. */
  known: Readonly<Record<string, string>>;
}

const NOTHING: Kept = { draft: '', unsent: [], known: {} };

/** What a chat must not lose when the page is reloaded: it waits with the browser tab, by account. */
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

/** That of the page. Asked for only once somebody has signed in. */
export function getChatMemory() {
  if (opened) return opened;
  const memory = new ChatMemory();
  // What is written waits with the tab, but files can't.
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
