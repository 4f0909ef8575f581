import { BlendedUrl } from '../../core/navigators/BlendedUrl';

/** The address of a page, as a link has it. */
export const toHash = (url: string) => (url && !url.startsWith('#') ? `#${url}` : url || '#');

/** Opens a page of the client, or of the site around it; the way back leads to the hub as it is. */
export function openHubPage(url: string) {
  const target = { baseUrl: url };
  return new BlendedUrl({ spa: target, classic: target }).routeWithSavedState();
}
