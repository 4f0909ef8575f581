import { useEffect, useLayoutEffect, useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { Router } from '../../core/router/Router';
import {
  RecentlyVisitedService,
  type VisitedItems,
} from '../../services/recentlyVisited/RecentlyVisitedService';
import {
  RecentlyVisitedStore,
  type Visit,
  type VisitedCategory,
} from '../../services/recentlyVisited/RecentlyVisitedStore';
import { type CategoryConfig, RecentlyVisitedInner } from './RecentlyVisitedInner';

interface RecentlyVisitedProps {
  /** `RecentlyVisited` elements with the same workspace name share the list of visited pages. */
  workspaceName: string;
  /** Identifies the list of visited pages in requests. */
  recentlyVisitedId: string;
  categoryConfig: CategoryConfig;
  /** Returns the id of the category to which a visited page belongs, if any. */
  onTrackLeavePage: (path: string) => string | undefined | null | false;
  /** Returns what identifies a visited page in requests. */
  onParseId: (categoryId: string, visit: Visit) => unknown;
}

/** Links to the pages that the user has last opened from the current page. */
export function RecentlyVisited({
  workspaceName,
  recentlyVisitedId,
  categoryConfig,
  onTrackLeavePage,
  onParseId,
}: RecentlyVisitedProps) {
  const [items, setItems] = useState<readonly VisitedItems[]>([]);
  const [newest] = useState(newestOnly);

  const describe = async (categories: readonly VisitedCategory[]) => {
    if (!categories.length) return [];
    const records = categories.map((category) => ({
      type: category.id,
      params: category.items.map((visit) => onParseId(category.id, visit)),
    }));
    const answer = await RecentlyVisitedService.loadLinkData(recentlyVisitedId, { records });
    return answer?.items ?? [];
  };
  const load = useEvent(async () => {
    const { categories } = categoryConfig;
    try {
      const found = await newest(
        RecentlyVisitedStore.getRecentlyVisited(workspaceName, categories).then((visited) =>
          describe(visited.categories),
        ),
      );
      if (found) setItems(found.answer);
    } catch (error) {
      console.error('loading error', getResponseText(error));
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the visits depend on the workspace and the categories.
  useEffect(() => {
    load();
    return newest.cancel;
  }, [workspaceName, categoryConfig, load, newest]);

  const recordVisit = useEvent(async () => {
    const url = Router.getFullPath();
    const categoryId = onTrackLeavePage(url);
    if (!categoryId) return;
    await RecentlyVisitedStore.updateRecentlyVisited(workspaceName, categoryId, { url });
  });
  useVisits(recordVisit);

  return <RecentlyVisitedInner items={items} categoryConfig={categoryConfig} />;
}

/** Calls the handler for each page that is opened from the current page, which is then unmounted. */
function useVisits(handler: () => Promise<void>) {
  // A layout effect, since its cleanup must run before the next route change.
  useLayoutEffect(() => {
    let isGone = false;
    const handleRoute = () => {
      if (isGone) Router.removeRouteChange(handleRoute);
      // The next page opens even if the visit can't be stored.
      handler().catch((error) => console.warn('The visit is lost.', error));
    };
    Router.routeChange(handleRoute);
    return () => {
      isGone = true;
    };
  }, [handler]);
}

const getResponseText = (error: unknown) =>
  (error as { responseText?: string } | undefined)?.responseText ?? error;
