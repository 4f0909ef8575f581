/*
 * Registers the default English texts of calendar replies as soon as it's imported.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  navixAI: {
    calendar: 'Calendar',
    errors: { invalidCalendarResponse: 'This calendar can’t be shown.' },
    eventsFor: 'Events for',
  },
});
