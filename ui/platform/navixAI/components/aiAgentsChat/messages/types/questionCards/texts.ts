/*
 * Registers the English texts of the question cards with the app's translations under `core`. Most
 * of them name what is wrong with a card that an agent has sent.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

/**
 * Placeholders differ between the messages: some take `index`, while those about a card's fields
 * take `cardIndex`, so a caller has to pass the name that its message uses.
 */
export const texts = addTexts({
  core: {
    yes: 'Yes',
    questionCard: {
      question: 'Question',
      answer: 'Answer',
      errorNotObject: 'Question card {index} isn’t a record.',
      errorMissingHeading: 'Question card {index} has no "heading".',
      errorMissingQuestion: 'Question card {index} has no "question".',
      errorMissingFields: 'Question card {index} has no "fields".',
      errorInvalidCardType: 'Question card {index} has an unknown "card_type".',
      errorInvalidContentType: 'Question card {index} has an unknown "content_type".',
      errorContentCardHasQuestion: 'Question card {index} shows content, and asks a "question".',
      errorQuestionCardHasContentType: 'Question card {index} asks, and has a "content_type".',
      errorQuestionKeyRequired: 'Question card {index} has no "question_key".',
      errorFieldMissingOptions: 'Question card {cardIndex}: "{fieldName}" has no "options".',
      errorTableFieldHasLabel: 'Question card {cardIndex}: a table has a "label".',
    },
  },
});
