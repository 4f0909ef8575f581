import { classicHost } from '../../../core/navigation/classicHost';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import { Router } from '../../../core/router/Router';
import { parseQueryString } from '../../../core/text/addressQuery';
import { encodeQueryParams } from '../../../core/text/urlUtils';
import type { HelpRequest } from '../../../services/supportPanel/PersonalExperienceSettingsService';

const dropQuery = (address: string) => address.split('?', 1)[0] ?? '';

/** The client's route that a classic page shows, without its query. */
const getShownRoute = (page: string) => dropQuery(parseQueryString(page).spaUri ?? '');

/** The address that identifies a page in requests for its help topics, and for the user's role at work. */
export const getPageUrl = (page = '') =>
  classicHost.isInClassicHost() ? getShownRoute(page) || page : dropQuery(page);

/** Describes a page in the request for its help. */
export function describePage(page: string): HelpRequest {
  const isInHost = classicHost.isInClassicHost();
  const route = isInHost ? getShownRoute(page) : Router.getFullPath();
  const searchId = findSearchId(route) ?? findSearchId(dropQuery(route));
  return {
    url: isInHost && !route ? dropTitles(page) : getPageUrl(page),
    searchId,
    pageId: searchId ? undefined : parseQueryString(page)['@impl'],
  };
}

const findSearchId = (route: string) =>
  route ? NavigationModel.getNavItems(route)[0]?.search_id : undefined;

/** Removes the titles from a page's address, since they depend on how the user has reached the page. */
function dropTitles(page: string) {
  if (!page.includes('?')) return page;
  const { pageTitle: _page, categoryTitle: _category, ...params } = parseQueryString(page);
  const query = encodeQueryParams(params);
  return dropQuery(page) + (query && `?${query}`);
}
