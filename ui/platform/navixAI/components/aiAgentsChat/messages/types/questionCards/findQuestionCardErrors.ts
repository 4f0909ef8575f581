/*
 * Checks a card of unknown shape against two tables of rules, one for the card and one for its
 * fields, and returns a localized message for each broken rule. The rules only read the card, so
 * supporting another check means adding a pair to a table.
 */
import { localize } from '@tovu/i18n';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import { type ReplyRecord, readRecords, readText } from '../../replyContent';
import './texts';

const CARD_TYPES = ['content', 'question', 'thinking'];
const CONTENT_TYPES = ['detected', 'editing', 'recommended', 'summarized'];
/**
 * Other types, such as `button` and `input`, pass without options.
 */
const FIELDS_WITH_OPTIONS = ['checkbox', 'radio', 'select', 'selectable_card'];

/**
 * Accepts no other types, so a heading of 5 counts as missing.
 */
const isFilledIn = (value: unknown) => typeof value === 'string' && value !== '';
const isOneOf = (values: readonly string[], value: unknown) => values.includes(readText(value));

/**
 * Each test returns true if the card breaks the rule, and messages follow this order. A question
 * card with a `content_type` is reported for that alone, not for a missing `question_key` too.
 */
const CARD_RULES: [error: string, isBroken: (card: ReplyRecord) => boolean][] = [
  ['core.questionCard.errorMissingHeading', ({ heading }) => !isFilledIn(heading)],
  [
    'core.questionCard.errorMissingQuestion',
    ({ card_type, question }) => card_type === 'question' && !isFilledIn(question),
  ],
  ['core.questionCard.errorMissingFields', ({ fields }) => !Array.isArray(fields)],
  ['core.questionCard.errorInvalidCardType', ({ card_type }) => !isOneOf(CARD_TYPES, card_type)],
  [
    'core.questionCard.errorInvalidContentType',
    ({ card_type, content_type }) =>
      card_type === 'content' && !isOneOf(CONTENT_TYPES, content_type),
  ],
  [
    'core.questionCard.errorContentCardHasQuestion',
    ({ card_type, question }) => card_type === 'content' && Boolean(question),
  ],
  [
    'core.questionCard.errorQuestionCardHasContentType',
    ({ card_type, content_type }) => card_type === 'question' && Boolean(content_type),
  ],
  [
    'core.questionCard.errorQuestionKeyRequired',
    ({ card_type, content_type, question_key }) =>
      card_type === 'question' && !content_type && !isFilledIn(question_key),
  ],
];

const FIELD_RULES: typeof CARD_RULES = [
  [
    'core.questionCard.errorFieldMissingOptions',
    ({ field_type, options }) =>
      isOneOf(FIELDS_WITH_OPTIONS, field_type) && !Array.isArray(options),
  ],
  [
    'core.questionCard.errorTableFieldHasLabel',
    ({ field_type, label }) => field_type === 'table' && Boolean(label),
  ],
];

export function findQuestionCardErrors(card: unknown, position: number) {
  const index = String(position);
  // The rules destructure the card, which would throw on null, so anything but a record ends here
  // with a single error.
  if (!isPlainObject(card)) return [localize('core.questionCard.errorNotObject', { index })];
  const errors = CARD_RULES.filter(([, isBroken]) => isBroken(card)).map(([error]) =>
    localize(error, { index }),
  );
  // With `fields: {}` there are no records to check, and only the card's own rule reports the
  // problem.
  const fieldErrors = readRecords(card.fields).flatMap((field) =>
    FIELD_RULES.filter(([, isBroken]) => isBroken(field)).map(([error]) =>
      localize(error, { cardIndex: index, fieldName: readText(field.label) }),
    ),
  );
  return [...errors, ...fieldErrors];
}
