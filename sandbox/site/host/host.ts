/** The service's classic site, which shows pages of the client in a frame. */
import '../../../ui/platform/components/styles/index.css';
import { Listeners } from '../../../ui/platform/core/collections/Listeners';
import { encodeQueryParams } from '../../../ui/platform/core/text/urlUtils';
import { classicScreens } from './classicScreens';
import { HelpFrame, tell } from './HelpFrame';
import { HostWindow } from './HostWindow';
import './host.css';

const SERVICE = '/ta/rest';
const PARAMETERS = `${SERVICE}/ui/screen/stack/top/parameters`;

interface SignedIn {
  full_name: string;
  photo_href?: string;
  /** Whether the user has the help panel. */
  show_personal_experience: boolean;
}

interface MenuEntry {
  url: string;
  label: string;
  children: MenuEntry[];
}

/**
 * The cast hides `null`: an id that the page lacks fails only where the element is used.
 */
const get = (id: string) => document.getElementById(id) as HTMLElement;
const read = async (path: string) => (await fetch(path)).json();
const isHeadless = new URLSearchParams(location.search).has('headless');

/**
 * Replaced as a whole before a page opens, so values that a page sets or clears last only until
 * the next `open` or `goBack`.
 */
let screenParameters: Record<string, string> = {};
const menuHandlers = new Listeners();
const pageHandlers = new Listeners<[event: string, ...values: unknown[]]>();
const messageHandlers = new Listeners<[{ globalMessage: string }]>();

/**
 * The client's page lies beside this one: "/site.classic.html" gives "/site.home.html".
 */
const home = location.pathname.replace('.classic', '.home');
const help = new HelpFrame(get('host-help') as HTMLIFrameElement, home);

const host = new HostWindow(
  get('host-content'),
  home,
  (place, canGoBack) => {
    // `host.place` is already the new place here, so the help frame, which outlives the page,
    // learns the right address. A frame that was just inserted has not loaded its client yet and
    // gets the address in `onCloseGlobalMessage`.
    tellPage();
    // Replaces the entry instead of adding one, since `HostWindow` keeps its own list of places
    // for going back. After a reload, the hash opens the same place again.
    history.replaceState(null, '', `#${place}`);
    get('host-back').toggleAttribute('disabled', !canGoBack);
    for (const link of document.querySelectorAll('#host-menu a')) {
      // Compares beginnings, so that a query doesn't matter: "#client/time/week?date=1" still
      // marks the link "#client/time/week". The attribute is read because the `href` property
      // would return the absolute address.
      const isCurrent = `#${place}`.startsWith(link.getAttribute('href') ?? '');
      link.setAttribute('aria-current', isCurrent ? 'page' : 'false');
    }
  },
  ({ trigger_id, id }) => help.open({ launch_point: 'MY_TOPICS', trigger_id, id }),
);

/** Opens a page. Its parameters are loaded first, since the client reads them synchronously. */
async function open(place: string, isSkipDirtyCheck = false) {
  screenParameters = await read(PARAMETERS);
  await host.open(place, { isSkipDirtyCheck });
}

async function goBack() {
  // The previous page is built anew, in a new frame if it belongs to the client, so it needs fresh
  // parameters as in `open`.
  screenParameters = await read(PARAMETERS);
  await host.goBack();
}

// Must be set before the first page is opened below. Handlers passed in here are functions of the
// frames' own windows, by which `isOf` finds the frame that they belong to.
window.classicHost = {
  isInClassicHost: () => true,
  getWindowId: () => 'classic-1',
  isHeadless: () => isHeadless,
  goBack,
  onBackState: (handler) => host.onBackState(handler),
  // Takes addresses as `toAddress` builds them: "#client/time?id=7" becomes the place
  // "client/time?id=7".
  changeClassicLocation: (address, isSkipped) => void open(address.replace('#', ''), isSkipped),
  openLinkInCurrentWindow: (address) => location.assign(address),
  getBlendedLink: ({ targetUrl, params }) => toAddress(`client/${targetUrl}`, params),
  getUiControlLink: ({ impl, params }) => toAddress(`classic/${impl}`, params),
  runClassicJS: (script) => new Function(script)(),
  getScreenParam(name, fallback, isCleared) {
    // Only a missing parameter gets the fallback; an empty string is returned as it is.
    const value = screenParameters[name] ?? fallback;
    if (isCleared) delete screenParameters[name];
    return value;
  },
  setScreenParam(name, value) {
    screenParameters[name] = String(value);
  },
  onPageEvent: (handler) => host.listen(pageHandlers, handler),
  onLoadNavigation: (handler) => host.listen(menuHandlers, handler),
  addOnBeforeUnload(handler) {
    // The help panel stays open when the page changes, so its own handler isn't needed.
    if (!help.owns(handler)) host.addOnBeforeUnload(handler);
  },
  closeGlobalMessage: (globalMessage) => messageHandlers.call({ globalMessage }),
  onCloseGlobalMessage(handler) {
    const frame = host.listen(messageHandlers, handler);
    // The client that listens runs in an iframe and loads help there, so it also needs the page's address.
    if (frame) tell(frame, 'MSG_HCM_CURRENT_PAGE_LINK', { blendedUrl: getPageAddress() });
  },
  // Reads the user again, because `photo_href` may differ after the change.
  updateEmployeePhoto: async () => renderPhoto(await readUser()),
  showPanel: (launch_point) => help.open({ launch_point }),
  closePanel() {
    // Focus returns to the button only if it is still in the help frame. Otherwise the user has
    // moved on and would be pulled out of the page.
    if (help.hasFocus()) get('host-help-button').focus();
  },
  allEventsSeen: () => get('host-help-button').removeAttribute('data-new'),
};

