/*
 * Builds the navigation menu in two shapes and remembers each user's choice of tab. `readMenu`
 * supplies the entries for the signed-in employee, and two recursive functions turn them into what
 * the client or the embedding website expects, with labels in the request's language. The choice
 * is kept per account in `service.data.menuChoices`, and both reading and changing it start from
 * the same fallback.
 */
import { type Request, Router } from 'express';
import { getCompany } from '../data/companies';
import { type Language, languageOf } from '../data/languages';
import { getExternalId, readMenu } from '../data/menu';
import type { MenuItem } from '../data/navigation';
import { getSignedIn } from '../people';
import { fail } from '../refusals';
import type { Service } from '../Service';
import { listOfferedRoles } from './supportPanelRoutes';

const MENU_CHOICE = '/ui/navigation/tabs/HOME_HAMBURGER_MENU';

/** The main menu, and which of its tabs the user left open. */
export function navigationRoutes(service: Service) {
  const router = Router();

  // Until a user has stored a choice, tab 1 is selected and the menu is pinned. PUT merges into
  // this value, too.
  const readChoice = (request: Request) => {
    const { account_id } = service.sessions.require(request);
    return service.data.menuChoices.get(account_id) ?? { selected: 1, pinned: true };
  };

  router.get('/ui/navigation', (request, response) => {
    const language = languageOf(request);
    const { employee, manager, settings } = readMenu(getSignedIn(service, request));
    // The banner appears on the home page only while the user has roles on offer. Otherwise the
    // record is empty and no entry finds a message in it.
    const messages: Record<string, string> = listOfferedRoles(service, request).length
      ? { 'dashboard/home': 'USER_ROLE_OPT_IN' }
      : {};
    const toMenu = (items: MenuItem[]) => describeMenu(items, language, messages);
    // The favorite is the first child found among the manager's entries. Without any children the
    // list is simply empty.
    response.json({
      favorites: toMenu(manager.flatMap(({ children = [] }) => children).slice(0, 1)),
      employee: toMenu(employee),
      manager: toMenu(manager),
      settings: toMenu(settings),
    });
  });

  router.get(MENU_CHOICE, (request, response) => {
    response.json(readChoice(request));
  });

  router.put(MENU_CHOICE, (request, response) => {
    // Clients may send just one of the two values. With { selected: 1, pinned: true } stored, a
    // body of { selected: 3 } gives tab 3, still pinned.
    const choice = { ...readChoice(request), ...request.body };
    // The merged choice is checked, not the body. `includes` compares strictly, so the text "2" is
    // refused.
    if (![0, 1, 2, 3].includes(choice.selected) || typeof choice.pinned !== 'boolean') {
      throw fail(
        400,
        'INVALID_MENU_CHOICE',
        'Send a tab from 0 to 3, or true or false for the pin.',
      );
    }
    // Picks the two known keys, so that others in the body are neither stored nor sent back.
    const { selected, pinned } = choice;
    service.data.menuChoices.set(service.sessions.require(request).account_id, {
      selected,
      pinned,
    });
    response.json({ selected, pinned });
  });

  // The main menu for the website that embeds the client. Its links are whole page addresses.
  router.get('/v2/companies/:companyId/employees/me/navigation-menu', (request, response) => {
    // The company comes from the session, not from the id in the path.
    const { short_name } = getCompany(service.sessions.require(request).company_id);
    const page = `/ta/${short_name}.home`;
    const { employee, manager } = readMenu(getSignedIn(service, request));
    response.json({
      employee: toPortalMenu(employee, page, languageOf(request)),
      manager: toPortalMenu(manager, page, languageOf(request)),
    });
  });
  return router;
}

/** Describes the menu's entries. `messages` contains the banners of pages, by route. */
function describeMenu(
  items: MenuItem[],
  language: Language,
  messages: Record<string, string>,
): object[] {
  // Computed keys follow `...item` and so win over keys of the same name. `isDesktopOnly` is taken
  // out and sent inverted as `hybrid`. Entries without a banner get an undefined `global_message`,
  // which JSON omits. The default `children = []` ends the recursion.
  return items.map(({ label, children = [], isDesktopOnly, ...item }) => ({
    ...item,
    global_message: messages[item.url],
    search_id: item.url.replaceAll('/', '-'),
    external_id: getExternalId(item),
    label: label[language],
    visible: true,
    hybrid: !isDesktopOnly,
    children: describeMenu(children, language, messages),
  }));
}

/**
 * The entry's route becomes the fragment of the page's address, as in "/ta/<short
 * name>.home#time". The route "time" is marked as top level at whatever depth it occurs.
 */
function toPortalMenu(items: MenuItem[], page: string, language: Language): object[] {
  return items.map(({ url, label, children = [] }) => ({
    url: `${page}#${url}`,
    label: label[language],
    location: url === 'time' ? 'Top Level' : 'Menu',
    children: toPortalMenu(children, page, language),
  }));
}
