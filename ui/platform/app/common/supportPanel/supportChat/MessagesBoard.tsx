/*
 * Lists a conversation's messages and events, followed by the unsent messages, under a button that
 * loads older ones. Both kinds are merged into one map by id, from which events without a text are
 * left out. The refreshed look divides the map into days with a heading each, the earlier look
 * shows it as one list. The state of an unsent message isn't part of its entry but is looked up by
 * id while rendering.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { formatDateTime } from '../../../../core/dates/dateFormatUtils';
import { localizePattern } from '../../../../core/dates/localizePattern';
import { classNames } from '../../../../core/dom/domUtils';
import type { UnsentMessage } from './ChatMemory';
import { describeEvent, groupByDay, type MessageList, type OutgoingContent } from './chatMessages';
import { MessageItem } from './MessageItem';
import {
  type ChatEntry,
  isMessage,
  type SupportEvent,
  type SupportMessage,
} from './SupportChatClient';
import './MessagesBoard.css';
import './texts';

interface MessagesBoardProps {
  messages: MessageList;
  /** Messages that the service may not have received. They are shown at the end. */
  unsent?: readonly UnsentMessage[];
  isViewPastChatsDisabled: boolean;
  /**
   * Marks the list and the button as busy. It doesn't disable the button, which depends on
   * `isViewPastChatsDisabled` alone.
   */
  isLoadingMore?: boolean;
  loadMoreMessages: () => void;
  handleSendMessage: (content: OutgoingContent) => void;
  onSendAgain?: (id: string) => void;
  onDiscard?: (id: string) => void;
}

/**
 * One shared array as the default. Writing `[]` in the parameters would create a new one for each
 * rendering, and the entries would be computed again every time.
 */
const NONE: readonly UnsentMessage[] = [];

/** The messages of a conversation, with a button that loads older ones. */
export function MessagesBoard({
  messages,
  unsent = NONE,
  isViewPastChatsDisabled,
  isLoadingMore = false,
  loadMoreMessages,
  handleSendMessage,
  onSendAgain,
  onDiscard,
}: MessagesBoardProps) {
  const isRefreshed = hasNewPanelLook();
  // Unsent messages come last because a map keeps the order of insertion. If one has the id of a
  // listed message, the map keeps a single entry, at the listed place but with the unsent content.
  const entries = useMemo(
    () => new Map<string, ChatEntry>([...messages].filter(isShown).concat(unsent.map(toListed))),
    [messages, unsent],
  );
  const days = useMemo(() => groupByDay(entries), [entries]);
  // Messages that were sent aren't in this map. Their state is `undefined` each time, so
  // `MessageItem` sees no change and isn't rendered again.
  const states = new Map(unsent.map(({ id, state }) => [id, state]));
  const render = (entry: ChatEntry) =>
    isMessage(entry) ? (
      <MessageItem
        key={entry.idOnExternalPlatform || entry.id}
        message={entry}
        state={states.get(entry.id)}
        isRefreshed={isRefreshed}
        onSend={handleSendMessage}
        onSendAgain={onSendAgain}
        onDiscard={onDiscard}
      />
    ) : (
      <SystemMessage key={entry.id} message={entry} />
    );
  // In the earlier look the list takes its name from the element with the id `support-chat-title`,
  // which isn't rendered here. Each day's heading takes its date from the first entry of that day.
  return (
    <div
      className={classNames(
        'c-messages-board',
        !isRefreshed && 'm-quenta-direzir-visual-refresh-disabled',
      )}
      role="log"
      aria-label={isRefreshed ? localize('core.agentChat.supportInfoMessageName') : undefined}
      aria-labelledby={isRefreshed ? undefined : 'support-chat-title'}
      // Keeps screen readers from announcing older messages as new ones.
      aria-busy={isLoadingMore}
    >
      <div className="c-messages-board__oldMsgBtn">
        <IconButton
          iconName={isRefreshed ? undefined : 'icon-recently-visited'}
          rightIcon={isRefreshed ? { iconName: 'icon-update', modifiers: 'm-flip-x' } : undefined}
          modifiers={isRefreshed ? 'm-border m-monochrome m-box m-small-items' : undefined}
          ariaLabel={localize('settings.supportChat.viewPastChats')}
          isDisabled={isViewPastChatsDisabled}
          aria-busy={isLoadingMore}
          trackingId="25831188-7dc4-48ca-bcc5-58b86fb7d963"
          onClick={loadMoreMessages}
        >
          {localize(
            isRefreshed
              ? 'settings.supportChat.loadPreviousConversation'
              : 'settings.supportChat.viewPastChats',
          )}
        </IconButton>
      </div>
      {isRefreshed
        ? [...days].map(([day, entriesOfDay]) => (
            <section key={day} className="c-messages-board__day">
              <h3 className="c-messages-board__date">
                {formatDateTime(entriesOfDay[0]?.createdAt, localizePattern('MMM DD'))}
              </h3>
              {entriesOfDay.map(render)}
            </section>
          ))
        : [...entries.values()].map(render)}
    </div>
  );
}

/**
 * Filters before the days are grouped. A day with nothing but events that have no text therefore
 * gets no heading.
 */
const isShown = ([, entry]: [string, ChatEntry]) =>
  isMessage(entry) || Boolean(describeEvent(entry));

/** Converts an unsent message to the format of sent messages. */
function toListed({ id, createdAt, content, files }: UnsentMessage): [string, SupportMessage] {
  // Files get ids from the message's id and their position: two files of "m1" become "m1-0" and
  // "m1-1". They have no address yet, so `MessageItem` shows them without a download.
  const attachments = files?.map(({ name }, index) => ({ id: `${id}-${index}`, fileName: name }));
  const message: SupportMessage = { id, createdAt, direction: 'inbound', messageContent: content };
  return [id, attachments ? { ...message, attachments } : message];
}

/** Shows an event between the messages, unless it is of no interest to the user. */
export function SystemMessage({ message }: { message: SupportEvent }) {
  // The board has already left out such events. The check is for other places that use this
  // component.
  const text = describeEvent(message);
  if (!text) return null;
  return (
    <div className="c-system-message">
      <div className="c-system-message__content">{text}</div>
    </div>
  );
}
