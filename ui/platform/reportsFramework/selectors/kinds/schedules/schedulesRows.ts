/*
 * Describes the two schedule selectors, one for a single schedule and one for several, with their
 * editors and pills. Both pills share one shape and differ only in the function that words the
 * selection.
 */
import { localize } from '@tovu/i18n';
import { copyParameters } from '../../getters';
import { readIds, readRecords } from '../../parameterValues';
import type { PillRow, PillSource, SelectorRows } from '../../SelectorRow';
import { buildSchedulesSummary, findScheduleLabel, type Schedule } from './scheduleWords';
import './texts';

/** A pill such as "Schedule: Nights", or only "Schedule" if there are no schedules. */
const schedulePill = (describe: (source: PillSource) => string): PillRow => ({
  // With an empty list `describe` isn't called, so a stored id doesn't read "Not found" when there
  // is nothing to look it up in.
  getWords: (source) => ({
    icon: 'icon-schedule',
    label: localize('reports.schedule'),
    value: readRecords(source.options.items).length ? describe(source) : undefined,
  }),
});

/**
 * Without ids the pill for several schedules reads "All", while `buildSchedulesSummary` would give
 * "All schedules" after the label "Schedule".
 */
export const schedulesRows = {
  SchedulesByDateRange: {
    editor: 'SchedulesByDateRangeSelector',
    pill: schedulePill(findScheduleLabel),
  },
  MultipleSchedulesByDateRange: {
    editor: 'MultipleSchedulesByDateRangeSelector',
    pill: schedulePill(({ options, parameters: { schedule_ids } }) =>
      readIds(schedule_ids).length
        ? buildSchedulesSummary(readRecords<Schedule>(options.items), schedule_ids)
        : localize('core.all'),
    ),
    selectorParamsGetter: copyParameters,
  },
} satisfies SelectorRows;
