import { BaseService } from '../../core/http/BaseService';
import type { HelpSearchAnswer } from './HelpLinksMapper';
import { type HelpClick, HelpLinksMapper, type HelpSearch } from './HelpLinksMapper';

const client = new BaseService();

export const HelpLinksApiService = {
  /** The caller tells of a failure; that of an outage has its `status`. */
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
    // Without both it says nothing, not even that there are no results.
    if (!answer?.items && answer?._total_count === undefined) {
      throw new Error('The results have not come.');
    }
    return HelpLinksMapper.mapToUI(answer);
  },

  /** Nobody has asked for it, so a failure is only logged. */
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
