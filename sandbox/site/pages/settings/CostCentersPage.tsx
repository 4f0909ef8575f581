import { localize } from '@tovu/i18n';
import { ButtonsTabs } from '../../../../ui/platform/components/display/ButtonsTabs';
import { RealTimeSearchInput } from '../../../../ui/platform/components/formControls/search/RealTimeSearchInput';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { Pagination } from '../../../../ui/platform/components/pagination/Pagination';
import { findCostCenters } from '../../data/costCenters';
import { LoadFailure } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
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
    <>
      <PageHead
        title={localize('site.costCenters.title')}
        subtitle={localize('site.costCenters.subtitle')}
      />
      <div className="site-cost-centers__tools">
        <div className="site-cost-centers__trees">
          <ButtonsTabs selectedTab={tree} onTabChange={(id) => change({ tree: id, q: '' })}>
            {COST_CENTER_TREES.map((id) => (
              <ButtonsTabs.Tab key={id} id={id}>
                {localize(`site.costCenters.trees.${id}`)}
              </ButtonsTabs.Tab>
            ))}
          </ButtonsTabs>
        </div>
        <div className="site-cost-centers__search">
          <RealTimeSearchInput
            placeholder={localize('core.search')}
            value={q}
            onSearch={(text) => change({ q: text })}
          />
        </div>
      </div>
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
    </>
  );
}

const find = ({ tree, q, page, rows }: { tree: string; q: string; page: number; rows: number }) =>
  findCostCenters(Math.max(0, COST_CENTER_TREES.indexOf(tree)), { q, page, size: rows });
