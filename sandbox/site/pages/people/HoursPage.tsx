import { localize } from '@tovu/i18n';
import { type ComponentProps, useMemo, useState } from 'react';
import { LayoutScrollController } from '../../../../ui/platform/app/shell/layout/LayoutScrollController';
import { FOR_SELECTION } from '../../../../ui/platform/components/buttons/buttonConstants';
import { IconButton } from '../../../../ui/platform/components/buttons/IconButton';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { withBackButtonGloballyHiddenState } from '../../../../ui/platform/components/pageLayout/withBackButtonGloballyHiddenState';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { CheckBox } from '../../../../ui/platform/components/selection/CheckBox';
import { Table } from '../../../../ui/platform/components/table/Table';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { explainFailure } from '../../../../ui/platform/core/http/explainFailure';
import { useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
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
import { loadTimesheetOf, type Timesheet } from '../../data/time';
import { Card } from '../../parts/Card';
import { formatClock, formatPeriod, formatShortDay } from '../../parts/formats';
import { ListSearch } from '../../parts/ListSearch';
import { Arriving } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { Subtitle } from '../../parts/Subtitle';
import { fromSorting, toSorting } from '../../parts/sorting';
import { useListQuery } from '../../parts/useListQuery';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { useSaving } from '../../parts/useSaving';
import { type Save, useStored } from '../../parts/useStored';
import { Bar } from '../../parts/Waiting';
import { ForgottenDayPopup } from '../time/ForgottenDayPopup';
import type { CorrectDay } from './HoursDay';
import { getHoursColumns, getPhoneColumns, type HoursColumn, type HoursRow } from './hoursColumns';
import { PeriodStepper } from './PeriodStepper';
import '../../../../ui/platform/app/shell/layout/texts';
import './texts';

/** The team's hours in a pay period. The manager approves those of the last one. */
export const HoursPage = withBackButtonGloballyHiddenState()(function HoursPage({
  isBackButtonGloballyHidden = false,
}: {
  isBackButtonGloballyHidden?: boolean;
}) {
  const stored = useStored(loadTeamHours);
  const { employers = NOBODY, from, to } = stored.data ?? {};
  const [selected, setSelected] = useState<unknown[]>([]);
  const open = useMemo(() => listOpenRows(employers, selected), [employers, selected]);
  const [outcome, setOutcome] = useState<string>();
  const [isSaving, approve] = useSaving(async () => {
    setOutcome(undefined);
    const saving = approveHours(open, from);
    await stored.save(saving);
    setOutcome(describeApproval(open.length, await saving));
  });
  const correct = useEvent((row: TeamRow, date: string) => {
    setOutcome(undefined);
    openDay(row, date, { save: stored.save, onSaved: setOutcome }).catch(() => {});
  });
  const showPeriod = (date: string) => {
    setSelected([]);
    setOutcome(undefined);
    return stored.save(loadTeamHours(date).catch(tellFailure));
  };
  const count = open.length;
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
      <PageLayout.MiniSubHeader
        // Beside the dates, a back button would look like the arrow to the previous period.
        isDisplayBackButton={!isBackButtonGloballyHidden}
        miniSubHeaderCustomContent={from && to && <span>{formatPeriod(from, to)}</span>}
        actions={<PageLayout.MiniSubHeader.Actions icons={<BackToTop />} buttons={button} />}
      />
      <PageLayout.Content>
        <Subtitle>
          <PeriodStepper from={from} to={to} onShow={showPeriod}>
            {from && to && to >= getTodayDate() && describeStart(from)}
          </PeriodStepper>
        </Subtitle>
        <InlineMessages className="site-hours__outcome">
          {outcome && (
            <InlineMessages.Success onDismiss={() => setOutcome(undefined)}>
              {outcome}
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
});

/** Explains why no row of the current period, which is this week up to today, can be selected. */
const describeStart = (monday: string) =>
  localize('site.hours.approvedFrom', {
    day: formatShortDay(Temporal.PlainDate.from(monday).add({ weeks: 1 }).toString()),
  });

function ApproveButton(props: ComponentProps<typeof StyledButton>) {
  const button = usePassFocusOn<HTMLButtonElement>();
  return <StyledButton {...props} primary buttonRef={button} />;
}

/** Replaces the floating button of the same name, which would cover hours in the last column. */
const BackToTop = () => (
  <IconButton
    iconName="icon-ascending"
    title={localize('actions.backToTop')}
    ariaLabel={localize('actions.backToTop')}
    onClick={() => LayoutScrollController.scrollToTop()}
  />
);

const NOBODY: TeamEmployer[] = [];

/** The widths of the bars that stand for the values while they load, in px. */
const WIDTHS = { display_name: 160, total_minutes: 59 };
const PHONE_WIDTHS = { display_name: 96, total_minutes: 46, isOpen: 14 };

/** The placeholder of the table, with as many days as the pay period will have. */
function LoadingHours() {
  const isNarrow = useIsMobileBreakpoint();
  const [columns] = useState(() => {
    const to = Temporal.PlainDate.from(getTodayDate());
    const period = { from: to.subtract({ days: 27 }).toString(), to: to.toString() };
    if (!isNarrow) return getHoursColumns(period).map(hideDate);
    return getPhoneColumns(period).filter(({ isTransformOnMobile }) => !isTransformOnMobile);
  });
  return (
    <>
      <ListSearch label={localize('site.hours.search')} disabled>
        <span className="site-hours__filter">
          <Bar width={226} />
        </span>
      </ListSearch>
      <LoadingTable
        columns={columns}
        widths={isNarrow ? PHONE_WIDTHS : WIDTHS}
        rows={20}
        isSelectableRows
        tableClasses={isNarrow ? 'site-hours' : 'site-hours m-two-lines'}
      />
    </>
  );
}

/** Shows a bar in the header of a day's column, since the days of the pay period aren't known yet. */
const hideDate = (column: HoursColumn) =>
  /^\d/.test(column.name) ? { ...column, headerCellClasses: 'site-hours__unknown' } : column;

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
  const isNarrow = useIsMobileBreakpoint();
  const [opened, setOpened] = useState<readonly string[]>([]);
  const columns = useMemo(() => {
    if (!isNarrow) return getHoursColumns({ from, to }, onCorrect);
    const onToggle = ({ key, isOpen }: HoursRow) =>
      setOpened((keys) => (isOpen ? keys.filter((one) => one !== key) : [...keys, key]));
    return getPhoneColumns({ from, to }, { onCorrect, onToggle });
  }, [isNarrow, from, to, onCorrect]);
  const found = useMemo(
    () => findRows(employers, { q, sort, isOnlyMissing, opened }),
    [employers, q, sort, isOnlyMissing, opened],
  );
  const isHiddenByFilter = () =>
    isOnlyMissing && findRows(employers, { q, sort, isOnlyMissing: false, opened }).length > 0;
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
        <NothingFound
          text={q}
          onSearchEveryone={isHiddenByFilter() ? () => change({ ends: '' }) : undefined}
        />
      ) : (
        <Table
          columns={columns}
          data={found}
          rowKey="key"
          rowDisabledKey="locked"
          grouping={EMPLOYERS}
          noDataMessage={localize('site.hours.noHours')}
          tableTotalsLabel=""
          isFirstColumnFreeze={!isNarrow}
          tableClasses="site-hours"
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

interface NothingFoundProps {
  text: string;
  /** Turns the filter off. Given if only the filter hides what the user searches for. */
  onSearchEveryone?: () => void;
}

const NothingFound = ({ text, onSearchEveryone }: NothingFoundProps) => (
  <Card>
    <EmptyNotice
      illustration="magnifying-glass"
      title={localize('site.hours.nothing', { text })}
      buttons={onSearchEveryone && <SearchEveryoneButton onClick={onSearchEveryone} />}
    >
      {localize(`site.hours.${onSearchEveryone ? 'onlyMissingSearched' : 'tryPart'}`)}
    </EmptyNotice>
  </Card>
);

/** A click removes the button, and the focus moves on to the filter that was turned off. */
const SearchEveryoneButton = ({ onClick }: { onClick: () => void }) => (
  <StyledButton
    label={localize('site.hours.searchEveryone')}
    buttonRef={usePassFocusOn<HTMLButtonElement>(findFilter)}
    onClick={onClick}
  />
);

const findFilter = () =>
  document.querySelector<HTMLElement>('.site-list-search input[type="checkbox"]');

/** Shows in a dialog why something couldn't be loaded. */
const tellFailure = (failure: unknown) => siteService.refuse(explainFailure(failure).join(' '));

interface DaySaving {
  save: Save<TeamHours>;
  /** Receives a text about what was saved. */
  onSaved: (text: string) => void;
}

/** Opens a popup to correct an employee's day. The team's hours load again once the day is saved. */
async function openDay(person: TeamRow, date: string, { save, onSaved }: DaySaving) {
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
          saving.then((timesheet) => onSaved(describeDay(person, date, timesheet))).catch(() => {});
          return saving;
        }}
      />
    ),
  });
}

