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
  /** The id of the category. */
  type: string;
  /** What the service says about the page. */
  data: Data;
}

export interface CategoryConfig {
  categories: readonly CategoryDescription[];
  /** Draws the link to one page. */
  // biome-ignore lint/suspicious/noExplicitAny: what the service sends is between it and the link.
  component: ComponentType<VisitedLinkProps<any>>;
}

interface RecentlyVisitedInnerProps {
  items: readonly VisitedItems[];
  categoryConfig: CategoryConfig;
}

/** A list of links for each category, which begins with the newest ones. */
export const RecentlyVisitedInner = memo(function RecentlyVisitedInner({
  items,
  categoryConfig: { categories, component: VisitedLink },
}: RecentlyVisitedInnerProps) {
  const shown = items.flatMap(({ type, data }) => {
    const category = categories.find(({ id }) => id === type);
    // A title with nothing below it says nothing.
    return category && data?.length ? { type, data, label: category.label } : [];
  });
  if (!shown.length) return <NoData message={localize('core.noDataToDisplay')} />;

  const drawLinks = (type: string, data: readonly unknown[]) =>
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
              initialGroup: drawLinks(type, entries.slice(0, RECENTLY_VISITED_INITIAL_ITEMS)),
              numberOfInitialItems: Math.min(entries.length, RECENTLY_VISITED_INITIAL_ITEMS),
              expandedGroup: drawLinks(type, entries),
              numberOfExpandedItems: entries.length,
            })}
          />
        </Section>
      ))}
    </div>
  );
});