/** The address of the current page, which contains the client's route or a screen of this site. */
function getPageAddress() {
  // Only the first slash separates the kind from the rest, so the route is joined again with its
  // own slashes.
  const [kind = '', ...route] = host.place.split('/');
  const [path = '', query = ''] = route.join('/').split('?');
  const target = kind === 'client' ? { spaUri: route.join('/') } : { '@impl': path };
  return `${location.pathname}?${encodeQueryParams(target)}${query && kind !== 'client' ? `&${query}` : ''}`;
}

function tellPage() {
  for (const frame of document.querySelectorAll('iframe')) {
    tell(frame, 'MSG_HCM_CURRENT_PAGE_LINK', { blendedUrl: getPageAddress() });
  }
}

function toAddress(place: string, params: Record<string, unknown> = {}) {
  const query = encodeQueryParams(params);
  // Without parameters, `query` is empty and no "?" is added.
  return `#${place}${query && `?${query}`}`;
}

const readUser = (): Promise<SignedIn> => read(`${SERVICE}/ui/bootstrap/me`);

function renderPhoto({ photo_href, full_name }: SignedIn) {
  const photo = get('host-photo') as HTMLImageElement;
  photo.hidden = !photo_href;
  photo.title = full_name;
  if (photo_href) photo.src = photo_href;
}

async function renderMenu() {
  // Only the entries directly below the top level become links; the labels of the top level itself
  // aren't shown.
  const { employee, manager, settings } = await read(`${SERVICE}/ui/navigation`);
  const pages = [...employee, ...manager, ...settings].flatMap(
    (entry: MenuEntry) => entry.children,
  );
  // The prefix decides how `HostWindow` shows a place: "client/" in a frame, otherwise as an
  // article built from `classicScreens`.
  const links = [
    ...pages.map(({ url, label }: MenuEntry) => [`client/${url}`, label] as const),
    ...Object.entries(classicScreens).map(
      ([name, { title }]) => [`classic/${name}`, title] as const,
    ),
  ];
  get('host-menu').replaceChildren(...links.map(([place, label]) => createLink(place, label)));
}

function createLink(place: string, label: string) {
  const entry = document.createElement('li');
  const link = Object.assign(document.createElement('a'), {
    href: `#${place}`,
    textContent: label,
  });
  // The browser must not change the hash itself, since the user may still decide to stay on a page
  // with unsaved changes. The hash follows once the place is shown.
  link.onclick = (event) => {
    event.preventDefault();
    open(place);
  };
  entry.append(link);
  return entry;
}

document.body.classList.toggle('m-headless', isHeadless);
get('host-back').onclick = goBack;
get('host-help-button').onclick = () => help.open({ launch_point: 'ONLINE_DOCS' });
// The site's own menu is complete before the clients are told to load theirs.
get('host-refresh').onclick = async () => {
  await renderMenu();
  menuHandlers.call();
};
get('host-theme').onclick = () => pageHandlers.call('theme_updated');
const user = await readUser();
renderPhoto(user);
// The menu must exist before the first page opens, because the current link is marked only when a
// place is shown.
await renderMenu();
// Without a hash, the dashboard opens.
await open(location.hash.slice(1) || 'client/dashboard/home');
get('host-help-button').hidden = !user.show_personal_experience;
// Starts after the first page was opened, so `host.place` is set when the help client registers
// and asks for the page's address.
if (user.show_personal_experience) help.start();
