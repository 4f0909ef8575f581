import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { AiAgentMessage } from '../../../../../../services/aiAgents/aiAgentRecords';
import { findCardsInText, putCardsInText } from '../../../../../../services/aiAgents/cardsInText';
import type { FindGap, MessageDisplayState, PayloadEnricher } from '../../messageTypes';
import { type ReplyRecord, readRecord, readText } from '../../replyContent';

/** An answer to an AI agent. Questions with several checkboxes have a record of the selected ones. */
export type CardAnswer = string | boolean | Readonly<Record<string, boolean>>;
/** The answers to the questions on an AI agent's card, by the names that the agent expects. */
export type CardAnswers = Readonly<Record<string, CardAnswer>>;
/** The answers to the questions on an AI agent's cards, by the card's position in the reply. */
export type SeriesAnswers = Readonly<Record<number, CardAnswers>>;

export interface SeriesCard {
  /** The card's position in the reply, which may have more cards than are shown. */
  position: number;
  /** The answers that the agent has filled in, or that the user has sent. */
  answers: CardAnswers;
}

/** How the cards in a type of reply, which ask the user questions, are read. */
export interface CardKind<Card extends SeriesCard> {
  /** Fills in whatever is missing in a card. */
  normalize(card: ReplyRecord, position: number): Card;
  /** Describes the mistakes in a card, for the developers of the chat agent that has sent it. */
  findErrors(card: unknown, position: number): string[];
  /** Finds the answers to a card among those that the user has sent. */
  restore(card: Card, sent: ReplyRecord): CardAnswers;
}

/** Leaves out invalid cards. If all cards are invalid, they are shown as far as possible. */
export function readCards<Card extends SeriesCard>(message: AiAgentMessage, kind: CardKind<Card>) {
  const sent = readSent(message);
  const cards = findCardsInText(message.text).map((given, position) => {
    const errors = kind.findErrors(given, position);
    const card = kind.normalize(readRecord(given), position);
    const answers = { ...card.answers, ...kind.restore(card, sent) };
    return { errors, card: { ...card, answers } };
  });
  const errors = cards.flatMap((card) => card.errors);
  if (errors.length) console.warn(errors.join('\n'));
  const valid = cards.filter((card) => !card.errors.length);
  return (valid.length ? valid : cards).map(({ card }) => card);
}

/** Returns a check for replies that can't be shown, since all their cards are empty. */
export const createGapFinder =
  <Card extends SeriesCard>(
    { normalize }: CardKind<Card>,
    isEmpty: (card: Card) => boolean,
  ): FindGap =>
  (text) =>
    findCardsInText(text).every((card, position) => isEmpty(normalize(readRecord(card), position)))
      ? 'all'
      : undefined;

/** The answers that the user has sent with `createCardsEnricher`. */
function readSent({ inputData }: AiAgentMessage): ReplyRecord {
  const data = readRecord(inputData?.data);
  if (typeof data.user_input !== 'string') return data;
  try {
    return readRecord(JSON.parse(data.user_input));
  } catch (error) {
    console.error(error);
    return data;
  }
}

/** The answers that an AI agent has already filled in on a card with questions for the user. */
export const readAnswers = (answers: unknown): CardAnswers =>
  Object.fromEntries(
    Object.entries(readRecord(answers)).flatMap(([key, value]) => {
      const answer = readAnswer(value);
      return answer === undefined ? [] : [[key, answer]];
    }),
  );

export function readAnswer(value: unknown): CardAnswer | undefined {
  if (typeof value === 'boolean') return value;
  if (isPlainObject(value)) return pickTicked(value);
  // An emptied field is an answer, too.
  return value === '' ? value : readText(value) || undefined;
}

export const pickTicked = (ticks: ReplyRecord) =>
  Object.fromEntries(
    Object.entries(ticks).flatMap(([name, isTicked]) => (isTicked === true ? [[name, true]] : [])),
  );

/** Finds the answer to a question, whose key can equal an inherited name such as "constructor". */
export const getAnswer = (answers: CardAnswers | undefined, key: string) =>
  answers && Object.hasOwn(answers, key) ? answers[key] : undefined;

export const getTextAnswer = (answers: CardAnswers | undefined, key: string) =>
  readText(getAnswer(answers, key) || '');

export const isAnswered = (answer?: CardAnswer) =>
  typeof answer === 'object' ? Object.keys(answer).length > 0 : Boolean(answer);

/** Reads the answers to the cards' questions from the display state that was stored for the reply. */
export const readKeptAnswers = (state?: MessageDisplayState) =>
  isPlainObject(state?.answers) ? (state.answers as SeriesAnswers) : undefined;

interface SentCards {
  /** The answers for the agent, which are sent as JSON. */
  input: Record<string, unknown>;
  /** The agent's cards with the user's answers on them, as the chat shows them from now on. */
  cards: ReplyRecord[];
}

/** Creates a function that prepares the answers for the agent, and puts them on the answered cards. */
export const createCardsEnricher =
  (
    type: string,
    fillIn: (cards: ReplyRecord[], answers: SeriesAnswers) => SentCards,
  ): PayloadEnricher =>
  (state) => {
    const answers = readKeptAnswers(state);
    // Agents' cards are stored along with the user's answers. Without them, the cards would disappear.
    if (!answers) throw new Error('The cards have not been handed over.');
    const { text } = readRecord(state.originalMessage);
    const { input, cards } = fillIn(findCardsInText(text).map(readRecord), answers);
    return {
      payload: { user_input: JSON.stringify(input) },
      newMessageText: { ...putCardsInText(text, cards), type },
    };
  };

/** Puts the user's texts into the fields of a card. */
export const putTexts = (fields: unknown, findText: (field: ReplyRecord) => string | undefined) =>
  Array.isArray(fields)
    ? fields.map((field: unknown) => {
        const value = findText(readRecord(field));
        return value === undefined ? field : { ...readRecord(field), value };
      })
    : fields;

/** Tells an agent that the user has seen its cards, but chosen nothing. */
export const markUnanswered = (cardIds: readonly unknown[]) => ({
  _no_selection: true,
  _card_ids: cardIds,
});