/** Names the saved times, since the row may have left the list of days without an end. */
function describeDay({ display_name }: TeamRow, date: string, { days = [] }: Partial<Timesheet>) {
  const { start = null, end = null } = days.find((day) => day.date === date) ?? {};
  return localize('site.hours.saved', {
    name: display_name,
    day: formatShortDay(date),
    start: formatClock(start),
    end: formatClock(end),
  });
}

function describeApproval(count: number, { employers }: TeamHours) {
  const missing = countMissingEnds(employers);
  const done = localize('site.hours.done', { count });
  return missing ? `${done} ${localize('site.hours.stillMissing', { count: missing })}` : done;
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
  /** The keys of the rows that are open. */
  opened: readonly string[];
}

/** Filters and sorts the rows. Employers without rows are hidden only if the rows are filtered. */
function findRows(employers: TeamEmployer[], { q, sort, isOnlyMissing, opened }: RowsQuery) {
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
        .sort((a, b) => (isDescending ? -compare(a, b) : compare(a, b)))
        // The other rows stay the same objects, so that they aren't rendered again.
        .map((row): HoursRow => (opened.includes(row.key) ? { ...row, isOpen: true } : row)),
    }))
    .filter(({ rows }) => rows.length > 0 || !(q || isOnlyMissing));
}
