import { BaseService } from '../../core/http/BaseService';

interface VisitsRequest {
  /** An entry for each category, with what the service knows its pages by. */
  records: { type: string; params: unknown[] }[];
}

export interface VisitedItems {
  /** The category. */
  type: string;
  /** What is shown of each page. */
  data: unknown[];
}

/** Names and links for the pages that somebody has opened last. */
class RecentlyVisitedServiceClass extends BaseService {
  loadLinkData(recentlyVisitedId: string, body: VisitsRequest) {
    const path = `/ui/recently-visited/${encodeURIComponent(recentlyVisitedId)}`;
    // Nobody has asked for it with a click, so that no dialog tells of a failure.
    const options = { isReturnErrors: true, canShowOfflineModal: false, isRead: true };
    return this.post<{ items?: VisitedItems[] }>(path, body, undefined, options);
  }
}

export const RecentlyVisitedService = new RecentlyVisitedServiceClass();
