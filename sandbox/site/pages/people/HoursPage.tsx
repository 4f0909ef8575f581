import { localize } from '@tovu/i18n';
import { type ComponentProps, useMemo, useState } from 'react';
import { FOR_SELECTION } from '../../../../ui/platform/components/buttons/buttonConstants';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { CheckBox } from '../../../../ui/platform/components/selection/CheckBox';
import { Table } from '../../../../ui/platform/components/table/Table';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { explainFailure } from '../../../../ui/platform/core/http/explainFailure';
import { useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { compareTexts } from '../../../../ui/platform/core/text/compareTexts';
import { containsIgnoreCase } from '../../../../ui/platform/core/text/stringUtils';
import { siteService } from '../../data/siteService';
import {
  approveHours,
  loadTeamHours,
  type TeamEmployer,
  type TeamHours,
  type TeamRow,
} from '../../data/teamHours';
import { loadTimesheetOf } from '../../data/time';
import { Card } from '../../parts/Card';
import { ListSearch } from '../../parts/ListSearch';
import { Arriving } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { Subtitle } from '../../parts/Subtitle';
import { fromSorting, toSorting } from '../../parts/sorting';
import { useListQuery } from '../../parts/useListQuery';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { useSaving } from '../../parts/useSaving';
import { type Save, useStored } from '../../parts/useStored';
import { ForgottenDayPopup } from '../time/ForgottenDayPopup';
import { type CorrectDay, getHoursColumns } from './hoursColumns';
import { PeriodStepper } from './PeriodStepper';
import './texts';

/** The team's hours in a pay period. The manager approves those of the last one. */
export function HoursPage() {
  const stored = useStored(loadTeamHours);
  const { employers = NOBODY, from, to } = stored.data ?? {};
  const [selected, setSelected] = useState<unknown[]>([]);
  const open = useMemo(() => listOpenRows(employers, selected), [employers, selected]);
  const [approved, setApproved] = useState(0);
  const [isSaving, approve] = useSaving(async () => {
    setApproved(0);
    await stored.save(approveHours(open, from));
    setApproved(open.length);
  });
  const correct = useEvent((row: TeamRow, date: string) =>
    openDay(row, date, stored.save).catch(() => {}),
  );
  const showPeriod = (date: string) => {
    setSelected([]);
    setApproved(0);
    return stored.save(loadTeamHours(date).catch(tellFailure));
  };
  const count = open.length;
  const missingEnds = countMissingEnds(employers);
  const button = (
    <ApproveButton
      // Renders a new button instead of disabling this one, which would lose the focus. When a button is
      // removed, `ApproveButton` moves the focus to a control beside it, or to the page.
      key={String(count > 0)}
      label={localize(`site.hours.approve.${count ? 'some' : 'none'}`, { count })}
      disabled={count === 0}
      attrs={FOR_SELECTION}
      aria-busy={isSaving}
      onClick={approve}
    />
  );
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.hours.title')}>
        <PageLayout.Header.HeaderActions buttons={button} />
      </PageLayout.Header>
      <PageLayout.Content>
        <Subtitle>
          <PeriodStepper from={from} to={to} onShow={showPeriod} />
        </Subtitle>
        <InlineMessages className="site-hours__outcome" isIncludeMargin>
          {approved > 0 && (
            <InlineMessages.Success onDismiss={() => setApproved(0)}>
              {localize('site.hours.done', { count: approved })}{' '}
              {missingEnds > 0 && localize('site.hours.stillMissing', { count: missingEnds })}
            </InlineMessages.Success>
          )}
        </InlineMessages>
        <Arriving stored={stored} skeleton={<LoadingHours />}>
          {(hours) => (
            <Hours hours={hours} selected={open} onSelect={setSelected} onCorrect={correct} />
          )}
        </Arriving>
      </PageLayout.Content>
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions buttons={button} />
      </PageLayout.Footer>
    </PageLayout>
  );
}

function ApproveButton(props: ComponentProps<typeof StyledButton>) {
  const button = usePassFocusOn<HTMLButtonElement>();
  return <StyledButton {...props} primary buttonRef={button} />;
}

const NOBODY: TeamEmployer[] = [];

/** The placeholder of the table, with as many days as the pay period will have. */
function LoadingHours() {
  const [columns] = useState(() => {
    const to = Temporal.PlainDate.from(getTodayDate());
    return getHoursColumns({ from: to.subtract({ days: 27 }).toString(), to: to.toString() });
  });
  return (
    <>
      <ListSearch label={localize('site.hours.search')} disabled />
      <LoadingTable columns={columns} rows={20} isSelectableRows />
    </>
  );
}

