/*
 * Passes the English wording for cards to `addTexts` on import; one day and several days have
 * separate keys.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { delete: 'Delete' },
  core: {
    attachments: 'attachments',
    countedNotes: 'notes',
    dayOfOne: 'day',
    daysOfSeveral: 'days',
    informationTile: 'Information',
    of: 'of',
    slider: {
      backToFirstSlide: 'Back to first page',
      items: 'items',
      nextSlide: 'Next page',
      prevSlide: 'Previous page',
    },
  },
  hr: { total: 'Total' },
});
