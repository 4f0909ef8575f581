/*
 * Adds the English texts of the cards. Importing the file is enough for that, and the nesting of
 * the keys must match the dotted names given to localize.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    back: 'Back',
    icons: { next: 'Next' },
    pagination: 'Pages',
    of: 'of',
    cardCarousel: {
      groupLabel: 'Cards',
      actionsGroupLabel: 'Answers',
      errorNotObject: 'Card {index} of a reply isn’t a record.',
      errorMissingId: 'Card {index} of a reply has no "id".',
      errorMissingTitle: 'Card {index} of a reply has no "title".',
      errorMissingContent: 'Card {index} of a reply has no "content".',
    },
  },
});
