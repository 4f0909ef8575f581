import { localize } from '@tovu/i18n';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import type { TeamEmployer, TeamHours, TeamRow } from '../../data/teamHours';
import { formatMinutes, formatWeekday } from '../../parts/formats';
import './HoursPage.css';
import './texts';

type HoursColumn = TableColumn<TeamRow, TeamEmployer>;

/** Who has worked, what it comes to, and each day of the pay period, for which one has to scroll. */
export function getHoursColumns({ from, to }: Pick<TeamHours, 'from' | 'to'>): HoursColumn[] {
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
      cellRender: ({ data }) =>
        data.approved && <Tag label={localize('site.hours.approved')} modifiers="m-lime-lighter" />,
    },
    ...days.map((day) =>
      getSumColumn(day.toString(), `${formatWeekday(day.toString())} ${day.day}`, {
        getMinutes: ({ minutes }) => minutes[day.toString()] ?? 0,
        isTransformOnMobile: true,
        overflowLineClasses: 'site-hours__day',
      }),
    ),
  ];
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
    ...column,
    name,
    label,
    alignment: 'right',
    isGroupCellTotals: true,
    cellRender: ({ data }) => format(getMinutes(data)),
    groupCellRender: ({ data }) => format(sumUp([data])),
    tableTotalsCellRender: ({ data }: { data: readonly TeamEmployer[] }) => format(sumUp(data)),
  };
}
