import { BlendedUrl } from '../../core/navigators/BlendedUrl';

/** The address of a page in the form that links need, with a leading "#". */
export const toHash = (url: string) => (url && !url.startsWith('#') ? `#${url}` : url || '#');

/** Opens a link's page, in the client or on the classic site. Going back restores the page of links. */
export function openHubPage(url: string) {
  const target = { baseUrl: url };
  return new BlendedUrl({ spa: target, classic: target }).routeWithSavedState();
}
