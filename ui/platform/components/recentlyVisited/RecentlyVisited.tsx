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
  /** Blocks of one name share their visits. */
  workspaceName: string;
  /** What the service knows the block by. */
  recentlyVisitedId: string;
  categoryConfig: CategoryConfig;
  /** The id of the category to which a visit of that route belongs, if any. */
  onTrackLeavePage: (path: string) => string | undefined | null | false;
  /** What the service knows a visited page by. */
  onParseId: (categoryId: string, visit: Visit) => unknown;
}

/** Leads back to the pages that somebody has opened from here last. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: these say which visits are shown.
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

/** Calls the handler for each page that is opened from this one, which is gone by then. */
function useVisits(handler: () => Promise<void>) {
  // Its end comes at once, not when the next page has already been told of.
  useLayoutEffect(() => {
    let isGone = false;
    const handleRoute = () => {
      if (isGone) Router.removeRouteChange(handleRoute);
      // The next page doesn't depend on it.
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
