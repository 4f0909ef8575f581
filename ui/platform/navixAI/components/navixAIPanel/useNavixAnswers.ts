/*
 * Keeps the state of the assistant's panel: the typed question, the chosen source, the last answer
 * and the messages. Opening and searching both go through `askOnce`, which limits the rate, and
 * then `ask`, which sends the question and stores the outcome. Each answer is stored with the ids
 * its question was sent with, and feedback uses them to name the answer it is about.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import type { InlineMessageItem } from '../../../components/messages/messageKinds';
import { throttle } from '../../../core/async/functionUtils';
import { newestOnly } from '../../../core/async/newestOnly';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { randomString } from '../../../core/text/stringUtils';
import { createCorrelationId } from '../../../services/aiAgents/AiAgentsService';
import type { FeedbackResult } from '../feedback/feedbackTags';
import { type AnswerSource, type Interaction, NavixAIPanelService } from './NavixAIPanelService';
import { type SourceOption, toSourceOptions } from './sourceOptions';
import './texts';

interface Answer extends Interaction {
  text: string;
  sources: readonly AnswerSource[];
}

const NO_ANSWER: Answer = { text: '', sources: [], sessionId: '', interactionId: '' };
const QUESTION_ERROR = 'POST_QUESTION_ERROR';
/** In ms. Pressing Enter twice within this time sends the question once. */
const PAUSE = 300;

/**
 * A random string of 36 characters steps in when no correlation id is available.
 */
const createId = () => createCorrelationId() ?? randomString(36);

export interface NavixQuestion {
  searchValue: string;
  initialSource: string;
  /** The codes of all sources in which the assistant can look for answers, such as "COMPANY". */
  sourcesList: readonly string[];
}

/** Sends the user's questions to the assistant. Only the answer to the latest question is shown. */
export function useNavixAnswers(opening: NavixQuestion) {
  // Callers may pass a new but equal object at each rendering. Keeping the old one stops the
  // effect below from asking again.
  const given = useSameWhileEqual(opening);
  const options = toSourceOptions(given.sourcesList);
  const [question, setQuestion] = useState('');
  const [selectedSource, setSelectedSource] = useState<SourceOption>();
  const [isSearching, setIsSearching] = useState(false);
  const [answer, setAnswer] = useState(NO_ANSWER);
  const [messages, setMessages] = useState<readonly InlineMessageItem[]>([]);
  // Created once, so all questions are compared with each other.
  const [newest] = useState(newestOnly);

  const ask = useEvent(async (text: string, source?: string) => {
    const asked = text.trim();
    // Blank text isn't sent, nor is a question without a source, which happens if the list of
    // sources is empty.
    if (!asked || !source) return;
    setIsSearching(true);
    const interaction = { sessionId: createId(), interactionId: createId() };
    try {
      const found = await newest(NavixAIPanelService.postQuestion(asked, source, interaction));
      // A newer question has overtaken this one and is still running, so the busy state has to
      // stay on.
      if (!found) return;
      const { answer: reply } = found;
      // An empty reply changes neither the last answer nor the messages.
      if (reply && Object.keys(reply).length) {
        const sources = Array.isArray(reply.sources) ? reply.sources : [];
        setAnswer({
          ...interaction,
          text: String(reply.answer ?? ''),
          sources: sources.filter((document) => document?.label),
        });
        // Only the error of an earlier question goes. A message about feedback stays.
        setMessages((shown) => shown.filter(({ id }) => id !== QUESTION_ERROR));
      }
    } catch (error) {
      console.error(error);
      setMessages([{ id: QUESTION_ERROR, type: 'error', message: explain(error) }]);
    }
    setIsSearching(false);
  });
  // Has to be the same function at each rendering, or the pause would start afresh. With
  // `leading`, the first call goes out at once.
  const [askOnce] = useState(() => throttle(ask, PAUSE, { leading: true }));

  useEffect(() => {
    const { searchValue, initialSource, sourcesList } = given;
    const sources = toSourceOptions(sourcesList);
    // An unknown code falls back to the first source: "OTHER" with GLOBAL and COMPANY chooses
    // GLOBAL.
    const source = sources.find(({ value }) => value === initialSource) ?? sources[0];
    setSelectedSource(source);
    setQuestion(searchValue);
    askOnce(searchValue, source?.value);
  }, [given, askOnce]);

  /** Returns whether the feedback has been sent. */
  const sendFeedback = async (feedback: FeedbackResult) => {
    // The result of sending feedback replaces all messages but the error of a question asked meanwhile.
    const isNews = (shown: InlineMessageItem) =>
      shown.id === QUESTION_ERROR && !messages.includes(shown);
    // `messages` is the list from the rendering in which the feedback was sent. An error already
    // in it is dropped, while one added later is a different object and stays, despite the same
    // id.
    const show = (message: InlineMessageItem) =>
      setMessages((shown) => [...shown.filter(isNews), message]);
    try {
      await NavixAIPanelService.sendFeedback(feedback, selectedSource?.value ?? '', answer);
      const message = localize('navixAI.feedback.successMessage');
      const onDismiss = () =>
        setMessages((shown) => shown.filter(({ id }) => id !== 'FEEDBACK_SUCCESS'));
      show({ id: 'FEEDBACK_SUCCESS', type: 'success', message, onDismiss });
      return true;
    } catch (error) {
      console.error(error);
      const message = localize('navixAI.feedback.errorMessage');
      show({ id: 'FEEDBACK_ERROR', type: 'error', message });
      return false;
    }
  };

  // Choosing another source only stores it. The next search has to pass its code to `onSearch`.
  return {
    isSearching,
    selectedSource,
    question,
    answer,
    messages,
    sourcesList: options,
    onSourceChange: setSelectedSource,
    onChange: setQuestion,
    onSearch: askOnce,
    onSendFeedback: sendFeedback,
  };
}

function explain(error: unknown) {
  // `Object` turns even a thrown `null` into an object, so reading `status` can't fail. Errors
  // without a status, or with one such as 409, get the general message.
  const { status } = Object(error) as { status?: number };
  if (status === 400) return localize('navixAI.errors.badRequest');
  if (status === 500) return localize('navixAI.errors.internalServer');
  return localize('navixAI.postQuestionErrorMessage');
}
