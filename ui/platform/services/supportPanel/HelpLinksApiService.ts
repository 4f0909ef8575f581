import { BaseService } from '../../core/http/BaseService';
import type { HelpSearchAnswer } from './HelpLinksMapper';
import { type HelpClick, HelpLinksMapper, type HelpSearch } from './HelpLinksMapper';

const client = new BaseService();

export const HelpLinksApiService = {
  /** Callers show errors themselves. If the service can't be reached, the error contains a `status`. */
  async search(search: HelpSearch) {
    const answer = await client.post<HelpSearchAnswer | null>(
      '/ui/personal-experience/search',
      HelpLinksMapper.mapToDTO(search),
      {},
      {
        isReturnErrors: true,
        offlineHandler: ({ error }) => Promise.reject(error),
        isRead: true,
      },
    );
    // A response without items and total count is an error, and doesn't mean that nothing was found.
    if (!answer?.items && answer?._total_count === undefined) {
      throw new Error('The results have not come.');
    }
    return HelpLinksMapper.mapToUI(answer);
  },

  /** Reports a click on a search result. Runs in the background, so errors are only logged. */
  click: (click: HelpClick) =>
    client
      .post(
        '/ui/personal-experience/click',
        HelpLinksMapper.mapToClickDTO(click),
        {},
        {
          isBackground: true,
        },
      )
      .catch(console.error),
};
