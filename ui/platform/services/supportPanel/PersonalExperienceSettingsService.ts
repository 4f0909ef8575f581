import { BaseService } from '../../core/http/BaseService';
import type { FullResponse } from '../../core/http/requestTypes';
import { encodeQuery } from '../encodeQuery';
import {
  type PersonalExperienceSettings,
  SupportPanelConfigMapper,
} from './SupportPanelConfigMapper';

/** The page for which help is requested. */
export interface HelpRequest {
  url?: string;
  /** The id of the page's entry in the menu. */
  searchId?: string;
  /** The id of a page that exists only on the classic site. */
  pageId?: string;
  /** The part of the page that is shown, such as a tab of a dashboard. */
  subModule?: string;
}

const client = new BaseService();

export const PersonalExperienceSettingsService = {
  /** Loads the help for a page in the background. A missing response is an error, even in the phone app. */
  async getConfig({ url, searchId, pageId, subModule }: HelpRequest) {
    const answer = await client.get<FullResponse<PersonalExperienceSettings | null>>(
      '/ui/personal-experience/settings',
      encodeQuery({ url, searchId, pageId, sub_module: subModule }),
      undefined,
      { isBackground: true, isRequired: true, fullResponse: true },
    );
    if (!answer) throw new Error('The help for this page has not come.');
    return SupportPanelConfigMapper.mapToUI(answer.data);
  },
};
