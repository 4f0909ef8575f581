/*
 * Registers the countdown wording that `AnnouncementsTransformer` looks up, with singular and
 * plural units as separate keys.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  dashboard: {
    happeningNow: 'Happening now',
    left: '{0} {1} left',
    day: 'day',
    days: 'days',
    hour: 'hour',
    hours: 'hours',
    minute: 'minute',
    minutes: 'minutes',
  },
});
