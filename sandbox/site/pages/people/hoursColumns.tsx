import { localize } from '@tovu/i18n';
import type { KeyboardEvent } from 'react';
import { InlineButton } from '../../../../ui/platform/components/buttons/InlineButton';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { moveRovingFocus } from '../../../../ui/platform/core/dom/rovingFocus';
import { KEY_CODES } from '../../../../ui/platform/core/UiConstants';
import type { TeamEmployer, TeamHours, TeamRow } from '../../data/teamHours';
import { formatMinutes, formatShortDay, formatWeekday } from '../../parts/formats';
import '../time/DayButton.css';
import '../time/texts';
import './HoursPage.css';
import './texts';

/** Opens a popup in which a manager corrects an employee's day. */
export type CorrectDay = (row: TeamRow, date: string) => void;

type HoursColumn = TableColumn<TeamRow, TeamEmployer>;

/** The columns for employees, for their hours in total, and for each day of the pay period. */
export function getHoursColumns(
  { from, to }: Pick<TeamHours, 'from' | 'to'>,
  onCorrect?: CorrectDay,
): HoursColumn[] {
  const first = Temporal.PlainDate.from(from);
  const days = Array.from({ length: first.until(to).days + 1 }, (_, index) =>
    first.add({ days: index }),
  );
  return [
    {
      name: 'display_name',
      label: localize('site.hours.columns.display_name'),
      isSortable: true,
      tableTotalsCellRender: () => localize('site.hours.total'),
    },
    ...(['job', 'department'] as const).map((name) => ({
      name,
      label: localize(`site.hours.columns.${name}`),
      isTransformOnMobile: true,
    })),
    getSumColumn('total_minutes', localize('site.hours.columns.total_minutes'), {
      getMinutes: ({ total_minutes }) => total_minutes,
      isSortable: true,
    }),
    {
      name: 'approved',
      label: localize('site.hours.columns.approved'),
      isTransformOnMobile: true,
      headerCellClasses: 'site-hours__approved',
      cellRender: ({ data }) => {
        if (data.approved) {
          return <Tag label={localize('site.hours.approved')} modifiers="m-lime-lighter" />;
        }
        // If an employee forgot to clock out, this column also has the button that adds the end of that day,
        // since the day's own column may have scrolled out of view.
        const [missing] = data.missing_ends ?? [];
        return missing && <DayCell row={data} date={missing} onCorrect={onCorrect} />;
      },
    },
    ...days.map((day) =>
      getSumColumn(day.toString(), `${formatWeekday(day.toString())} ${day.day}`, {
        getMinutes: ({ minutes }) => minutes[day.toString()] ?? 0,
        isTransformOnMobile: true,
        overflowLineClasses: 'site-hours__day',
        cellRender: ({ data }) => (
          <DayCell
            row={data}
            date={day.toString()}
            onCorrect={onCorrect}
            tabIndex={day === days.find((one) => data.minutes[one.toString()]) ? undefined : -1}
          />
        ),
      }),
    ),
  ];
}

interface DayCellProps {
  row: TeamRow;
  date: string;
  onCorrect?: CorrectDay;
  tabIndex?: number;
}

/** An employee's hours on a day, or a button to add the missing end. Only open hours of past days can be clicked. */
function DayCell({ row, date, onCorrect, tabIndex }: DayCellProps) {
  const isMissing = row.missing_ends?.includes(date);
  const minutes = row.minutes[date];
  if (!minutes && !isMissing) return null;
  const text = isMissing ? localize('site.timesheet.addEnd') : formatMinutes(minutes ?? 0);
  if ((row.approved || date >= getTodayDate()) && !isMissing) return text;
  return (
    <span className={isMissing ? 'site-missing-end' : 'site-hours__open'}>
      <InlineButton
        tabIndex={tabIndex}
        attr={{ onKeyDown: moveAlongRow }}
        ariaLabel={`${text}: ${row.display_name}, ${formatShortDay(date)}`}
        onClick={() => onCorrect?.(row, date)}
      >
        {text}
      </InlineButton>
    </span>
  );
}

/** Moves the focus within a row of days with the arrow keys. The Tab key stops only at the first day. */
function moveAlongRow(event: KeyboardEvent<HTMLElement>) {
  const { LEFT_ARROW, RIGHT_ARROW, HOME, END } = KEY_CODES;
  if (![LEFT_ARROW, RIGHT_ARROW, HOME, END].includes(event.keyCode)) return;
  event.preventDefault();
  const row = event.currentTarget.closest('tr');
  const days = [...(row?.querySelectorAll<HTMLElement>('.c-inline-button') ?? [])];
  moveRovingFocus(event, days.indexOf(event.currentTarget), days);
}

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
