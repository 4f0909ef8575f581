import { BaseService } from '../../core/http/BaseService';

interface VisitsRequest {
  /** The recently visited pages, by category. `params` identify the pages to the service. */
  records: { type: string; params: unknown[] }[];
}

export interface VisitedItems {
  /** The category of the recently visited pages, such as "reports". */
  type: string;
  /** The service's data about each visited page, from which its link is rendered. */
  data: unknown[];
}

/** Loads the names and links of recently visited pages. */
class RecentlyVisitedServiceClass extends BaseService {
  loadLinkData(recentlyVisitedId: string, body: VisitsRequest) {
    const path = `/ui/recently-visited/${encodeURIComponent(recentlyVisitedId)}`;
    // Recently visited pages load without a click by the user, so no dialog shows errors.
    const options = { isReturnErrors: true, canShowOfflineModal: false, isRead: true };
    return this.post<{ items?: VisitedItems[] }>(path, body, undefined, options);
  }
}

export const RecentlyVisitedService = new RecentlyVisitedServiceClass();
