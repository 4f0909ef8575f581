import { localize } from '@tovu/i18n';
import { useEffect, useMemo, useState } from 'react';
import { Button2 } from '../../../../../../components/buttons/Button2';
import { AiLoader } from '../../../../../../components/chat/AiLoader';
import { readDateValue, toMoment } from '../../../../../../core/dates/dateValues';
import { AI_AGENT_TRACKING_IDS } from '../../../../../../services/aiAgents/aiAgentConstants';
import { cancelReply } from '../../../chat/answering';
import { findLongReply } from '../../../chat/ReplyLoop';
import { useAiChat } from '../../../chat/useAiChat';
import { useIsLastMessage } from '../../../store/useIsLastMessage';
import type { MessageDisplayProps } from '../../messageTypes';
import { readResponse, readText } from '../../replyContent';
import './AsyncResponseMessage.css';
import './texts';

/** How long an agent works on a reply before the user can cancel the work, in ms. */
const PATIENCE = 3 * 60_000;
/** In ms. While the user waits, the cancel button appears this long after `PATIENCE` (3 minutes). */
const MARGIN = 5000;

/** A reply that an agent still works on. The chat itself requests the result. */
export function AsyncResponseMessage({ message, selectedAgent }: MessageDisplayProps) {
  const chat = useAiChat(selectedAgent);
  const createdAt = readText(readResponse(message.text).created_at);
  const start = useMemo(() => readTime(createdAt), [createdAt]);
  const isLong = useIsPast(start + PATIENCE);
  const isLast = useIsLastMessage(message.id);
  // After a reload, the chat requests the result of the last message only.
  const isAwaited =
    message.status !== 'AGENT_COMPLETED' || (isLast && Boolean(findLongReply(message.text)));
  if (!isAwaited) return <p>{localize('navixAI.endedWithoutAnswer')}</p>;
  return (
    <div className="c-ai-agents-chat__message-async-response">
      <AiLoader ariaLabel={localize('navixAI.working')} />
      {isLong && (
        <div className="c-ai-agents-chat__message-async-response__actions">
          <Button2
            label={localize('actions.cancel')}
            trackingId={AI_AGENT_TRACKING_IDS.CANCEL_BUTTON_ID}
            onClick={() => cancelReply(chat, message)}
          />
        </div>
      )}
    </div>
  );
}

/** Returns when the reply was created, in ms, or the current time if the text can't be read. */
function readTime(text: string) {
  const value = text ? readDateValue(text) : undefined;
  return value ? toMoment(value, 'UTC').epochMilliseconds : Date.now();
}

function useIsPast(moment: number) {
  const [isPast, setIsPast] = useState(() => Date.now() > moment);
  useEffect(() => {
    const rest = moment - Date.now();
    setIsPast(rest < 0);
    if (rest < 0) return undefined;
    // Without a limit, a wrong clock could keep the cancel button hidden for days.
    const timer = setTimeout(() => setIsPast(true), Math.min(rest, PATIENCE) + MARGIN);
    return () => clearTimeout(timer);
  }, [moment]);
  return isPast;
}
