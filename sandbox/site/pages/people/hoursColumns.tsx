import { localize } from '@tovu/i18n';
import type { KeyboardEvent } from 'react';
import { InlineButton } from '../../../../ui/platform/components/buttons/InlineButton';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { moveRovingFocus } from '../../../../ui/platform/core/dom/rovingFocus';
import { KEY_CODES } from '../../../../ui/platform/core/UiConstants';
import type { TeamEmployer, TeamHours, TeamRow } from '../../data/teamHours';
import { formatMinutes, formatShortDay, formatWeekday } from '../../parts/formats';
import '../time/DayButton.css';
import '../time/texts';
import './HoursPage.css';
import './texts';

/** Opens a day of somebody to correct it. */
export type CorrectDay = (row: TeamRow, date: string) => void;

type HoursColumn = TableColumn<TeamRow, TeamEmployer>;

/** Who has worked, what it comes to, and each day of the pay period, for which one has to scroll. */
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
        // The day itself may be out of sight.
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

/** The hours of a day, or that its end is missing: a press corrects it, as long as it isn't approved. */
function DayCell({ row, date, onCorrect, tabIndex }: DayCellProps) {
  const isMissing = row.missing_ends?.includes(date);
  const minutes = row.minutes[date];
  if (!minutes && !isMissing) return null;
  const text = isMissing ? localize('site.timesheet.addEnd') : formatMinutes(minutes ?? 0);
  if (row.approved && !isMissing) return text;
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

/** Tab stops at the first day of a row, from which the arrow keys lead to the others. */
function moveAlongRow(event: KeyboardEvent<HTMLElement>) {
  const { LEFT_ARROW, RIGHT_ARROW, HOME, END } = KEY_CODES;
  if (![LEFT_ARROW, RIGHT_ARROW, HOME, END].includes(event.keyCode)) return;
  event.preventDefault();
  const row = event.currentTarget.closest('tr');
  const days = [...(row?.querySelectorAll<HTMLElement>('.c-inline-button') ?? [])];
  moveRovingFocus(event, days.indexOf(event.currentTarget), days);
}

/** Minutes of each row, of each employer, and of all. */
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
