import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    frozenColumnsLimit: 'No more columns can be pinned. Unpin one first.',
    takesTooLong: 'This takes too long to show. Choose less, or have it made in the background.',
    tooManyInBackground:
      'Too many of your reports are being made in the background. Try again when one is done.',
  },
});
