/*
 * Shows one chat message in either of two looks. `readMessage` splits the content into texts,
 * picture, links, button, replies and survey, and each part is rendered only if it is there. Every
 * reply button of the message goes through the one `reply` handler, which drops double clicks and
 * passes the answer to `onSend`. A message that wasn't sent gets a row for sending it again or
 * removing it.
 */
import { localize } from '@tovu/i18n';
import { memo, useRef } from 'react';
import { InlineButton } from '../../../../components/buttons/InlineButton';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { UploadedFile } from '../../../../components/files/UploadedFile';
import { ExternalLink } from '../../../../components/links/ExternalLink';
import { Pill } from '../../../../components/selection/Pill';
import { formatDateTime, getUserTimePattern } from '../../../../core/dates/dateFormatUtils';
import { classNames } from '../../../../core/dom/domUtils';
import { isSafeAddress } from '../../../../core/dom/safeAddress';
import type { UnsentMessage } from './ChatMemory';
import { getAgentName, type OutgoingContent, toPostbackMessage } from './chatMessages';
import { readMessage } from './readMessage';
import type {
  PluginElement,
  ReplyAction,
  SupportAttachment,
  SupportMessage,
} from './SupportChatClient';
import { SurveyFormRenderer } from './SurveyFormRenderer';
import './texts';

interface MessageItemProps {
  message: SupportMessage;
  /** Set for a message that the service may not have received. */
  state?: UnsentMessage['state'];
  /**
   * Chooses the look. In the refreshed one the time stands inside the card and the replies below
   * it; in the earlier one they change places.
   */
  isRefreshed: boolean;
  /**
   * This and the next two callbacks should keep their identity between renders. A new function
   * each time would count as a changed prop and make `memo` useless.
   */
  onSend: (content: OutgoingContent) => void;
  onSendAgain?: (id: string) => void;
  onDiscard?: (id: string) => void;
}

/** In ms. A second click within this time is a double click, and doesn't send a second reply. */
const DOUBLE_CLICK = 500;

/** A message in the chat. It is rendered again only when its own props change. */
export const MessageItem = memo(function MessageItem({
  message,
  state,
  isRefreshed,
  onSend,
  onSendAgain,
  onDiscard,
}: MessageItemProps) {
  const { direction, createdAt } = message;
  const isFromSupport = direction === 'outbound';
  const shown = readMessage(message);
  // Starts at minus infinity, so that the pause before the first press is infinite and the press
  // always counts. With 0, a press in the first 500 ms of the page would be dropped. It is a ref
  // because changing it needs no new rendering.
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  const reply = (action: ReplyAction) => {
    const pause = performance.now() - lastPress.current;
    // Dropped presses are remembered too, so the pause counts from the latest press. Presses at 0,
    // 400 and 800 ms send one reply, since each pause is only 400 ms. The time is shared by all
    // buttons of the message: "No" pressed 300 ms after "Yes" isn't sent either.
    lastPress.current = performance.now();
    if (pause > DOUBLE_CLICK) onSend(toPostbackMessage(action));
  };
  const author = isFromSupport && getAgentName(message.authorUser);
  // Only "sending" replaces the time. Messages that wait or were refused still show when they were
  // written.
  const time = (
    <div className="c-messages-board__timestamp">
      {state === 'sending'
        ? localize('settings.supportChat.sending')
        : formatDateTime(createdAt, isRefreshed ? getUserTimePattern('A') : undefined)}
    </div>
  );
  // Is `false` without replies, which React renders as nothing. The index serves as key because
  // two replies may have the same text.
  const actions = shown.replies.length > 0 && (
    <div className={classNames('c-messages-board__pills', shown.isList && 'm-column')}>
      {shown.replies.map((action, index) => (
        <ReplyButton key={index} action={action} isRefreshed={isRefreshed} onClick={reply} />
      ))}
    </div>
  );
  // A button with an address becomes a link. One without, or with an empty address, becomes a
  // reply button that answers through `reply`. The row at the bottom appears for any state except
  // "sending", as a message on its way can be neither repeated nor removed.
  return (
    <div
      className={classNames(
        'c-messages-board__item',
        isFromSupport ? 'c-messages-board__outbound' : 'c-messages-board__inbound',
        state && 'm-unsent',
      )}
    >
      <div className="c-messages-board__card">
        {author && <div className="c-messages-board__author">{author}</div>}
        <Picture {...shown.image} />
        {shown.texts.map((text, index) => (
          <div key={index} className="c-messages-board__msg">
            {text}
          </div>
        ))}
        {shown.links.length > 0 && (
          <div className="c-messages-board__links">
            {shown.links.map((link, index) => (
              <Link key={index} {...link} />
            ))}
          </div>
        )}
        {shown.button && (
          <div className="c-messages-board__pills">
            {shown.button.url ? (
              <Link {...shown.button} />
            ) : (
              <ReplyButton action={shown.button} isRefreshed={isRefreshed} onClick={reply} />
            )}
          </div>
        )}
        {shown.survey && <SurveyFormRenderer items={shown.survey} />}
        <AttachmentMessage attachments={shown.attachments} direction={direction} />
        {isRefreshed ? time : actions}
      </div>
      {isRefreshed ? actions : time}
      {state && state !== 'sending' && (
        <div className={classNames('c-messages-board__unsent', state === 'refused' && 'm-refused')}>
          <span>
            {state === 'refused'
              ? localize('settings.supportChat.notSent')
              : localize('settings.supportChat.notSentYet')}
          </span>
          <InlineButton onClick={() => onSendAgain?.(message.id)}>
            {localize('actions.tryAgain')}
          </InlineButton>
          <InlineButton onClick={() => onDiscard?.(message.id)}>
            {localize('core.remove')}
          </InlineButton>
        </div>
      )}
    </div>
  );
});

