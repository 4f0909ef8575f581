import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { debounce } from '../../../../core/async/functionUtils';
import { newestOnly } from '../../../../core/async/newestOnly';
import { ObservableValue } from '../../../../core/collections/ObservableValue';
import { HelpLinksApiService } from '../../../../services/supportPanel/HelpLinksApiService';
import type {
  HelpLinkItem,
  HelpSearch,
  HelpSort,
  SortOrder,
} from '../../../../services/supportPanel/HelpLinksMapper';
import { CurrentPageTracker } from '../CurrentPageTracker';
import { SupportPanelService } from '../SupportPanelService';
import { HELP_CATEGORIES, type HelpCategory } from './helpCategories';

/** How long after a failure an unreachable service is asked again, in ms. */
const RECONNECT_DELAY = 1000;

/** The search in the help, which lasts while its tab comes and goes. */
export class HelpLinksServiceClass {
  readonly categories = new ObservableValue<readonly HelpCategory[]>([]);
  /** Ids; none and all of them find the same. */
  readonly selectedCategories = new ObservableValue<ReadonlySet<string>>(new Set());
  /** What stands in the search box, searched for or not. */
  readonly searchString = new ObservableValue('');
  readonly sortBy = new ObservableValue<HelpSort>('SCORE');
  readonly sortOrder = new ObservableValue<SortOrder>('desc');
  readonly isLoading = new ObservableValue(true);
  readonly items = new ObservableValue<readonly HelpLinkItem[]>([]);
  readonly itemsTotal = new ObservableValue(0);
  readonly searchUid = new ObservableValue<string | undefined>(undefined);
  /** Why the last search has found nothing. */
  readonly failure = new ObservableValue<unknown>(undefined);
  pageSize = 0;
  isInit = false;

  private readonly newest = newestOnly();
  /** What the list was searched with; further pages are, too. */
  private itemsParams: HelpSearch = {};
  private isReconnecting = false;
  private reconnectTimeout?: ReturnType<typeof setTimeout>;

  /** Starts with the first showing, which knows how many results fill the list. */
  init({ pageSize }: { pageSize: number }) {
    if (this.isInit) return;
    this.isInit = true;
    this.pageSize = pageSize;
    this.categories.next(HELP_CATEGORIES);
    const ids = HELP_CATEGORIES.map(({ id }) => id);
    this.selectedCategories.next(new Set(hasNewPanelLook() ? [] : ids));
    // What changes together gives one search.
    const refresh = debounce(this.handleUserRefreshItems, 0);
    CurrentPageTracker.subscribe(() => {
      if (
        SupportPanelService.isHelpLinksOpen() &&
        !this.isReconnecting &&
        !this.searchString.value
      ) {
        refresh();
      }
    });
    this.sortBy.subscribe(() => refresh());
    this.sortOrder.subscribe(() => refresh());
    this.selectedCategories.subscribe(() => refresh());
  }

  /** The tab is in sight again: what it shows may be another page's help, or a failure. */
  resume() {
    const isOtherPage = this.itemsParams.routeUrl !== (CurrentPageTracker.getPage() ?? '');
    const isOutdated = isOtherPage && !this.searchString.value;
    if (this.isInit && (isOutdated || this.failure.value)) this.handleUserRefreshItems();
  }

  /** Searches for what stands in the box. */
  readonly handleUserRefreshItems = () => {
    this.stopReconnection();
    return this.refreshItems();
  };

  refreshItems() {
    this.items.next([]);
    this.itemsTotal.next(0);
    this.itemsParams = {
      searchString: this.searchString.value,
      sortBy: this.sortBy.value,
      sortOrder: this.sortOrder.value,
      categories: [...this.selectedCategories.value],
      routeUrl: CurrentPageTracker.getPage() ?? '',
    };
    return this.loadMoreItems();
  }

  /** Adds the next page to the list. */
  readonly loadMoreItems = async () => {
    const items = this.items.value;
    if (!this.isReconnecting) {
      this.isLoading.next(true);
      this.failure.next(undefined);
    }
    try {
      const search = { ...this.itemsParams, size: this.pageSize, offset: items.length };
      const found = await this.newest(HelpLinksApiService.search(search));
      if (!found) return;
      const { answer } = found;
      if (answer) {
        this.itemsTotal.next(answer.total);
        this.items.next([...items, ...answer.items]);
        this.searchUid.next(answer.searchUid);
      }
      this.failure.next(undefined);
      this.stopReconnection();
    } catch (error) {
      console.error(error);
      this.failure.next(error);
      if (!items.length && isConnectionLost(error)) this.reconnect();
      else this.stopReconnection();
    }
    this.isLoading.next(false);
  };

  /** Takes the last page out of the list. */
  readonly showLessItems = () => {
    const { length } = this.items.value;
    const isComplete = length === this.itemsTotal.value;
    const lastPage = (isComplete && length % this.pageSize) || this.pageSize;
    this.items.next(this.items.value.slice(0, -lastPage));
  };

  readonly handleSearchInputChange = (text: string) => this.searchString.next(text);
  readonly setSortBy = (sortBy: HelpSort) => this.sortBy.next(sortBy);
  readonly toggleSortOrder = () =>
    this.sortOrder.next(this.sortOrder.value === 'asc' ? 'desc' : 'asc');
  readonly setSelectedCategories = (ids: ReadonlySet<string>) => this.selectedCategories.next(ids);

  /** Tells the service which of its results has helped. */
  clickLink(item: HelpLinkItem, index: number) {
    HelpLinksApiService.click({
      ...item,
      position: index + 1,
      searchUid: this.searchUid.value,
    });
  }

  /** Asks again by itself, but only while somebody is waiting for it. */
  private reconnect() {
    this.isReconnecting = true;
    this.reconnectTimeout = setTimeout(() => {
      if (SupportPanelService.isHelpLinksOpen()) this.refreshItems();
      else this.stopReconnection();
    }, RECONNECT_DELAY);
  }

  private stopReconnection() {
    this.isReconnecting = false;
    clearTimeout(this.reconnectTimeout);
  }
}

const isConnectionLost = (error: unknown) =>
  typeof error === 'object' && error !== null && 'status' in error && error.status === 0;

export const HelpLinksService = new HelpLinksServiceClass();
