import { localize } from '@tovu/i18n';
import { type ComponentType, memo } from 'react';
import type { VisitedItems } from '../../services/recentlyVisited/RecentlyVisitedService';
import type { CategoryDescription } from '../../services/recentlyVisited/RecentlyVisitedStore';
import { NoData } from '../display/NoData';
import { ShowMoreGroup } from '../display/ShowMoreGroup';
import { RECENTLY_VISITED_INITIAL_ITEMS } from '../LibraryConstants';
import { Section } from '../layout/Section';
import '../wrappers/texts';
import './RecentlyVisited.css';

interface VisitedLinkProps<Data> {
  /** The id of the category to which the visited page belongs. */
  type: string;
  /** The service's data about a recently visited page, from which the link to this page is rendered. */
  data: Data;
}

export interface CategoryConfig {
  categories: readonly CategoryDescription[];
  /** Renders the link to a recently visited page. */
  // biome-ignore lint/suspicious/noExplicitAny: only the link knows the type of the service's data.
  component: ComponentType<VisitedLinkProps<any>>;
}

interface RecentlyVisitedInnerProps {
  items: readonly VisitedItems[];
  categoryConfig: CategoryConfig;
}

/** Links to recently visited pages: a list for each category, beginning with the latest page. */
export const RecentlyVisitedInner = memo(function RecentlyVisitedInner({
  items,
  categoryConfig: { categories, component: VisitedLink },
}: RecentlyVisitedInnerProps) {
  const shown = items.flatMap(({ type, data }) => {
    const category = categories.find(({ id }) => id === type);
    // Leaves out a category without links, so that its title isn't shown either.
    return category && data?.length ? { type, data, label: category.label } : [];
  });
  if (!shown.length) return <NoData message={localize('core.noDataToDisplay')} />;

  const renderLinks = (type: string, data: readonly unknown[]) =>
    data.map((entry, index) => (
      <div key={`${type}:${index}`} className="l-recently-visited__link">
        <VisitedLink type={type} data={entry} />
      </div>
    ));
  return (
    <div className="l-recently-visited">
      {shown.map(({ type, data, label }) => (
        <Section key={type} title={label} isRecentlyVisited>
          <ShowMoreGroup
            itemsToShow={data}
            isShowMoreAlignedWithText
            prepareGroups={(entries) => ({
              initialGroup: renderLinks(type, entries.slice(0, RECENTLY_VISITED_INITIAL_ITEMS)),
              numberOfInitialItems: Math.min(entries.length, RECENTLY_VISITED_INITIAL_ITEMS),
              expandedGroup: renderLinks(type, entries),
              numberOfExpandedItems: entries.length,
            })}
          />
        </Section>
      ))}
    </div>
  );
});
