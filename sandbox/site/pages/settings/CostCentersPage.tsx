import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { NoData, RealTimeSearchInput } from '../../../../ui/platform/components';
import { ButtonsTabs } from '../../../../ui/platform/components/display/ButtonsTabs';
import { findCostCenters } from '../../data/costCenters';
import { LoadFailure, Skeleton } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
import { Pager } from '../../parts/Pager';
import { useFound } from '../../parts/useFound';
import '../../parts/table.css';
import './CostCentersPage.css';

const SIZE = 20;
const TREES = ['location', 'department', 'project', 'entity', 'grant'];

/** What hours are booked on, from a handful of places to thousands of projects. */
export function CostCentersPage() {
  const [tree, setTree] = useState('location');
  const [{ q, page }, setQuery] = useState({ q: '', page: 1 });
  const { result, hasFailed, retry } = useFound(find, { tree, q, page });
  return (
    <>
      <PageHead
        title={localize('site.costCenters.title')}
        subtitle={localize('site.costCenters.subtitle')}
      />
      <div className="site-cost-centers__tools">
        <ButtonsTabs
          selectedTab={tree}
          onTabChange={(id) => {
            setTree(id);
            setQuery({ q: '', page: 1 });
          }}
        >
          {TREES.map((id) => (
            <ButtonsTabs.Tab key={id} id={id}>
              {localize(`site.costCenters.trees.${id}`)}
            </ButtonsTabs.Tab>
          ))}
        </ButtonsTabs>
        <div className="site-cost-centers__search">
          <RealTimeSearchInput
            placeholder={localize('core.search')}
            value={q}
            onSearch={(text) => setQuery({ q: text, page: 1 })}
          />
        </div>
      </div>
      {!result && !hasFailed && <Skeleton lines={10} />}
      {hasFailed && <LoadFailure onRetry={retry} />}
      {result?.total === 0 && <NoData message={localize('site.costCenters.nothing')} />}
      {result && result.total > 0 && (
        <>
          <ul className="site-cost-centers">
            {result.costCenters.map(({ id, display_name }) => (
              <li key={id}>{display_name}</li>
            ))}
          </ul>
          <Pager
            {...{ page, size: SIZE, total: result.total }}
            onChange={(next) => setQuery({ q, page: next })}
          />
        </>
      )}
    </>
  );
}

const find = ({ tree, q, page }: { tree: string; q: string; page: number }) =>
  findCostCenters(TREES.indexOf(tree), { q, page, size: SIZE });
