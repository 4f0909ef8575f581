/*
 * Shows replies whose look depends on their status or their place in a chat, so each gets a
 * message store of its own. `Chat` names the store after its props, then `OneReply` writes the
 * reply to it in an effect and draws the first message that it reads back. With `isAnswered`, the
 * reply is completed and a user's message follows it, so it is no longer the last. `Job` differs
 * in that it first posts a real job and then shows the reply for the URL it gets.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import { BaseService } from '../../../../../core/http/BaseService';
import { MessageStoreInstanceIdProvider } from '../../store/MessageStoreInstanceIdProvider';
import { useAiAgentMessages } from '../../store/useAiAgentMessages';
import { AsyncResponseMessage } from './asyncResponse/AsyncResponseMessage';
import { ClickableSuggestions } from './clickableSuggestions/ClickableSuggestions';
import { ExampleReply, toMessage } from './exampleReply';
import { JobProgress } from './jobProgress/JobProgress';

/**
 * `JSON.stringify` leaves out functions, so a store's id comes from `text` and `isAnswered`, not
 * from a `Display` that is a function. `QUESTION` thus gets one store while it waits and another
 * once it is answered.
 */
type ChatProps = Pick<ComponentProps<typeof ExampleReply>, 'Display' | 'text'> & {
  isAnswered?: boolean;
};

/** A separate chat, in which the reply is the last message unless it is answered. */
const Chat = (props: ChatProps) => (
  <MessageStoreInstanceIdProvider instanceId={JSON.stringify(props)}>
    <OneReply {...props} />
  </MessageStoreInstanceIdProvider>
);

function OneReply({ Display, text, isAnswered }: ChatProps) {
  const { state, setMessages } = useAiAgentMessages();
  // Writing to the store renders this component again, but with the same `text` object, so the
  // effect doesn't repeat. A `text` built in here would be new at each render and cause an endless
  // loop.
  useEffect(() => {
    const reply = {
      ...toMessage(text),
      status: isAnswered ? 'AGENT_COMPLETED' : 'MESSAGE_BLOCKING',
    } as const;
    // The spread comes first so that the id and the sender replace those from `toMessage`.
    const answer = {
      ...toMessage('And Jörg?'),
      id: '2027-08-02T09:01:00.000Z',
      sender: 'user',
    } as const;
    setMessages(isAnswered ? [reply, answer] : [reply]);
  }, [text, isAnswered, setMessages]);
  // The reply comes first in the list, with or without an answer. The user's message is only there
  // to take the last place and isn't drawn.
  const [message] = state;
  return message ? <ExampleReply Display={Display} text={text} message={message} /> : null;
}

const QUESTION = {
  type: 'clickable_suggestions',
  response: {
    message: 'Two people are called **Jörg**. Whom do you mean?',
    suggestions: [
      { id: 1, suggestion: 'Jörg Brüning, Warehouse 4' },
      {
        id: 2,
        suggestion: 'Jörg Åkesson, who works in Store 12 in Łódź and in the office on Fridays',
      },
    ],
  },
};

export const Suggestions = () => <Chat Display={ClickableSuggestions} text={QUESTION} />;
export const AnsweredSuggestions = () => (
  <Chat Display={ClickableSuggestions} text={QUESTION} isAnswered />
);

/**
 * The work began in 2020, far more than the three minutes of `PATIENCE` ago, so the cancel button
 * is there from the first render.
 */
export const LongWork = () => (
  <Chat
    Display={AsyncResponseMessage}
    text={{ type: 'async_response', response: { created_at: '2020-01-01T09:00:00Z' } }}
  />
);
/**
 * The reply is completed and not the last message, so `AsyncResponseMessage` shows its closing
 * sentence instead of the loader.
 */
export const WorkThatEnded = () => (
  <Chat Display={AsyncResponseMessage} text={{ type: 'async_response' }} isAnswered />
);

/**
 * The button stays until a response brings a `job_url`. If there is none in the response, the
 * state remains undefined and the user can begin again.
 */
export function Job() {
  const [job_url, setJobUrl] = useState<string>();
  const start = async () => {
    const jobs = '/v2/companies/4200/system-jobs';
    const job = await new BaseService().post<{ job_url: string }>(jobs, {
      type: 'recalculate-timesheets',
    });
    setJobUrl(job?.job_url);
  };
  if (!job_url) return <StyledButton label="Begin" onClick={start} />;
  const response = { title: 'Hours of Warehouse 4 are worked out anew', job_url };
  return <Chat key={job_url} Display={JobProgress} text={{ type: 'job_progress', response }} />;
}
/**
 * This reply has no `job_url`, unlike the one in `Job`, so it needs no request beforehand.
 */
export const JobThatEnded = () => (
  <Chat
    Display={JobProgress}
    text={{
      type: 'job_progress',
      response: { title: 'Hours of Warehouse 4 were worked out anew' },
    }}
    isAnswered
  />
);
