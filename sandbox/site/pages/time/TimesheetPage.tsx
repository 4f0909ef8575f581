import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Table } from '../../../../ui/platform/components/table/Table';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { startOfWeek } from '../../../../ui/platform/core/dates/days';
import { loadTimesheet, type WorkDay } from '../../data/time';
import { formatClock, formatMinutes, formatPeriod, formatShortDay } from '../../parts/formats';
import { Arriving } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { Subtitle } from '../../parts/Subtitle';
import { useStored } from '../../parts/useStored';
import type { ForgottenDayProps } from './ForgottenDayPopup';
import { MissingEnd } from './MissingEnd';
import './texts';

/** The person's days of the last weeks. */
export function TimesheetPage() {
  const timesheet = useStored(loadTimesheet);
  const [columns] = useState(() => getColumns(timesheet.save));
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.timesheet.title')} />
      <PageLayout.Content>
        <Subtitle>{localize('site.timesheet.subtitle')}</Subtitle>
        <Arriving stored={timesheet} skeleton={<LoadingTable columns={columns} rows={15} />}>
          {({ days }) => (
            <Table columns={columns} data={groupByWeek(days)} grouping={WEEKS} rowKey="date" />
          )}
        </Arriving>
      </PageLayout.Content>
    </PageLayout>
  );
}

interface Week {
  monday: string;
  period: string;
  /** The newest first. */
  days: WorkDay[];
}

const WEEKS = {
  isEnabled: true,
  groupRowKey: 'monday',
  groupDataPropName: 'period',
  subItemsPropName: 'days',
};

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
    cellRender: ({ data }) =>
      isPunchMissing(data) ? <MissingEnd day={data} save={save} /> : formatClock(data.end),
  },
  {
    name: 'break_minutes',
    label: localize('site.timesheet.break'),
    alignment: 'right',
    isTransformOnMobile: true,
    cellRender: ({ data }) => (data.break_minutes ? formatMinutes(data.break_minutes) : ''),
  },
  {
    name: 'minutes',
    label: localize('site.timesheet.hours'),
    alignment: 'right',
    isGroupCellTotals: true,
    cellRender: ({ data }) => (data.minutes ? formatMinutes(data.minutes) : ''),
    groupCellRender: ({ data }) =>
      formatMinutes(data.days.reduce((sum, { minutes }) => sum + minutes, 0)),
  },
  {
    name: 'job',
    label: localize('site.timesheet.job'),
    isTransformOnMobile: true,
    cellRender: ({ data }) => (data.minutes ? data.job : ''),
  },
  {
    name: 'cost_center',
    label: localize('site.timesheet.costCenter'),
    isTransformOnMobile: true,
    cellRender: ({ data }) => data.cost_center?.display_name ?? '',
  },
  {
    name: 'status',
    label: localize('site.timesheet.status'),
    isTransformOnMobile: true,
    cellRender: ({ data }) =>
      data.status === 'APPROVED' ? (
        <Tag label={localize('site.timesheet.approved')} modifiers="m-lime-lighter" />
      ) : (
        ''
      ),
  },
];

/** Whoever is still at work has not forgotten it. */
const isPunchMissing = ({ date, start, end }: WorkDay) => start && !end && date < getTodayDate();

function groupByWeek(days: WorkDay[]) {
  const weeks = new Map<string, WorkDay[]>();
  for (const day of days) {
    const monday = startOfWeek(Temporal.PlainDate.from(day.date), 1).toString();
    weeks.set(monday, [...(weeks.get(monday) ?? []), day]);
  }
  return [...weeks].map(([monday, week]): Week => {
    const [newest = monday, oldest = monday] = [week[0]?.date, week.at(-1)?.date];
    return { monday, period: formatPeriod(oldest, newest), days: week };
  });
}
