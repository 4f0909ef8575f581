import { useEffect, useMemo, useState } from 'react';
import type { AiAgentMessage } from '../../../../../../services/aiAgents/aiAgentRecords';
import { findCardsInText, putCardsInText } from '../../../../../../services/aiAgents/cardsInText';
import { useMessageActions } from '../../../chat/useMessageActions';
import type { MessageDisplayProps } from '../../messageTypes';
import {
  type CardAnswers,
  type CardKind,
  readCards,
  readKeptAnswers,
  type SeriesAnswers,
  type SeriesCard,
} from './cardAnswers';

/** Leads through the cards of a reply, and stores the user's answers. */
export function useCardSeries<Card extends SeriesCard>(
  { message: given, isReadOnly, selectedAgent, displayState, onStateChange }: MessageDisplayProps,
  kind: CardKind<Card>,
  /** Whether cards can still be clicked once the reply is answered, if only to look through them. */
  isAlwaysOpen = false,
) {
  const message = useKeptCards(given);
  const cards = useMemo(() => readCards(message, kind), [message, kind]);
  const found = useMemo<SeriesAnswers>(
    () => Object.fromEntries(cards.map(({ position, answers }) => [position, answers])),
    [cards],
  );
  const [entered, setEntered] = useState(() => readKeptAnswers(displayState));
  const isOpen = isAlwaysOpen || !isReadOnly;
  const answers = (isOpen && entered) || found;
  // Stores the answers even if the user has changed nothing, since accepting the reply sends them.
  useEffect(() => {
    if (!isReadOnly) onStateChange({ answers, originalMessage: message });
  }, [isReadOnly, answers, message, onStateChange]);

  const [index, setIndex] = useState(0);
  const currentIndex = Math.max(0, Math.min(index, cards.length - 1));
  const currentCard = cards[currentIndex];
  const { isButtonsDisabled: isAnswering, handleAccept } = useMessageActions({
    message: given,
    selectedAgent,
  });
  return {
    cards,
    answers,
    currentIndex,
    currentCard,
    currentAnswers: currentCard && answers[currentCard.position],
    isDisabled: !isOpen || isAnswering,
    isAnswering,
    /** Moves to the next or previous card, if there is one. */
    turn: (step: 1 | -1) => setIndex(currentIndex + step),
    answer: ({ position }: Card, changes: CardAnswers) =>
      setEntered((newest = found) => ({
        ...newest,
        [position]: { ...newest[position], ...changes },
      })),
    /** Does nothing once the reply is answered. */
    accept: () => (isReadOnly ? undefined : handleAccept()),
  };
}

/** If an update of a reply has lost its cards, the previous cards stay. */
function useKeptCards(message: AiAgentMessage): AiAgentMessage {
  const found = useMemo(() => findCardsInText(message.text), [message]);
  const [kept, setKept] = useState(found);
  if (!kept.length && found.length) setKept(found);
  return useMemo(
    () =>
      found.length || !kept.length
        ? message
        : { ...message, text: putCardsInText(message.text, kept) },
    [message, found, kept],
  );
}
