/*
 * Loads the user's days, groups them by week and shows them in a table whose columns depend on the
 * width of the window. `getColumns` defines the full set, from which the tablet and phone sets are
 * derived, so a change there reaches all three. Until the data arrives, a placeholder table uses
 * the same columns. The `save` function of the stored timesheet passes through the column
 * definitions to the button that completes an open day.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Table } from '../../../../ui/platform/components/table/Table';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { startOfWeek } from '../../../../ui/platform/core/dates/days';
import { useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { useIsLessThanBreakPoint } from '../../../../ui/platform/core/react/hooks/windowResizeHooks';
import { isDayOpen, isPunchMissing, loadTimesheet, type WorkDay } from '../../data/time';
import { formatClock, formatMinutes, formatPeriod, formatShortDay } from '../../parts/formats';
import { Arriving } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { Subtitle } from '../../parts/Subtitle';
import { useStored } from '../../parts/useStored';
import { DayButton } from './DayButton';
import type { ForgottenDayProps } from './ForgottenDayPopup';
import './texts';
import './TimesheetPage.css';

/** The days that the user has worked in the last weeks. */
export function TimesheetPage() {
  const timesheet = useStored(loadTimesheet);
  // A dependency of the memo below, so the columns are kept only as long as this function stays
  // the same one.
  const save = useEvent(timesheet.save);
  // Undefined until the days have loaded. The phone and tablet columns are then built again with
  // the job that was found.
  const usualJob = findUsualJob(timesheet.data?.days);
  const isNarrow = useIsMobileBreakpoint();
  const isTablet = useIsLessThanBreakPoint(900);
  // The phone check comes first, since a narrow window can be below the tablet limit as well.
  const columns = useMemo(() => {
    if (isNarrow) return getPhoneColumns(save, usualJob);
    return isTablet ? getTabletColumns(save, usualJob) : getColumns(save);
  }, [isNarrow, isTablet, save, usualJob]);
  // Set only once, so that turning the phone doesn't expand or collapse weeks.
  const [grouping] = useState(() => (isNarrow ? { ...WEEKS, isFoldedAtFirst: isDone } : WEEKS));
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.timesheet.title')} />
      <PageLayout.Content>
        <Subtitle>{localize('site.timesheet.subtitle')}</Subtitle>
        <Arriving
          stored={timesheet}
          skeleton={
            <LoadingTable
              columns={columns}
              widths={WIDTHS}
              rows={isNarrow ? 15 : USUAL_DAYS}
              grouping={WEEKS}
              tableClasses="site-timesheet"
            />
          }
        >
          {({ days }) => (
            <Table
              columns={columns}
              data={groupByWeek(days)}
              grouping={grouping}
              rowKey="date"
              tableClasses="site-timesheet"
            />
          )}
        </Arriving>
      </PageLayout.Content>
    </PageLayout>
  );
}

/**
 * One group of the table. WEEKS refers to these fields by name in plain strings, so renaming a
 * field means changing it there, too.
 */
interface Week {
  monday: string;
  period: string;
  /** The latest day comes first. */
  days: WorkDay[];
}

const WEEKS = {
  isEnabled: true,
  groupRowKey: 'monday',
  groupDataPropName: 'period',
  subItemsPropName: 'days',
};

/** How many rows the placeholder has. In long tables, columns have other widths than in short ones. */
const USUAL_DAYS = 60;

/** The widths of the bars that stand for the values while the timesheet loads, by column, in px. */
const WIDTHS = {
  date: 82,
  start: 52,
  end: 53,
  break_minutes: 30,
  minutes: 36,
  job: 63,
  cost_center: 171,
  status: 77,
};

/** Whether a week has nothing left to do and is older than last week. */
const isDone = ({ data: { monday, days } }: { data: Week }) =>
  monday <
    startOfWeek(Temporal.PlainDate.from(getTodayDate()), 1).subtract({ weeks: 1 }).toString() &&
  !days.some(isPunchMissing);

/**
 * The full set for wide windows, and the base of the other two. Those select columns by `name`, so
 * a renamed column must also be renamed in their filters.
 */
const getColumns = (save: ForgottenDayProps['save']): TableColumn<WorkDay, Week>[] => [
  {
    name: 'date',
    label: localize('site.timesheet.day'),
    cellRender: ({ data }) => formatShortDay(data.date),
  },
  {
    name: 'start',
    label: localize('site.timesheet.start'),
    cellRender: ({ data }) => formatClock(data.start),
  },
  {
    name: 'end',
    label: localize('site.timesheet.end'),
    // The order of the checks matters. An open day gets the button first. A day without a start,
    // or with an end, shows its end time. What remains has a start but no end and isn't open, so
    // work is still going on.
    cellRender: ({ data }) => {
      if (isDayOpen(data)) return <DayButton day={data} save={save} />;
      if (!data.start || data.end) return formatClock(data.end);
      return <span className="site-timesheet__now">{localize('site.timesheet.now')}</span>;
    },
  },
  {
    name: 'break_minutes',
    label: localize('site.timesheet.break'),
    alignment: 'right',
    // Zero minutes count as false, so days without work or without a break get an empty cell
    // instead of a zero.
    cellRender: ({ data }) =>
      data.minutes && data.break_minutes ? formatMinutes(data.break_minutes) : '',
  },
  {
    name: 'minutes',
    label: localize('site.timesheet.hours'),
    alignment: 'right',
    isGroupCellTotals: true,
    cellRender: ({ data }) => (data.minutes ? formatMinutes(data.minutes) : ''),
    // Adds up the minutes of the week's days, starting from 0. Days of 480, 450 and 0 minutes give
    // 930.
    groupCellRender: ({ data }) =>
      formatMinutes(data.days.reduce((sum, { minutes }) => sum + minutes, 0)),
  },
  {
    name: 'job',
    label: localize('site.timesheet.job'),
    isOneLine: true,
    // An absence takes precedence over the job. The job itself appears only on days with a start
    // and no missing punch.
    cellRender: ({ data }) => {
      if (data.absence) return <Absence day={data} />;
      return data.start && !isPunchMissing(data) ? data.job : '';
    },
  },
  {
    name: 'cost_center',
    label: localize('site.timesheet.costCenter'),
    isOneLine: true,
    cellRender: ({ data }) => (isPunchMissing(data) ? '' : data.cost_center?.display_name),
  },
  {
    name: 'status',
    label: localize('site.timesheet.status'),
    cellRender: ({ data }) =>
      data.status === 'APPROVED' ? (
        <Tag label={localize('site.timesheet.approved')} modifiers="m-lime-lighter" />
      ) : (
        ''
      ),
  },
];

