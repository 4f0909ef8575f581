import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  navixAI: {
    calendar: 'Calendar',
    errors: { invalidCalendarResponse: 'Invalid calendar response format.' },
    eventsFor: 'Events for',
  },
});
