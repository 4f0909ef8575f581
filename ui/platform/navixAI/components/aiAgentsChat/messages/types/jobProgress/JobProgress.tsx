/*
 * Shows a bar that follows a job while its message is the last in the chat, and a full bar in all
 * other cases. The job's end leads to `goOn`, whether it completed or was rejected. That hands the
 * chat this message as completed, along with a new message that has the reply's
 * `next_response_key` and the address from `response_url`.
 */
import { useEffect, useRef } from 'react';
import { JobProgressBar } from '../../../../../../components/display/JobProgressBar';
import { ProgressBar } from '../../../../../../components/display/ProgressBar';
import { useEvent } from '../../../../../../core/react/hooks/commonHooks';
import { findRestPath } from '../../../../../../services/aiAgents/findRestPath';
import { showReplies } from '../../../chat/sending';
import { useAiChat } from '../../../chat/useAiChat';
import { useIsLastMessage } from '../../../store/useIsLastMessage';
import type { MessageDisplayProps } from '../../messageTypes';
import { readRecord, readResponse, readText } from '../../replyContent';
import './JobProgress.css';

/** The progress of a task that a chat agent works on. Once it ends, the chat requests the next reply. */
export function JobProgress({ message, selectedAgent }: MessageDisplayProps) {
  const chat = useAiChat(selectedAgent);
  const isLast = useIsLastMessage(message.id);
  const hasGoneOn = useRef(false);
  const response = readResponse(message.text);
  const title = readText(response.title);
  // Only an address of the service is allowed, since the request carries the user's session.
  const jobUrl = findRestPath(response.job_url);

  // The bar's two callbacks and the effect below all lead here. The ref lets only the first call
  // through while the component is mounted, so the next reply isn't requested twice.
  const goOn = useEvent(() => {
    if (hasGoneOn.current) return;
    hasGoneOn.current = true;
    const key = readText(readRecord(message.text).next_response_key);
    showReplies(
      chat,
      { ...message, status: 'AGENT_COMPLETED' },
      [chat.createMessage({ key })],
      readText(response.response_url),
    );
  });
  // Without a usable job address, no bar is there to report an end, so the chat goes on at once.
  // Earlier messages request nothing.
  useEffect(() => {
    if (isLast && !jobUrl) goOn();
  }, [isLast, jobUrl, goOn]);

  return (
    <div className="c-ai-agents-chat__job-progress">
      {title && <div>{title}</div>}
      {isLast && jobUrl ? (
        <JobProgressBar jobUrl={jobUrl} onComplete={goOn} onReject={goOn} />
      ) : (
        <ProgressBar progress={100} progressClass="completed" />
      )}
    </div>
  );
}
