import { encodeQueryParams } from '../text/urlUtils';
import { type BlendedPage, classicHost, type UiControl } from './classicHost';

type Params = Record<string, unknown>;

/** The address of a page in the client. */
export interface SpaTarget {
  /** The page's route in the client. */
  baseUrl: string;
  params?: Params;
}

/** The address of one of the client's pages, as a classic page shows it in a frame. */
interface ClassicPage extends Omit<BlendedPage, 'targetUrl' | 'params'> {
  baseUrl: string;
  params?: Params;
}

/** The address of a page on the classic site. A text is a complete address. */
export type ClassicTarget = string | ClassicPage | UiControl;

export function buildSpaUrl(spa: SpaTarget | string): string;
export function buildSpaUrl(spa?: SpaTarget | string | null): string | undefined;
export function buildSpaUrl(spa?: SpaTarget | string | null) {
  if (!spa) return undefined;
  if (typeof spa === 'string') return spa;
  const { baseUrl, params = {} } = spa;
  const query = encodeQueryParams(params);
  return query ? `${baseUrl}${baseUrl.includes('?') ? '&' : '?'}${query}` : baseUrl;
}

export function buildClassicUrl(classic: ClassicTarget): string;
export function buildClassicUrl(classic?: ClassicTarget | null): string | undefined;
export function buildClassicUrl(classic?: ClassicTarget | null) {
  if (!classic) return undefined;
  if (typeof classic === 'string') return classic;
  if (isUiControl(classic)) {
    return classicHost.getUiControlLink({ impl: classic.impl, params: classic.params });
  }
  const { baseUrl: targetUrl, params = {}, ...page } = classic;
  return classicHost.getBlendedLink({ targetUrl, params, ...page });
}

export function isUiControl(classic: ClassicTarget): classic is UiControl {
  return typeof classic === 'object' && 'impl' in classic && Boolean(classic.impl);
}