/** Tablets have no column for jobs, so unusual jobs are shown before the cost center. */
const getTabletColumns = (
  save: ForgottenDayProps['save'],
  usualJob?: string,
): TableColumn<WorkDay, Week>[] =>
  getColumns(save)
    .filter(({ name }) => name !== 'job')
    .map((column) => {
      if (column.name !== 'cost_center') return column;
      // Takes over what the dropped job column showed, including absences. If the usual job is
      // Cook, a day as Waiter in the cost center Bar reads "Waiter · Bar", and a day as Cook just
      // "Bar".
      const cellRender = ({ data }: { data: WorkDay }) => {
        if (data.absence) return <Absence day={data} />;
        return data.minutes ? describeWork(data, usualJob).join(' · ') : '';
      };
      return { ...column, cellRender };
    });

/**
 * Columns that phones drop from the first line because DayDetails shows their values. The entries
 * must match the names in `getColumns`, or the column would appear in both places.
 */
const IN_SECOND_LINE = ['break_minutes', 'job', 'cost_center', 'status'];

/** Columns for phones: the times of a day, and below them a line with the other values. */
const getPhoneColumns = (
  save: ForgottenDayProps['save'],
  usualJob?: string,
): TableColumn<WorkDay, Week>[] => [
  ...getColumns(save).filter(({ name }) => !IN_SECOND_LINE.includes(name)),
  {
    name: 'details',
    isTransformOnMobile: true,
    overflowLineClasses: 'site-timesheet__details',
    cellRender: ({ data }) => {
      if (data.absence) return <Absence day={data} />;
      return data.minutes ? <DayDetails day={data} usualJob={usualJob} /> : '';
    },
  },
];

const Absence = ({ day: { absence } }: { day: WorkDay }) => (
  <span className="site-timesheet__absence">{absence}</span>
);

/** The job on most days. To save room, phones and tablets only show other jobs. */
function findUsualJob(days: readonly WorkDay[] = []) {
  // Counts each job once per day, whatever the hours. For equal counts, the job that occurs first
  // in `days` wins, since a Map keeps insertion order and the sort is stable. Without days, the
  // result is undefined.
  const counts = new Map<string, number>();
  for (const { job } of days) counts.set(job, (counts.get(job) ?? 0) + 1);
  return [...counts].sort(([, one], [, other]) => other - one)[0]?.[0];
}

/**
 * The comparison yields `false` for the usual job, and a day may lack a cost center. The filter
 * removes both, so `join` leaves no stray separators.
 */
const describeWork = ({ job, cost_center }: WorkDay, usualJob?: string) =>
  [job !== usualJob && job, cost_center?.display_name].filter(Boolean);

function DayDetails({ day, usualJob }: { day: WorkDay; usualJob?: string }) {
  const { break_minutes: pause, status } = day;
  const time = formatMinutes(pause);
  // A break of 0 minutes ends up as 0 in this list and is filtered out like the other missing
  // parts.
  const text = [
    pause && localize('site.timesheet.breakOf', { time }),
    ...describeWork(day, usualJob),
  ]
    .filter(Boolean)
    .join(' · ');
  return (
    <>
      <span title={text}>{text}</span>
      {status === 'APPROVED' && (
        <Tag label={localize('site.timesheet.approved')} modifiers="m-lime-lighter m-small" />
      )}
    </>
  );
}

/**
 * Expects the days with the latest first and doesn't sort them. Weeks keep the order in which they
 * first occur, and days their order within the week.
 */
function groupByWeek(days: WorkDay[]) {
  const weeks = new Map<string, WorkDay[]>();
  for (const day of days) {
    const monday = startOfWeek(Temporal.PlainDate.from(day.date), 1).toString();
    weeks.set(monday, [...(weeks.get(monday) ?? []), day]);
  }
  return [...weeks].map(([monday, week]): Week => {
    // The first day is the newest and the last the oldest, so a week worked from Tuesday to
    // Thursday gets just that period as its heading. Monday is only a fallback for the types,
    // since each week holds at least one day.
    const [newest = monday, oldest = monday] = [week[0]?.date, week.at(-1)?.date];
    return { monday, period: formatPeriod(oldest, newest), days: week };
  });
}
