/*
 * Hands the calendar's English labels to `addTexts`, grouped by key prefix.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    extraEvents: 'More events',
    viewReport: 'View report',
    week: 'Week',
  },
  time: { viewWeeklyCalendar: 'View weekly calendar' },
});
