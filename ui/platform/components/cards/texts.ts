import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { delete: 'Delete' },
  core: {
    attachments: 'Attachments',
    dayOfOne: 'day',
    days: 'days',
    informationTile: 'Information',
    notes: 'Notes',
    of: 'of',
    slider: {
      backToFirstSlide: 'Back to the first page',
      items: 'items',
      nextSlide: 'Next page',
      prevSlide: 'Previous page',
    },
  },
  hr: { total: 'Total' },
});
