import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { RealTimeSearchInput } from '../../../../ui/platform/components/formControls/search/RealTimeSearchInput';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { Pagination } from '../../../../ui/platform/components/pagination/Pagination';
import { Table } from '../../../../ui/platform/components/table/Table';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { findPeople } from '../../data/people';
import { LoadFailure } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { PageHead } from '../../parts/PageHead';
import { fromSorting, toSorting } from '../../parts/sorting';
import { useFound } from '../../parts/useFound';
import { useListQuery } from '../../parts/useListQuery';
import { getPeopleColumns } from './peopleColumns';
import './PeoplePage.css';
import './texts';

/** Everybody who works for the company. */
export function PeoplePage() {
  const [query, change, getPages] = useListQuery({ sort: 'display_name' });
  const { result, isLoading, error, retry } = useFound(findPeople, query);
  const [columns] = useState(getPeopleColumns);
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
      {!result && isLoading && <LoadingTable columns={columns} rows={query.rows} hasPictures />}
      {result && result.total === 0 && (
        <EmptyNotice illustration="magnifying-glass">
          {localize('site.people.nobody', { text: query.q })}
        </EmptyNotice>
      )}
      {result && result.total > 0 && (
        <div className={classNames('site-people', isLoading && 'm-loading')}>
          <Table
            columns={columns}
            data={result.people}
            rowKey="account_id"
            sorting={toSorting(query.sort)}
            onSortChange={(sorting) => change({ sort: fromSorting(sorting) ?? 'display_name' })}
          />
          <Pagination {...getPages(result.total)} />
        </div>
      )}
    </>
  );
}
