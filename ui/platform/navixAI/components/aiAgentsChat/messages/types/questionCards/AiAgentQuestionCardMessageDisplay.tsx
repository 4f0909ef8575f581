/*
 * Shows one card of an agent's question series at a time, with its texts, its fields and, on
 * summarizing cards, a table of the answers. `useCardSeries` holds the answers and the current
 * index. Typed or picked answers and button presses both reach it through `series.answer`, and the
 * changed answers flow back into the fields as props. An answer is looked up by the card's
 * position first and then by its `question_key`.
 */
import { localize } from '@tovu/i18n';
import { useId } from 'react';
import { InlineMessages } from '../../../../../../components/messages/InlineMessages';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { CardTable } from '../card/CardTable';
import { CardSeries } from '../cards/CardSeries';
import { getAnswer, type SeriesAnswers } from '../cards/cardAnswers';
import { useCardSeries } from '../cards/useCardSeries';
import { QuestionCardField } from './QuestionCardField';
import {
  describeAnswer,
  enrichQuestionCardsPayload,
  findQuestionCardsGap,
  type QuestionCard,
  questionCards,
} from './questionCards';
import './AiAgentQuestionCardMessageDisplay.css';
import './texts';

/** Leads through an agent's questions, and through cards that sum up the answers. */
export function AiAgentQuestionCardMessageDisplay(props: MessageDisplayProps) {
  const series = useCardSeries(props, questionCards, true);
  const { cards, answers, currentIndex, currentCard: card, turn, isAnswering } = series;
  const questionId = useId();
  const isQuestion = card?.card_type === 'question';

  // Tells navigation from answers by the button's command. On a question card with the key `k`, a
  // button with the value `yes` stores `{ k: 'yes' }`, while `next` stores nothing.
  const press = (command: string) => {
    if (command === 'prev') {
      turn(-1);
      return;
    }
    if (command === 'submit') series.accept();
    else if (command !== 'next' && card && isQuestion) {
      // Cards that ask nothing skip this, so an unknown command on them only turns the card.
      series.answer(card, { [card.question_key]: command });
    }
    // Reached by every command except `prev`, so one press on an answer button both answers and
    // moves on.
    turn(1);
  };
  // The agent can ask for the summary by the card's content type or by a `table` field.
  // `QuestionCardField` renders nothing for such a field, so the table has to be drawn here.
  const hasSummary =
    card?.content_type === 'summarized' ||
    card?.controls.some(({ field_type }) => field_type === 'table');
  return (
    <CardSeries
      index={currentIndex}
      count={cards.length}
      title={card?.heading ?? ''}
      isDisabled={isAnswering}
      trackingIds={['question-card-nav', `-${card?.id}`]}
      onTurn={turn}
    >
      {card?.inline_message && (
        <InlineMessages>
          <InlineMessages.StaticInfo>{card.inline_message}</InlineMessages.StaticInfo>
        </InlineMessages>
      )}
      {card?.question && (
        <p id={questionId} className="c-question-card__question">
          {card.question}
        </p>
      )}
      {card?.desc && <p>{card.desc}</p>}
      {hasSummary && <AnswersSummary cards={cards} answers={answers} />}
      {card && card.controls.length > 0 && (
        // biome-ignore lint/a11y/useSemanticElements: a fieldset is for form fields, and the group also contains buttons.
        <div
          className="c-ai-agent-card-carousel__actions"
          role="group"
          aria-labelledby={card.question ? questionId : undefined}
        >
          {card.controls.map((control, index) => (
            <QuestionCardField
              key={index}
              control={control}
              answer={getAnswer(answers[card.position], card.question_key)}
              trackingId={`${card.position}-${card.question_key}`}
              isReadOnly={!isQuestion || isAnswering}
              isAnswering={isAnswering}
              isAnswerable={!props.isReadOnly}
              onPress={press}
              onAnswer={(answer) => series.answer(card, { [card.question_key]: answer })}
            />
          ))}
        </div>
      )}
      {card?.note && <p className="c-question-card__note">{card.note}</p>}
    </CardSeries>
  );
}

export const questionCardsReply: MessageView = {
  Display: AiAgentQuestionCardMessageDisplay,
  enrichPayload: enrichQuestionCardsPayload,
  findGap: findQuestionCardsGap,
};

interface AnswersSummaryProps {
  cards: readonly QuestionCard[];
  /**
   * Indexed by `position` in the whole series, not by the place among the questions.
   */
  answers: SeriesAnswers;
}

/**
 * Unanswered questions keep their row, with an empty value. The row ids are counted after
 * filtering: if a content card at position 0 precedes a question at position 1, the question's row
 * has the id 0 but still reads `answers[1]`.
 */
const AnswersSummary = ({ cards, answers }: AnswersSummaryProps) => (
  <CardTable
    buttonsTrackingId="question-card-summary"
    table={{
      columns: [
        { field_name: 'description', column_title: localize('core.questionCard.question') },
        { field_name: 'value', column_title: localize('core.questionCard.answer') },
      ],
      rows: cards
        .filter(({ card_type }) => card_type === 'question')
        .map((card, id) => ({
          id,
          description: card.desc || card.question || card.heading,
          value: describeAnswer(card, getAnswer(answers[card.position], card.question_key)),
        })),
    }}
  />
);
