import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { RealTimeSearchInput } from '../../../../ui/platform/components/formControls/search/RealTimeSearchInput';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { Table } from '../../../../ui/platform/components/table/Table';
import { containsIgnoreCase } from '../../../../ui/platform/core/text/stringUtils';
import {
  approveHours,
  loadTeamHours,
  type TeamEmployer,
  type TeamHours,
  type TeamRow,
} from '../../data/teamHours';
import { formatPeriod, getToday } from '../../parts/formats';
import { Arriving } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { PageHead } from '../../parts/PageHead';
import { fromSorting, toSorting } from '../../parts/sorting';
import { useListQuery } from '../../parts/useListQuery';
import { useSaving } from '../../parts/useSaving';
import { type Save, useStored } from '../../parts/useStored';
import { getHoursColumns } from './hoursColumns';
import './HoursPage.css';
import './texts';

/** What the team has worked in its last pay period, to be approved. */
export function HoursPage() {
  const stored = useStored(loadTeamHours);
  return (
    <>
      {!stored.data && <HoursHead isDisabled />}
      <Arriving stored={stored} skeleton={<LoadingHours />}>
        {(hours, save) => <Hours hours={hours} save={save} />}
      </Arriving>
    </>
  );
}

interface HoursHeadProps {
  /** Until there are hours. */
  isDisabled?: boolean;
  period?: string;
  search?: string;
  onSearch?: (text: string) => void;
  /** How many rows are to be approved. */
  count?: number;
  isSaving?: boolean;
  onApprove?: () => void;
}

const HoursHead = ({
  isDisabled,
  period = '\u00a0',
  search,
  onSearch,
  count = 0,
  isSaving,
  onApprove,
}: HoursHeadProps) => (
  <PageHead title={localize('site.hours.title')} subtitle={period}>
    <div className="site-hours__search">
      <RealTimeSearchInput
        placeholder={localize('site.hours.search')}
        ariaLabel={localize('site.hours.search')}
        modifiers="m-no-max-width"
        disabled={isDisabled}
        value={search}
        onSearch={onSearch}
      />
    </div>
    {/* The service says that nothing is chosen. Disabled, the button would lose the focus after use. */}
    <StyledButton
      primary
      label={localize(`site.hours.approve.${count ? 'some' : 'none'}`, { count })}
      disabled={isDisabled}
      aria-busy={isSaving}
      onClick={onApprove}
    />
  </PageHead>
);

/** The frame of the table, with as many days as the period will have. */
function LoadingHours() {
  const [columns] = useState(() => {
    const to = Temporal.PlainDate.from(getToday());
    return getHoursColumns({ from: to.subtract({ days: 27 }).toString(), to: to.toString() });
  });
  return <LoadingTable columns={columns} rows={20} isSelectableRows />;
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
  save: Save<TeamHours>;
}

function Hours({ hours: { from, to, employers }, save }: HoursProps) {
  const [selected, setSelected] = useState<unknown[]>([]);
  const [{ q, sort }, change] = useListQuery({ sort: 'display_name' });
  const columns = useMemo(() => getHoursColumns({ from, to }), [from, to]);
  const found = useMemo(() => findRows(employers, q, sort), [employers, q, sort]);
  const open = useMemo(() => listOpenRows(employers, selected), [employers, selected]);
  const [isSaving, approve] = useSaving(() => save(approveHours(open)));
  return (
    <>
      <HoursHead
        period={formatPeriod(from, to)}
        search={q}
        onSearch={(text) => change({ q: text })}
        count={open.length}
        isSaving={isSaving}
        onApprove={approve}
      />
      {found.length === 0 ? (
        <EmptyNotice illustration="magnifying-glass">
          {localize('site.hours.nothing', { text: q })}
        </EmptyNotice>
      ) : (
        <Table
          columns={columns}
          data={found}
          rowKey="key"
          rowDisabledKey="approved"
          grouping={EMPLOYERS}
          noDataMessage={localize('site.hours.noHours')}
          tableTotalsLabel=""
          isFirstColumnFreeze
          isSelectableRows
          selectedRows={open}
          onRowSelectionChange={setSelected}
          sorting={toSorting(sort)}
          onSortChange={(sorting) => change({ sort: fromSorting(sorting) ?? 'display_name' })}
        />
      )}
    </>
  );
}

/** Those of the chosen rows that aren't approved yet. */
function listOpenRows(employers: TeamEmployer[], chosen: unknown[]) {
  const approved = new Set<unknown>(
    employers.flatMap(({ rows }) => rows.filter((row) => row.approved).map(({ key }) => key)),
  );
  return chosen.filter((key) => !approved.has(key));
}

/** Employers without any row stay, unless somebody searches. */
function findRows(employers: TeamEmployer[], q: string, sort: string): TeamEmployer[] {
  const isFound = ({ display_name, job, department }: TeamRow) =>
    containsIgnoreCase(`${display_name} ${job} ${department ?? ''}`, q);
  const [{ name, isDescending } = { name: sort }] = toSorting(sort);
  const compare = (a: TeamRow, b: TeamRow) =>
    name === 'total_minutes'
      ? a.total_minutes - b.total_minutes
      : a.display_name.localeCompare(b.display_name);
  return employers
    .map((employer) => ({
      ...employer,
      rows: employer.rows
        .filter(isFound)
        .sort((a, b) => (isDescending ? -compare(a, b) : compare(a, b))),
    }))
    .filter(({ rows }) => rows.length > 0 || !q);
}
