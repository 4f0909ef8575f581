import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { RealTimeSearchInput } from '../../../../ui/platform/components/formControls/search/RealTimeSearchInput';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Pagination } from '../../../../ui/platform/components/pagination/Pagination';
import { ShareButton } from '../../../../ui/platform/components/share/ShareButton';
import { Table } from '../../../../ui/platform/components/table/Table';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { findPeople } from '../../data/people';
import { LoadFailure } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { openSitePage } from '../../parts/SitePageLink';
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
  const title = localize('site.people.title');
  const buttons = [
    <StyledButton
      key="add"
      primary
      label={localize('site.people.add')}
      onClick={() => openSitePage('team/people/newEmployee')}
    />,
    <StyledButton
      key="share"
      label={localize('site.people.share')}
      iconClasses="icon-share"
      // The address holds what was searched for.
      onClick={() => ShareButton.openSharePopup([{ link: location.href, qrTitle: title }])()}
    />,
  ];
  return (
    <PageLayout>
      <PageLayout.Header title={title}>
        <PageLayout.Header.HeaderActions buttons={buttons} />
      </PageLayout.Header>
      <PageLayout.Content>
        <div className="site-people__search">
          <RealTimeSearchInput
            placeholder={localize('site.people.search')}
            ariaLabel={localize('site.people.search')}
            modifiers="m-no-max-width"
            value={query.q}
            onSearch={(q) => change({ q })}
          />
        </div>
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
      </PageLayout.Content>
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions buttons={buttons} />
      </PageLayout.Footer>
    </PageLayout>
  );
}
