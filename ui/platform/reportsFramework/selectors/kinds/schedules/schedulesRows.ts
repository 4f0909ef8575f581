import { localize } from '@tovu/i18n';
import { joinLabel } from '../../../../core/text/punctuation';
import { copyParameters } from '../../getters';
import { readRecords, readText } from '../../parameterValues';
import { choicePill } from '../../pills/pillShapes';
import type { PillRow, PillSource, SelectorRows } from '../../SelectorRow';
import {
  buildSchedulesSummary,
  findScheduleLabel,
  listScoreDates,
  type Schedule,
} from './scheduleWords';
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
  ModelScoreDate: {
    editor: 'ModelScoreDateSelector',
    pill: choicePill({
      icon: 'icon-calendar',
      findLabel: ({ parameters }) =>
        listScoreDates().find(({ value }) => value === readText(parameters.selectedValue))?.label,
    }),
  },
} satisfies SelectorRows;