function Picture({ url, fileName }: { url?: string; fileName?: string }) {
  // The address comes from the message's content, so it is checked before the browser loads it. A
  // message without a picture spreads `undefined` into the props and ends here as well.
  if (!url || !isSafeAddress(url)) return null;
  return <img className="c-messages-board__image" src={url} alt={fileName ?? ''} />;
}

const Link = ({ url, text }: PluginElement) => (
  <ExternalLink link={url} label={text} ariaLabel={text} />
);

interface ReplyButtonProps {
  action: ReplyAction;
  isRefreshed: boolean;
  onClick: (action: ReplyAction) => void;
}

/**
 * Both looks pass the whole action on, not just its text, because the answer is built from its
 * `postback` too.
 */
const ReplyButton = ({ action, isRefreshed, onClick }: ReplyButtonProps) =>
  isRefreshed ? (
    <StyledButton
      label={action.text}
      trackingId="a12429de-515e-4ae0-bfa3-b119854a8b61"
      onClick={() => onClick(action)}
    />
  ) : (
    <Pill value={action.text} isSelectable={false} onClick={() => onClick(action)} />
  );

type Direction = SupportMessage['direction'];

interface AttachmentMessageProps {
  attachments?: readonly SupportAttachment[];
  direction?: Direction;
}

/** The files of a message. Files that are still being sent can't be opened. */
const AttachmentMessage = ({ attachments = [], direction = 'inbound' }: AttachmentMessageProps) =>
  attachments.map((attachment) => (
    <UploadedFile
      key={attachment.id}
      file={{ id: attachment.id, ...toUploadedFile(attachment, direction) }}
      isReadOnly
      isPreviewVisible={false}
      isDownloadDisabled={!attachment.url}
    />
  ));

/**
 * The name to display falls back to the file name: `{ fileName: 'a.pdf' }` gives "a.pdf" for both.
 * `fileName` has to be unpacked first, since the default of `friendlyName` reads it.
 */
function toUploadedFile(
  { fileName = '', friendlyName = fileName, url }: SupportAttachment,
  direction: Direction,
) {
  // Files from the user have their address under `content_rw`, files from the support under
  // `content_r`. A file without an address keeps the key with `undefined`.
  const _links = direction === 'inbound' ? { content_rw: url } : { content_r: url };
  return { name: fileName, display_name: friendlyName, _links };
}
