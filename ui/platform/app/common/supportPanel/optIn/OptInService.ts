import type { RequestOptions } from '../../../../core/http/requestTypes';
import { OptInApiService } from '../../../../services/supportPanel/OptInApiService';
import type { OptInRole } from '../../../../services/supportPanel/supportPanelRecords';
import { CurrentPageTracker } from '../CurrentPageTracker';
import { getPageUrl } from '../pageAddress';

const parseUrl = () => getPageUrl(CurrentPageTracker.getPage());

/** Accepts or declines an offered role. The requests contain the address of the current page. */
export const OptInService = {
  confirm: ({ id }: OptInRole) => OptInApiService.confirm({ role: id }, parseUrl()),
  /** `isBackground` is for roles that are declined without a click on "decline". */
  cancel: (options?: Pick<RequestOptions, 'isBackground'>) =>
    OptInApiService.cancel(parseUrl(), options),
};
