/*
 * Lists the cost centers of one tree, narrowed by a search text and a saved list. The query from
 * useListQuery drives everything: tabs, search field and list selection only call `change`, and
 * useFound runs `find` with the resulting query. Its outcome decides whether the content shows
 * waiting bars, a failure, an empty notice or a page of names. Creating or editing a saved list
 * calls `retry`, so the results are looked up again.
 */
import { localize } from '@tovu/i18n';
import { CostCenterListSelect } from '../../../../ui/platform/app/common/popups/costCenters/lists/CostCenterListSelect';
import { CreateCostCenterListPopup } from '../../../../ui/platform/app/common/popups/costCenters/lists/CreateCostCenterListPopup';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { CrudPageCategories } from '../../../../ui/platform/components/tabs/CrudPageCategories';
import { findCostCenters } from '../../data/costCenters';
import { Card } from '../../parts/Card';
import { ListSearch } from '../../parts/ListSearch';
import { LoadFailure } from '../../parts/Loaded';
import { PagedFrame } from '../../parts/PagedFrame';
import { useFound } from '../../parts/useFound';
import { useListQuery } from '../../parts/useListQuery';
import { Bar, Waiting } from '../../parts/Waiting';
import { COST_CENTER_TREES } from './costCenterTrees';
import './CostCentersPage.css';
import '../../../../ui/platform/app/common/popups/costCenters/texts';
import '../../../../ui/platform/components/formControls/texts';
import './texts';

/** The cost centers on which hours are booked, from a few places to thousands of projects. */
export function CostCentersPage() {
  // Only `tree` and `list` get their defaults here; the search text and the paging values are part
  // of the query that the hook returns.
  const [query, change, getPages] = useListQuery({ tree: 'location', list: '' });
  const { tree, list, q } = query;
  // An unknown tree name gives -1 from indexOf, which is raised to 0, the locations. A known one
  // keeps its position: `project` gives 2.
  const index = Math.max(0, COST_CENTER_TREES.indexOf(tree));
  const { result, error, retry } = useFound(find, query);
  // A new list is selected as soon as it has been created. Its id is turned into a string because
  // the query holds `list` as text.
  const createList = () =>
    ViewPopupService.showPopup({
      id: 'create_cost_center_list_popup',
      componentElement: (
        <CreateCostCenterListPopup
          ccIndex={index}
          canEdit
          onRefreshList={retry}
          onCreated={(id) => change({ list: String(id) })}
        />
      ),
    });
  // Changing the tree also clears the list and the search text, which were chosen for the previous
  // tree, and the key on the list selection makes React mount a new one for the new index. The
  // bars appear only while there is neither a result nor an error. With a total of 0, the notice
  // depends on the search text: with one it says that nothing matches, without one that there are
  // no cost centers.
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.costCenters.title')} />
      <PageLayout.SubHeader>
        <CrudPageCategories
          selectedCategoryId={tree}
          onCategoryChange={(id) => change({ tree: String(id), list: '', q: '' })}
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
        >
          <div className="site-cost-centers__list">
            <CostCenterListSelect
              key={tree}
              index={index}
              displayName={localize('site.costCenters.list')}
              listId={list}
              permissions={{ canView: true, canAdd: true, canEdit: true }}
              onListsChange={retry}
              onChange={({ listId = '' }) => change({ list: String(listId) })}
            />
          </div>
          <StyledButton label={localize('core.addList')} onClick={createList} />
        </ListSearch>
        {!result && error === undefined && (
          <Waiting>
            <ul className="site-cost-centers">
              {[140, 96, 120, 88, 140, 96, 120].map((width, index) => (
                <li key={index}>
                  <Bar width={width} />
                </li>
              ))}
            </ul>
          </Waiting>
        )}
        {error !== undefined && <LoadFailure error={error} onRetry={retry} />}
        {result?.total === 0 && (
          <Card>
            <EmptyNotice
              illustration={q ? 'magnifying-glass' : 'empty'}
              title={localize(q ? 'site.costCenters.notFound' : 'site.costCenters.nothing', {
                text: q,
              })}
            />
          </Card>
        )}
        {result && result.total > 0 && (
          <PagedFrame pages={getPages(result.total)}>
            <ul className="site-cost-centers">
              {result.costCenters.map(({ id, display_name }) => (
                <li key={id}>{display_name}</li>
              ))}
            </ul>
          </PagedFrame>
        )}
      </PageLayout.Content>
    </PageLayout>
  );
}

/**
 * What `find` needs from the page's query. `rows` is the number of entries on a page, and `tree`
 * is a name that still has to be turned into an index.
 */
interface CostCenterQuery {
  tree: string;
  list: string;
  q: string;
  page: number;
  rows: number;
}

/**
 * Translates the page's query for the data function: the tree's name becomes its index, with 0 for
 * unknown names, and `rows` is renamed to `size`. So `{ tree: 'department', rows: 50 }` asks for
 * index 1 with size 50, while list, search text and page pass through unchanged. As it is defined
 * outside the component, it remains the same function on each render.
 */
const find = ({ tree, rows, ...query }: CostCenterQuery) =>
  findCostCenters(Math.max(0, COST_CENTER_TREES.indexOf(tree)), { ...query, size: rows });
