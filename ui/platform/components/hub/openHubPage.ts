import { BlendedUrl } from '../../core/navigators/BlendedUrl';

/** The address of a page in the form that links need, with a leading "#". */
export const toHash = (url: string) => (url && !url.startsWith('#') ? `#${url}` : url || '#');

/** Opens a page of the client or of the surrounding site. Going back restores the hub's state. */
export function openHubPage(url: string) {
  const target = { baseUrl: url };
  return new BlendedUrl({ spa: target, classic: target }).routeWithSavedState();
}
