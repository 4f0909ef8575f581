import type { RequestOptions } from '../../../../core/http/requestTypes';
import { OptInApiService } from '../../../../services/supportPanel/OptInApiService';
import type { OptInRole } from '../../../../services/supportPanel/supportPanelRecords';
import { CurrentPageTracker } from '../CurrentPageTracker';
import { getPageUrl } from '../pageAddress';

const parseUrl = () => getPageUrl(CurrentPageTracker.getPage());

/**
 * Accepts or declines a role at work, for which the support panel shows fitting help. The requests contain
 * the address of the current page.
 */
export const OptInService = {
  confirm: ({ id }: OptInRole) => OptInApiService.confirm({ role: id }, parseUrl()),
  /**
   * Declines the role at work that the support panel offers. `isBackground` is set if the user has only
   * clicked or closed the toast about this role.
   */
  cancel: (options?: Pick<RequestOptions, 'isBackground'>) =>
    OptInApiService.cancel(parseUrl(), options),
};
