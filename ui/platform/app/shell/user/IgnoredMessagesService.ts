import { createTaskQueue } from '../../../core/async/createTaskQueue';
import { Session, SessionExpiredEvent } from '../../../core/session/Session';
import { StorageService } from '../../../core/storage/StorageService';
import { AppShell } from '../AppShell';

type Id = string | number;

const ACCOUNT_ID = 'accountId';
/** The key of a record that contains the ids of the dismissed messages, by account id. */
const IGNORED_MESSAGES = 'ignoredMessages';

/** Runs changes of the dismissed messages one after another, since they would overwrite each other. */
const enqueue = createTaskQueue();

/** Stores on the device which messages the signed-in user has dismissed, until the session ends. */
export const IgnoredMessagesService = {
  init() {
    Session.unsubscribe(SessionExpiredEvent.TYPE_ID, IgnoredMessagesService.reset);
    Session.subscribe(SessionExpiredEvent.TYPE_ID, IgnoredMessagesService.reset);
    AppShell.onLogout(IgnoredMessagesService.reset);
  },

  /** Sets the current user. The dismissed messages of any other user are removed. */
  setUser: (accountId: Id) =>
    enqueue(async () => {
      const previous = await StorageService.getAsync<Id>(ACCOUNT_ID);
      if (previous !== accountId) await StorageService.removeAsync(IGNORED_MESSAGES);
      await StorageService.setAsync(ACCOUNT_ID, accountId);
    }),

  ignoreMessage: (accountId: Id, messageId: Id) =>
    enqueue(async () => {
      const ignored = await readMessages(accountId);
      if (ignored.includes(messageId)) return true;
      return StorageService.setAsync(IGNORED_MESSAGES, { [accountId]: [...ignored, messageId] });
    }),

  isMessageIgnored: (accountId: Id, messageId: Id) =>
    enqueue(async () => (await readMessages(accountId)).includes(messageId)),

  reset: () => enqueue(() => StorageService.removeAsync(IGNORED_MESSAGES)),
};

async function readMessages(accountId: Id) {
  const stored = await StorageService.getAsync<Record<string, Id[]>>(IGNORED_MESSAGES);
  return stored?.[accountId] ?? [];
}
