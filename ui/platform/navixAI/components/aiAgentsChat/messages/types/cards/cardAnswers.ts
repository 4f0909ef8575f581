import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { AiAgentMessage } from '../../../../../../services/aiAgents/aiAgentRecords';
import { findCardsInText, putCardsInText } from '../../../../../../services/aiAgents/cardsInText';
import type { FindGap, MessageDisplayState, PayloadEnricher } from '../../messageTypes';
import { type ReplyRecord, readRecord, readText } from '../../replyContent';

/** Where several things can be ticked, those that are. */
export type CardAnswer = string | boolean | Readonly<Record<string, boolean>>;
/** By what the agent knows them by. */
export type CardAnswers = Readonly<Record<string, CardAnswer>>;
/** By the places of the cards in the reply. */
export type SeriesAnswers = Readonly<Record<number, CardAnswers>>;

export interface SeriesCard {
  /** Its place in the reply, of which not all cards may be shown. */
  position: number;
  /** What the agent has filled in, or the user has sent. */
  answers: CardAnswers;
}

/** How the cards of a kind of reply are read. */
export interface CardKind<Card extends SeriesCard> {
  /** Makes a card whole, whatever is missing in it. */
  normalize(card: ReplyRecord, position: number): Card;
  /** What is wrong with a card, for those who make agents. */
  findErrors(card: unknown, position: number): string[];
  /** The answers to a card in what the user has sent. */
  restore(card: Card, sent: ReplyRecord): CardAnswers;
}

/** Broken cards are left out, unless all are: then they are shown as far as they go. */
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

/** A reply of which no card has anything on it can't be shown. */
export const createGapFinder =
  <Card extends SeriesCard>(
    { normalize }: CardKind<Card>,
    isEmpty: (card: Card) => boolean,
  ): FindGap =>
  (text) =>
    findCardsInText(text).every((card, position) => isEmpty(normalize(readRecord(card), position)))
      ? 'all'
      : undefined;

/** What the user has answered, as `toCardsPayload` has sent it. */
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

/** The answers that an agent has put on a card. */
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

/** Agents may call a question like something that all objects have. */
export const getAnswer = (answers: CardAnswers | undefined, key: string) =>
  answers && Object.hasOwn(answers, key) ? answers[key] : undefined;

export const getTextAnswer = (answers: CardAnswers | undefined, key: string) =>
  readText(getAnswer(answers, key) || '');

export const isAnswered = (answer?: CardAnswer) =>
  typeof answer === 'object' ? Object.keys(answer).length > 0 : Boolean(answer);

/** What a view of cards hands over, beside the reply with the cards that it shows. */
export const readKeptAnswers = (state?: MessageDisplayState) =>
  isPlainObject(state?.answers) ? (state.answers as SeriesAnswers) : undefined;

interface SentCards {
  /** What the agent gets, as a JSON text. */
  input: Record<string, unknown>;
  /** Those of the answered reply. */
  cards: ReplyRecord[];
}

/** Sends the answers, and leaves the cards with them in the reply. */
export const createCardsEnricher =
  (
    type: string,
    fillIn: (cards: ReplyRecord[], answers: SeriesAnswers) => SentCards,
  ): PayloadEnricher =>
  (state) => {
    const answers = readKeptAnswers(state);
    // Nothing in place of the cards would wipe them.
    if (!answers) throw new Error('The cards have not been handed over.');
    const { text } = readRecord(state.originalMessage);
    const { input, cards } = fillIn(findCardsInText(text).map(readRecord), answers);
    return {
      payload: { user_input: JSON.stringify(input) },
      newMessageText: { ...putCardsInText(text, cards), type },
    };
  };

/** The fields of a card with what was typed into them. */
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
