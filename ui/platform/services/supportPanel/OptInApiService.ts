import { BaseService } from '../../core/http/BaseService';
import type { RequestOptions } from '../../core/http/requestTypes';

const OPT_IN = '/ui/personal-experience/settings/optin';

const client = new BaseService();
const put = (action: string, url: string, body: object, options?: RequestOptions) =>
  client.put(`${OPT_IN}?action=${action}&url=${encodeURIComponent(url)}`, body, {}, options);

/** Accepts or declines an offered role, which decides what help topics the support panel shows. */
export const OptInApiService = {
  confirm: (body: { role: string | number }, url: string) => put('CONFIRM', url, body),
  cancel: (url: string, options?: RequestOptions) => put('CANCEL', url, {}, options),
};