const EMPLOYERS = {
  isEnabled: true,
  groupRowKey: 'id',
  groupDataPropName: 'display_name',
  subItemsPropName: 'rows',
  isShowSubItemsQuantity: true,
};

interface HoursProps {
  hours: TeamHours;
  selected: unknown[];
  onSelect: (keys: unknown[]) => void;
  onCorrect: CorrectDay;
}

function Hours({ hours: { from, to, employers }, selected, onSelect, onCorrect }: HoursProps) {
  const [{ q, sort, ends }, change] = useListQuery({ sort: 'display_name', ends: '' });
  const missingEnds = countMissingEnds(employers);
  const isOnlyMissing = ends === 'missing' && missingEnds > 0;
  const columns = useMemo(() => getHoursColumns({ from, to }, onCorrect), [from, to, onCorrect]);
  const found = useMemo(
    () => findRows(employers, { q, sort, isOnlyMissing }),
    [employers, q, sort, isOnlyMissing],
  );
  return (
    <>
      <ListSearch
        label={localize('site.hours.search')}
        value={q}
        onSearch={(text) => change({ q: text })}
      >
        {missingEnds > 0 && (
          <CheckBox
            label={localize('site.hours.onlyMissing', { count: missingEnds })}
            checked={isOnlyMissing}
            onChange={(checked) => change({ ends: checked ? 'missing' : '' })}
          />
        )}
      </ListSearch>
      {found.length === 0 ? (
        <Card>
          <EmptyNotice
            illustration="magnifying-glass"
            title={localize('site.hours.nothing', { text: q })}
          >
            {localize('site.hours.tryPart')}
          </EmptyNotice>
        </Card>
      ) : (
        <Table
          columns={columns}
          data={found}
          rowKey="key"
          rowDisabledKey="locked"
          grouping={EMPLOYERS}
          noDataMessage={localize('site.hours.noHours')}
          tableTotalsLabel=""
          isFirstColumnFreeze
          isSelectableRows
          selectedRows={selected}
          onRowSelectionChange={onSelect}
          sorting={toSorting(sort)}
          onSortChange={(sorting) => change({ sort: fromSorting(sorting) ?? 'display_name' })}
        />
      )}
    </>
  );
}

/** Shows in a dialog why something couldn't be loaded. */
const tellFailure = (failure: unknown) => siteService.refuse(explainFailure(failure).join(' '));

/** Opens a popup to correct an employee's day. The team's hours load again once the day is saved. */
async function openDay(person: TeamRow, date: string, save: Save<TeamHours>) {
  const { days } = await loadTimesheetOf(person.account_id).catch(tellFailure);
  const day = days.find((known) => known.date === date);
  if (!day) return;
  ViewPopupService.showPopup({
    componentElement: (
      <ForgottenDayPopup
        day={day}
        person={person}
        save={(saving) => {
          save(saving.then(() => loadTeamHours(date))).catch(() => {});
          return saving;
        }}
      />
    ),
  });
}

/** The selected rows that can still be approved. */
function listOpenRows(employers: TeamEmployer[], chosen: unknown[]) {
  const locked = new Set<unknown>(
    employers.flatMap(({ rows }) => rows.filter((row) => row.locked).map(({ key }) => key)),
  );
  return chosen.filter((key) => !locked.has(key));
}

const hasMissingEnd = ({ missing_ends = [] }: TeamRow) => missing_ends.length > 0;
const countMissingEnds = (employers: TeamEmployer[]) =>
  employers.flatMap(({ rows }) => rows.filter(hasMissingEnd)).length;

interface RowsQuery {
  q: string;
  sort: string;
  isOnlyMissing: boolean;
}

/** Filters and sorts the rows. Employers without rows are hidden only if the rows are filtered. */
function findRows(employers: TeamEmployer[], { q, sort, isOnlyMissing }: RowsQuery) {
  const isFound = (row: TeamRow) =>
    containsIgnoreCase(`${row.display_name} ${row.job} ${row.department ?? ''}`, q) &&
    (hasMissingEnd(row) || !isOnlyMissing);
  const [{ name, isDescending } = { name: sort }] = toSorting(sort);
  const compare = (a: TeamRow, b: TeamRow) =>
    name === 'total_minutes'
      ? a.total_minutes - b.total_minutes
      : compareTexts(a.display_name, b.display_name);
  return employers
    .map((employer) => ({
      ...employer,
      rows: employer.rows
        .filter(isFound)
        .sort((a, b) => (isDescending ? -compare(a, b) : compare(a, b))),
    }))
    .filter(({ rows }) => rows.length > 0 || !(q || isOnlyMissing));
}
