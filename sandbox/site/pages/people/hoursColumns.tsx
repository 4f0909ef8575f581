import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { ExpandButton } from '../../../../ui/platform/components/buttons/ExpandButton';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import type { TeamEmployer, TeamHours, TeamRow } from '../../data/teamHours';
import { formatMinutes, formatWeekday } from '../../parts/formats';
import { type CorrectDay, HoursDay } from './HoursDay';
import { HoursTotals } from './HoursTotals';
import { HoursWeeks } from './HoursWeeks';
import './HoursPage.css';
import './texts';

/** A row of the table. On phones, its days are visible only while it is open. */
export interface HoursRow extends TeamRow {
  isOpen?: boolean;
}

export type HoursColumn = TableColumn<HoursRow, TeamEmployer>;
type Period = Pick<TeamHours, 'from' | 'to'>;

function listDays({ from, to }: Period) {
  const first = Temporal.PlainDate.from(from);
  return Array.from({ length: first.until(to).days + 1 }, (_, index) =>
    first.add({ days: index }).toString(),
  );
}

function listWeeks(period: Period) {
  const days = listDays(period);
  return Array.from({ length: Math.ceil(days.length / 7) }, (_, index) =>
    days.slice(7 * index, 7 * (index + 1)),
  );
}

/**
 * The columns for employees, for their hours in total, and for each day of the pay period. Job, department and
 * status have no columns of their own, which leaves more room for the days.
 */
export function getHoursColumns(period: Period, onCorrect?: CorrectDay): HoursColumn[] {
  const days = listDays(period);
  return [
    {
      name: 'display_name',
      label: localize('site.hours.columns.display_name'),
      headerCellClasses: 'site-hours__name',
      isSortable: true,
      tableTotalsCellRender: () => localize('site.hours.total'),
      cellRender: ({ data }) => (
        <>
          {data.display_name}
          <span className="site-hours__detail">
            {[data.job, data.department].filter(Boolean).join(' · ')}
          </span>
          {renderOwn(data, period)}
        </>
      ),
    },
    getTotalColumn(onCorrect),
    ...days.map((date) =>
      getDayColumn(date, ({ data }) => (
        <HoursDay row={data} date={date} days={days} onCorrect={onCorrect} />
      )),
    ),
  ];
}

interface PhoneOptions {
  onCorrect?: CorrectDay;
  onToggle?: (row: HoursRow) => void;
}

/** The columns for phones. Employees have two short lines, and their days below these once a row is open. */
export function getPhoneColumns(
  period: Period,
  { onCorrect, onToggle }: PhoneOptions = {},
): HoursColumn[] {
  const weeks = listWeeks(period);
  return [
    {
      name: 'display_name',
      label: localize('site.hours.columns.display_name'),
      isSortable: true,
      isOneLine: true,
      cellClasses: 'site-hours__person',
      cellRender: ({ data }) => (
        <>
          {data.display_name}
          <span className="site-hours__detail">{data.job}</span>
          {renderOwn(data, period)}
        </>
      ),
    },
    { ...getTotalColumn(onCorrect), tableTotalsCellRender: undefined },
    {
      name: 'isOpen',
      alignment: 'right',
      isWidthByContent: true,
      cellRender: ({ data }) => (
        <ExpandButton
          isExpanded={data.isOpen}
          ariaLabel={localize('site.hours.daysOf', { name: data.display_name, job: data.job })}
          modifiers="m-small-items"
          onToggle={() => onToggle?.(data)}
        />
      ),
    },
    {
      name: 'department',
      label: localize('site.hours.columns.department'),
      isTransformOnMobile: true,
      cellRender: ({ data }) => data.isOpen && data.department,
    },
    {
      name: 'days',
      isTransformOnMobile: true,
      cellRender: ({ data }) =>
        data.isOpen && <HoursWeeks row={data} weeks={weeks} onCorrect={onCorrect} />,
      // Shows all totals, since the panel for them would otherwise name them like the columns.
      tableTotalsCellRender: ({ data }: { data: readonly TeamEmployer[] }) => (
        <HoursTotals employers={data} weeks={weeks} />
      ),
    },
  ];
}

/**
 * If an employee forgot to clock out, the button that adds the end also stands beside the total, since the
 * day's own cell may not be visible.
 */
function renderMissingEnd(row: TeamRow, onCorrect?: CorrectDay) {
  const [date] = row.missing_ends ?? [];
  return date && <HoursDay row={row} date={date} onCorrect={onCorrect} />;
}

/** Explains why managers can't select their own hours. */
function renderOwn({ account_id, approved, missing_ends }: TeamRow, { to }: Period) {
  const isWaiting = !approved && !missing_ends?.length && to < getTodayDate();
  return isWaiting && account_id === Number(User.account_id) ? (
    <span className="site-hours__detail">{localize('site.hours.own')}</span>
  ) : undefined;
}

/** The total, and below it whether it is approved or lacks an end of work. */
const getTotalColumn = (onCorrect?: CorrectDay) =>
  getSumColumn('total_minutes', localize('site.hours.columns.total_minutes'), {
    getMinutes: ({ total_minutes }) => total_minutes,
    isSortable: true,
    cellClasses: 'site-hours__total',
    cellRender: ({ data }) => (
      <>
        {formatMinutes(data.total_minutes)}
        {data.approved ? (
          <span className="site-hours__detail m-approved">{localize('site.hours.approved')}</span>
        ) : (
          <span className="site-hours__detail">{renderMissingEnd(data, onCorrect)}</span>
        )}
      </>
    ),
  });

const getDayColumn = (date: string, cellRender: HoursColumn['cellRender']) =>
  getSumColumn(date, `${formatWeekday(date)} ${Temporal.PlainDate.from(date).day}`, {
    getMinutes: ({ minutes }) => minutes[date] ?? 0,
    cellRender,
  });

/** A column with minutes, which are also added up for each employer and for the whole table. */
function getSumColumn(
  name: string,
  label: string,
  { getMinutes, ...column }: Partial<HoursColumn> & { getMinutes: (row: TeamRow) => number },
): HoursColumn {
  const sumUp = (employers: readonly TeamEmployer[]) =>
    employers.reduce(
      (total, { rows }) => rows.reduce((sum, row) => sum + getMinutes(row), total),
      0,
    );
  const format = (minutes: number) => (minutes ? formatMinutes(minutes) : '');
  return {
    name,
    label,
    alignment: 'right',
    isGroupCellTotals: true,
    cellRender: ({ data }) => format(getMinutes(data)),
    ...column,
    groupCellRender: ({ data }) => format(sumUp([data])),
    tableTotalsCellRender: ({ data }: { data: readonly TeamEmployer[] }) => format(sumUp(data)),
  };
}
