import { BaseService } from '../../core/http/BaseService';
import type { FullResponse } from '../../core/http/requestTypes';
import { encodeQuery } from '../encodeQuery';
import {
  type PersonalExperienceSettings,
  SupportPanelConfigMapper,
} from './SupportPanelConfigMapper';

/** The page whose help is asked for. */
export interface HelpRequest {
  url?: string;
  /** Of the page's entry in the menu. */
  searchId?: string;
  /** Of a page that only the older site has. */
  pageId?: string;
  /** The part of the page that is shown, such as a tab of a dashboard. */
  subModule?: string;
}

const client = new BaseService();

export const PersonalExperienceSettingsService = {
  /** Nobody has asked for it, so a failure is for the caller alone. An outage is one in the phone app, too. */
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
