/*
 * Shows the answer buttons that the message's `actions` allow, with labels read from the message's
 * text. A click is first noted in local state and then passed to a handler of `useMessageActions`,
 * which also tells whether an answer to this message is under way. That flag and the noted name
 * together decide how each button looks meanwhile.
 */
import { useState } from 'react';
import { Button2 } from '../../../../components/buttons/Button2';
import { AI_AGENT_TRACKING_IDS } from '../../../../services/aiAgents/aiAgentConstants';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { getAnswerLabels } from '../../../../services/aiAgents/getAnswerLabels';
import { useMessageActions } from '../chat/useMessageActions';
import { readRecords, readResponse } from './replyContent';
import './texts';

interface ActionButtonsProps {
  message: AiAgentMessage;
  selectedAgent?: AiAgent;
  isReadOnly: boolean;
}

/** The buttons with which the user answers a reply that waits. */
export const ActionButtons = ({ isReadOnly, ...props }: ActionButtonsProps) =>
  !isReadOnly && <Buttons {...props} />;

/**
 * A component of its own, so that the hooks below run only for replies that aren't read-only.
 */
function Buttons({ message, selectedAgent }: Omit<ActionButtonsProps, 'isReadOnly'>) {
  const { accept, reject, custom_action } = message.actions;
  const { ACCEPT: acceptLabel, REJECT: rejectLabel } = getAnswerLabels(message.text);
  const { isButtonsDisabled, handleAccept, handleReject, handleCustomAction } = useMessageActions({
    message,
    selectedAgent,
    acceptLabel,
    rejectLabel,
  });
  // The clicked button stays enabled while the answer is sent, since it would lose the focus otherwise.
  const [pressed, setPressed] = useState('');
  // Returns the props that depend on the sending. After a click on `accept`, that button is busy
  // but enabled, while `reject` is disabled.
  const prepare = (name: string, answer: () => void) => ({
    disabled: isButtonsDisabled && pressed !== name,
    'aria-busy': isButtonsDisabled && pressed === name,
    onClick: () => {
      // The name is never reset, which does no harm: it counts only while an answer is being sent,
      // and the next click replaces it.
      setPressed(name);
      answer();
    },
  });
  return (
    <>
      {accept && (
        <Button2
          primary
          label={acceptLabel}
          trackingId={AI_AGENT_TRACKING_IDS.ACCEPT_BUTTON_ID}
          {...prepare('accept', handleAccept)}
        />
      )}
      {reject && (
        <Button2
          label={rejectLabel}
          trackingId={AI_AGENT_TRACKING_IDS.REJECT_BUTTON_ID}
          {...prepare('reject', handleReject)}
        />
      )}
      {custom_action &&
        readCustomActions(message.text).map(({ label, instructions }) => (
          <Button2
            key={`${label} ${JSON.stringify(instructions)}`}
            label={label}
            trackingId={AI_AGENT_TRACKING_IDS.CUSTOM_ACTION_BUTTON_ID}
            {...prepare(`custom ${label}`, () => handleCustomAction(instructions))}
          />
        ))}
    </>
  );
}

/**
 * Reads the additional answers that the agent offers. An entry needs a label with visible
 * characters: " Later " becomes "Later", while "  " or 5 yields no button, since `flatMap` drops
 * the empty array. The instructions are passed on as they are.
 */
const readCustomActions = (text: AiAgentMessage['text']) =>
  readRecords(readResponse(text).actions).flatMap(({ label, instructions }) =>
    typeof label === 'string' && label.trim() ? { label: label.trim(), instructions } : [],
  );
