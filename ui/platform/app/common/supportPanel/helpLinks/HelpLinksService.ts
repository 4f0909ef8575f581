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

/** The delay before the help search runs again if the service can't be reached, in ms. */
const RECONNECT_DELAY = 1000;

/** The state of the help search, which stays while the support panel is closed or shows another tab. */
export class HelpLinksServiceClass {
  readonly categories = new ObservableValue<readonly HelpCategory[]>([]);
  /** The ids of the selected help categories. Selecting none finds the same as selecting all. */
  readonly selectedCategories = new ObservableValue<ReadonlySet<string>>(new Set());
  /** The text in the field of the help search, which may not have been searched for yet. */
  readonly searchString = new ObservableValue('');
  readonly sortBy = new ObservableValue<HelpSort>('SCORE');
  readonly sortOrder = new ObservableValue<SortOrder>('desc');
  readonly isLoading = new ObservableValue(true);
  readonly items = new ObservableValue<readonly HelpLinkItem[]>([]);
  readonly itemsTotal = new ObservableValue(0);
  readonly searchUid = new ObservableValue<string | undefined>(undefined);
  /** Why the latest search in the help has failed. */
  readonly failure = new ObservableValue<unknown>(undefined);
  pageSize = 0;
  isInit = false;

  private readonly newest = newestOnly();
  /** The parameters of the latest search, which also apply when more results are loaded. */
  private itemsParams: HelpSearch = {};
  private isReconnecting = false;
  private reconnectTimeout?: ReturnType<typeof setTimeout>;

  /** Called when the help tab is first shown, since its height determines how many results are loaded. */
  init({ pageSize }: { pageSize: number }) {
    if (this.isInit) return;
    this.isInit = true;
    this.pageSize = pageSize;
    this.categories.next(HELP_CATEGORIES);
    const ids = HELP_CATEGORIES.map(({ id }) => id);
    this.selectedCategories.next(new Set(hasNewPanelLook() ? [] : ids));
    // Several changes at once cause a single search.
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

  /** When the help tab is shown again, repeats a failed search and, on a new page, one without text. */
  resume() {
    const isOtherPage = this.itemsParams.routeUrl !== (CurrentPageTracker.getPage() ?? '');
    const isOutdated = isOtherPage && !this.searchString.value;
    if (this.isInit && (isOutdated || this.failure.value)) this.handleUserRefreshItems();
  }

  /** Searches for the text in the search field. */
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

  /** Loads the next page of search results, and appends it to the list. */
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

  /** Removes the last page of search results from the list. */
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

  /** Reports to the service which result the user has clicked. */
  clickLink(item: HelpLinkItem, index: number) {
    HelpLinksApiService.click({
      ...item,
      position: index + 1,
      searchUid: this.searchUid.value,
    });
  }

  /** Repeats a failed search after a delay, but only while the help tab is open. */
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
