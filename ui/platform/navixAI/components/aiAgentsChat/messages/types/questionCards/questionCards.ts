import { localize } from '@tovu/i18n';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import { type ReplyRecord, readRecords, readText } from '../../replyContent';
import {
  type CardAnswer,
  type CardKind,
  createCardsEnricher,
  createGapFinder,
  getAnswer,
  isAnswered,
  markUnanswered,
  putTexts,
  readAnswer,
  readAnswers,
  type SeriesCard,
} from '../cards/cardAnswers';
import { findQuestionCardErrors } from './findQuestionCardErrors';
import './texts';

export interface Choice {
  label: string;
  value: string;
}

/** One field of a question card, or several fields that are answered together. */
export interface QuestionCardControl {
  /** The type of the question card's field. Fields of unknown types aren't rendered. */
  field_type: string;
  label: string;
  placeholder: string;
  action_id: string;
  choices: Choice[];
  /** The values that the agent has filled in. */
  given: string[];
  /** Whether the control is a single checkbox, whose answer is yes or no. */
  isYesOrNo: boolean;
}

/** A card on which an AI agent asks the user one question at most. */
export interface QuestionCard extends SeriesCard {
  id: string;
  /** The type of the agent's card: "question", "content" or "thinking". */
  card_type: string;
  content_type: string;
  heading: string;
  inline_message: string;
  question: string;
  desc: string;
  note: string;
  /** The key under which the agent receives the answer to the card's question. */
  question_key: string;
  controls: QuestionCardControl[];
}

export function normalizeQuestionCard(card: ReplyRecord, position: number): QuestionCard {
  const id = readText(card.id) || String(position);
  const question_key = readText(card.question_key) || id;
  const controls = joinFields(readRecords(card.fields).map(readField));
  const given = controls.map(readGiven).find((answer) => answer !== undefined);
  return {
    position,
    id,
    question_key,
    card_type: readText(card.card_type) || 'question',
    content_type: readText(card.content_type),
    heading: readText(card.heading),
    inline_message: readText(card.inline_message),
    question: readText(card.question),
    desc: readText(card.desc),
    note: readText(card.note),
    controls,
    answers: {
      ...(given !== undefined && { [question_key]: given }),
      ...readAnswers(card.answers),
    },
  };
}

const CHOICES = ['checkbox', 'radio', 'selectable_card'];

function readField(field: ReplyRecord): QuestionCardControl & { group: string } {
  const field_type = readText(field.field_type) || 'button';
  const group = readText(field.group);
  const options = readOptions(field.options);
  const label = readText(field.label);
  const isTicked = field.value === true;
  const value = isTicked ? '' : readText(field.value || '');
  // Most fields on an AI agent's card have a single option. Others have several, or take a typed text.
  const isOneChoice =
    field_type === 'button' || (CHOICES.includes(field_type) && options.length < 2);
  const own = {
    label: label || options[0]?.label || value,
    value: value || options[0]?.value || label,
  };
  const given = isOneChoice ? isTicked && own.value : value;
  return {
    field_type,
    group,
    label: isOneChoice ? '' : label,
    placeholder: readText(field.placeholder),
    action_id: readText(field.action_id),
    choices: (isOneChoice ? [own] : options).filter((choice) => choice.value),
    given: given ? [given] : [],
    isYesOrNo: field_type === 'checkbox' && isOneChoice && !group,
  };
}

const readOptions = (options: unknown): Choice[] =>
  (Array.isArray(options) ? options : []).map((option: unknown) => {
    const { label, value } = isPlainObject(option) ? option : { label: option, value: option };
    return {
      label: readText(label) || readText(value),
      value: readText(value) || readText(label),
    };
  });

/** Joins checkboxes or radio buttons of the same group on an AI agent's card, as they share one answer. */
function joinFields(fields: readonly ReturnType<typeof readField>[]) {
  const controls = new Map<string, QuestionCardControl>();
  for (const [index, { group, ...field }] of fields.entries()) {
    const isChoice = CHOICES.includes(field.field_type);
    const key = isChoice ? `${field.field_type} ${group}` : String(index);
    const known = controls.get(key);
    if (!known) {
      controls.set(key, field);
      continue;
    }
    const isNew = ({ value }: Choice) => !known.choices.some((choice) => choice.value === value);
    known.choices = [...known.choices, ...field.choices.filter(isNew)];
    known.given = [...known.given, ...field.given];
    known.isYesOrNo = false;
  }
  // Hides buttons, checkboxes and the like that have no choices. Other controls need none.
  const isVisible = ({ field_type, choices }: QuestionCardControl) =>
    choices.length > 0 || !(field_type === 'button' || CHOICES.includes(field_type));
  return [...controls.values()].filter(isVisible);
}

function readGiven({ field_type, given, isYesOrNo }: QuestionCardControl): CardAnswer | undefined {
  if (field_type === 'button' || !given.length) return undefined;
  if (field_type !== 'checkbox') return given[0];
  return isYesOrNo || Object.fromEntries(given.map((value) => [value, true]));
}

export const questionCards: CardKind<QuestionCard> = {
  normalize: normalizeQuestionCard,
  findErrors: findQuestionCardErrors,
  restore({ question_key }, sent) {
    const answer = Object.hasOwn(sent, question_key) ? readAnswer(sent[question_key]) : undefined;
    return answer === undefined ? {} : { [question_key]: answer };
  },
};

export const findQuestionCardsGap = createGapFinder(
  questionCards,
  ({ heading, inline_message, question, desc, note, controls }) =>
    ![heading, inline_message, question, desc, note, controls.length].some(Boolean),
);

/** The user's answer to the question on an AI agent's card, as a text for the summary. */
export function describeAnswer({ controls }: QuestionCard, answer?: CardAnswer) {
  if (answer === true) return localize('core.yes');
  if (!answer) return '';
  const choices = controls.flatMap((control) => control.choices);
  const toLabel = (value: string) =>
    choices.find((choice) => choice.value === value)?.label ?? value;
  const values = typeof answer === 'string' ? [answer] : Object.keys(answer);
  return values.map(toLabel).join(', ');
}

export const enrichQuestionCardsPayload = createCardsEnricher(
  'question_cards',
  (given, answers) => {
    const cards = given.map((card, position) => {
      const { card_type, question_key } = normalizeQuestionCard(card, position);
      const isQuestion = card_type === 'question';
      const answer = isQuestion ? getAnswer(answers[position], question_key) : undefined;
      return { card, isQuestion, question_key, answer };
    });
    const answered = cards.filter(({ answer }) => answer !== undefined);
    return {
      input: {
        ...Object.fromEntries(answered.map(({ question_key, answer }) => [question_key, answer])),
        ...(!answered.some(({ answer }) => isAnswered(answer)) &&
          markUnanswered(cards.map((_, position) => position))),
      },
      cards: cards.map(({ card, isQuestion, question_key, answer }) => ({
        ...card,
        answers: answer === undefined ? {} : { [question_key]: answer },
        // Cards without a question only have buttons, which have no use once the reply is answered.
        fields: isQuestion
          ? putTexts(card.fields, ({ field_type }) =>
              field_type === 'input' && typeof answer === 'string' ? answer.trim() : undefined,
            )
          : [],
      })),
    };
  },
);
