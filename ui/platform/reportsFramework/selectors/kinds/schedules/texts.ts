/*
 * Registers the English texts of the schedule selectors on import, where `{0}` takes the number of
 * selected schedules.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { all: 'All', endDate: 'End', name: 'Name', startDate: 'Start' },
  reports: {
    allSchedules: 'All schedules',
    nSchedules: '{0} selected',
    notFound: 'Not found',
    schedule: 'Schedule',
    schedulesFilter: 'Choose schedules',
  },
});
