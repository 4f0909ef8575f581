/* All types of parameters that reports have, such as a period or employees. To add one: a row in the
   `…Rows.ts` of its family in `kinds`, the component that its `editor` names in the family's `…Editors.ts`,
   and a filled example in its `…Samples.ts`. Rows import no component, since the report's header reads them
   at each render. */
import { accrualsRows } from './kinds/accruals/accrualsRows';
import { companiesRows } from './kinds/companies/companiesRows';
import { costCentersRows } from './kinds/costCenters/costCentersRows';
import { datesRows } from './kinds/dates/datesRows';
import { daysRows } from './kinds/days/daysRows';
import { monthsRows } from './kinds/months/monthsRows';
import { optionsRows } from './kinds/options/optionsRows';
import { payRows } from './kinds/pay/payRows';
import { payPeriodsRows } from './kinds/payPeriods/payPeriodsRows';
import { peopleRows } from './kinds/people/peopleRows';
import { placesRows } from './kinds/places/placesRows';
import { recruitingRows } from './kinds/recruiting/recruitingRows';
import { schedulesRows } from './kinds/schedules/schedulesRows';
import { surveysRows } from './kinds/surveys/surveysRows';
import { timeRows } from './kinds/time/timeRows';
import { timesheetsRows } from './kinds/timesheets/timesheetsRows';
import type { SelectorRow, SelectorRows } from './SelectorRow';

/** The fields for reports' parameters are loaded in groups, by the large modules that they import. */
export type EditorChunk = 'plain' | 'calendar' | 'lookup';

export interface SelectorConfig extends SelectorRow {
  chunk: EditorChunk;
}

const rowsByChunk: Record<EditorChunk, SelectorRows> = {
  calendar: { ...accrualsRows, ...datesRows, ...payPeriodsRows, ...monthsRows, ...daysRows },
  lookup: {
    ...peopleRows,
    ...companiesRows,
    ...costCentersRows,
    ...payRows,
    ...placesRows,
    ...recruitingRows,
    ...surveysRows,
  },
  plain: { ...schedulesRows, ...timeRows, ...timesheetsRows, ...optionsRows },
};

export const selectorsMap: ReadonlyMap<string, SelectorConfig> = new Map(
  Object.entries(rowsByChunk).flatMap(([chunk, rows]) =>
    Object.entries(rows).map(([type, row]) => [
      type,
      { ...row, chunk: chunk as EditorChunk } as const,
    ]),
  ),
);
