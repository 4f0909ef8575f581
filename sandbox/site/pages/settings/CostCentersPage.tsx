import { localize } from '@tovu/i18n';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Pagination } from '../../../../ui/platform/components/pagination/Pagination';
import { CrudPageCategories } from '../../../../ui/platform/components/tabs/CrudPageCategories';
import { findCostCenters } from '../../data/costCenters';
import { ListSearch } from '../../parts/ListSearch';
import { LoadFailure } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import { useFound } from '../../parts/useFound';
import { useListQuery } from '../../parts/useListQuery';
import { COST_CENTER_TREES } from './costCenterTrees';
import './CostCentersPage.css';
import '../../../../ui/platform/components/formControls/texts';
import './texts';

/** What hours are booked on, from a handful of places to thousands of projects. */
export function CostCentersPage() {
  const [query, change, getPages] = useListQuery({ tree: 'location' });
  const { tree, q } = query;
  const { result, error, retry } = useFound(find, query);
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.costCenters.title')} />
      <PageLayout.SubHeader>
        <CrudPageCategories
          selectedCategoryId={tree}
          onCategoryChange={(id) => change({ tree: String(id), q: '' })}
        >
          {COST_CENTER_TREES.map((id) => (
            <CrudPageCategories.Category
              key={id}
              id={id}
              title={localize(`site.costCenters.trees.${id}`)}
            />
          ))}
        </CrudPageCategories>
      </PageLayout.SubHeader>
      <PageLayout.Content>
        <ListSearch
          label={localize('core.search')}
          value={q}
          onSearch={(text) => change({ q: text })}
        />
        {!result && error === undefined && <Skeleton lines={10} />}
        {error !== undefined && <LoadFailure error={error} onRetry={retry} />}
        {result?.total === 0 && (
          <EmptyNotice illustration={q ? 'magnifying-glass' : 'empty'}>
            {localize(q ? 'site.costCenters.notFound' : 'site.costCenters.nothing', { text: q })}
          </EmptyNotice>
        )}
        {result && result.total > 0 && (
          <>
            <ul className="site-cost-centers">
              {result.costCenters.map(({ id, display_name }) => (
                <li key={id}>{display_name}</li>
              ))}
            </ul>
            <Pagination {...getPages(result.total)} />
          </>
        )}
      </PageLayout.Content>
    </PageLayout>
  );
}

const find = ({ tree, q, page, rows }: { tree: string; q: string; page: number; rows: number }) =>
  findCostCenters(Math.max(0, COST_CENTER_TREES.indexOf(tree)), { q, page, size: rows });
