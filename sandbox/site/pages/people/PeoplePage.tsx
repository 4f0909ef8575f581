import { localize } from '@tovu/i18n';
import { RealTimeSearchInput } from '../../../../ui/platform/components/formControls/search/RealTimeSearchInput';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { findPeople, PAGE_SIZE, type PeopleQuery } from '../../data/people';
import { LoadFailure } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
import { Pager } from '../../parts/Pager';
import { Skeleton } from '../../parts/Skeleton';
import { SortableHead } from '../../parts/SortableHead';
import { useFound } from '../../parts/useFound';
import { useListQuery } from '../../parts/useListQuery';
import { useStickyHead } from '../../parts/useStickyHead';
import { PersonRow } from './PersonRow';
import '../../parts/table.css';
import './PeoplePage.css';
import './texts';

const COLUMNS = [
  { column: 'display_name' },
  { column: 'employee_id', className: 'm-wide' },
  { column: 'ein', className: 'm-wide' },
  { column: 'hired_on', className: 'm-wide' },
];

/** Everybody who works for the company. */
export function PeoplePage() {
  const [query, change] = useListQuery({ sort: 'display_name' });
  const { result, isLoading, error, retry } = useFound(findPeople, query);
  return (
    <>
      <PageHead title={localize('site.people.title')}>
        <div className="site-people__search">
          <RealTimeSearchInput
            placeholder={localize('site.people.search')}
            ariaLabel={localize('site.people.search')}
            modifiers="m-no-max-width"
            value={query.q}
            onSearch={(q) => change({ q })}
          />
        </div>
      </PageHead>
      {error !== undefined && <LoadFailure error={error} onRetry={retry} />}
      {!result && isLoading && <Skeleton lines={12} />}
      {result && result.total === 0 && (
        <EmptyNotice illustration="magnifying-glass">
          {localize('site.people.nobody', { text: query.q })}
        </EmptyNotice>
      )}
      {result && result.total > 0 && (
        <div className={classNames('site-people', isLoading && 'm-loading')}>
          <PeopleTable {...{ result, query, change }} />
          <Pager
            page={query.page}
            size={PAGE_SIZE}
            total={result.total}
            onChange={(page) => change({ page })}
          />
        </div>
      )}
    </>
  );
}

interface PeopleTableProps {
  result: Awaited<ReturnType<typeof findPeople>>;
  query: PeopleQuery;
  change: (changes: Partial<PeopleQuery>) => void;
}

function PeopleTable({ result, query, change }: PeopleTableProps) {
  const table = useStickyHead();
  return (
    <table ref={table} className="site-table">
      <thead>
        <tr>
          {COLUMNS.map(({ column, className }) => (
            <SortableHead
              key={column}
              {...{ column, className }}
              label={localize(`site.people.columns.${column}`)}
              sort={query.sort}
              onSort={(sort) => change({ sort })}
            />
          ))}
          <th scope="col">
            <span className="u-visually-hidden">{localize('site.people.actions')}</span>
          </th>
        </tr>
      </thead>
      <tbody>
        {result.people.map((person) => (
          <PersonRow key={person.account_id} person={person} />
        ))}
      </tbody>
    </table>
  );
}
