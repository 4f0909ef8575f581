import { localize } from '@tovu/i18n';
import { joinLabel } from '../../../../core/text/punctuation';
import { copyParameters } from '../../getters';
import { readRecords } from '../../parameterValues';
import type { PillRow, PillSource, SelectorRows } from '../../SelectorRow';
import { buildSchedulesSummary, findScheduleLabel, type Schedule } from './scheduleWords';
import './texts';

/** "Schedule: Nights"; without any schedules, there is nothing to add. */
const schedulePill = (describe: (source: PillSource) => string): PillRow => ({
  getWords: (source) => ({
    icon: 'icon-schedule',
    value: readRecords(source.options.items).length
      ? joinLabel(localize('reports.schedule'), describe(source))
      : localize('reports.schedule'),
  }),
});

export const schedulesRows = {
  SchedulesByDateRange: {
    editor: 'SchedulesByDateRangeSelector',
    pill: schedulePill(findScheduleLabel),
  },
  MultipleSchedulesByDateRange: {
    editor: 'MultipleSchedulesByDateRangeSelector',
    pill: schedulePill(({ options, parameters }) =>
      buildSchedulesSummary(readRecords<Schedule>(options.items), parameters.schedule_ids),
    ),
    selectorParamsGetter: copyParameters,
  },
} satisfies SelectorRows;
