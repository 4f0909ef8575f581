import { User } from '@tovu/runtime';
import { createTaskQueue } from '../../core/async/createTaskQueue';
import { StorageService } from '../../core/storage/StorageService';

/** How many visits are stored for each category of pages. */
const LIMIT = 6;

export interface Visit {
  /** The page's route, with its query. */
  url: string;
}

export interface VisitedCategory {
  id: string;
  label?: string;
  /** The visits to pages of this category, latest first. */
  items: Visit[];
}

export interface RecentlyVisitedRecord {
  categories: VisitedCategory[];
}

export type CategoryDescription = Pick<VisitedCategory, 'id' | 'label'>;

/** The recently visited pages on this device, in a record for each workspace and account. */
class RecentlyVisitedStoreClass {
  /** Runs one task after another, since each visit is added to the record that was stored before. */
  private readonly enqueue = createTaskQueue();

  initWorkspace(workspaceName: string, categories: readonly CategoryDescription[] = []) {
    return this.enqueue(() => create(toKey(workspaceName), categories));
  }

  getRecentlyVisited(workspaceName: string, categories?: readonly CategoryDescription[]) {
    const key = toKey(workspaceName);
    return this.enqueue(() => read(key, categories));
  }

  /** Adds the visit at the beginning of its category. The oldest visit beyond the limit is removed. */
  updateRecentlyVisited(workspaceName: string, categoryId: string, visit: Visit) {
    const key = toKey(workspaceName);
    return this.enqueue(async () => {
      const stored = await StorageService.getAsync<RecentlyVisitedRecord>(key);
      const record = addVisit(stored ?? { categories: [] }, categoryId, visit);
      // If a visited page can't be stored, it is missing in the list later. The user gets no message.
      await StorageService.setAsync(key, record).catch(() => {});
      return record;
    });
  }
}

export const RecentlyVisitedStore = new RecentlyVisitedStoreClass();

const toKey = (workspaceName: string) => `${workspaceName}:${User.account_id}`;

async function read(key: string, categories?: readonly CategoryDescription[]) {
  return (await StorageService.getAsync<RecentlyVisitedRecord>(key)) ?? create(key, categories);
}

async function create(key: string, categories: readonly CategoryDescription[] = []) {
  const record: RecentlyVisitedRecord = {
    categories: categories.map(({ id, label }) => ({ label, id, items: [] })),
  };
  await StorageService.setAsync(key, record);
  return record;
}

function addVisit(
  { categories }: RecentlyVisitedRecord,
  categoryId: string,
  visit: Visit,
): RecentlyVisitedRecord {
  const addTo = (category: VisitedCategory) => {
    const others = category.items.filter(({ url }) => url !== visit.url);
    return { ...category, items: [visit, ...others].slice(0, LIMIT) };
  };
  if (!categories.some(({ id }) => id === categoryId)) {
    return { categories: [addTo({ id: categoryId, items: [] }), ...categories] };
  }
  return {
    categories: categories.map((category) =>
      category.id === categoryId ? addTo(category) : category,
    ),
  };
}
