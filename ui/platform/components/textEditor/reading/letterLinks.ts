import { isSafeAddress } from '../../../core/dom/safeAddress';
import { maskSecrets } from '../../../core/errors/maskSecrets';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import { openPage } from '../../../core/navigation/openPage';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import { BlendedUrl } from '../../../core/navigators/BlendedUrl';
import { Device } from '../../../core/shell/Device';
import { parseQueryString } from '../../../core/text/addressQuery';
import { PANEL_TABS, type PanelTab } from '../links/panelLinks';
import { supportPanelPort } from '../links/supportPanelPort';

/** The attribute with the id of the menu item that a link leads to. */
export const NAV_ITEM_ID = 'data-velqor-nav-item-external-id';
/** The attribute that marks a button for opening the support panel. It contains the tab's label. */
export const PANEL_TAB_LABEL = 'data-velqor-nav-item-panel-id';
const PANEL_TAB = 'data-panel-link';

const isHttps = (address: string) => /^https/i.test(address);

/** Sets the addresses of links to menu items. Links that this user can't open become plain text. */
export function prepareLinks(text: ParentNode) {
  for (const link of text.querySelectorAll(`a[${NAV_ITEM_ID}]`)) prepareNavItemLink(link);
  for (const button of text.querySelectorAll('button')) {
    const tab = button.getAttribute(PANEL_TAB);
    const isThere = tab && supportPanelPort.value.isTabAvailable(tab);
    if (!isThere || !button.hasAttribute(PANEL_TAB_LABEL)) becomeText(button);
    // By default, a button would submit the form around it.
    else button.setAttribute('type', 'button');
  }
}

function prepareNavItemLink(link: Element) {
  const item = findNavItem(link);
  if (!item || (Device.hybrid && item.hybrid === false)) return becomeText(link);
  if (!isHttps(item.url)) return link.setAttribute('href', `#${item.url}`);
  link.setAttribute('href', item.url);
  link.setAttribute('target', '_blank');
  link.removeAttribute(NAV_ITEM_ID);
}

const findNavItem = (link: Element) =>
  NavigationModel.getNavItemByExternalId(link.getAttribute(NAV_ITEM_ID) ?? '');

function becomeText(element: Element) {
  const text = document.createElement('span');
  text.textContent = element.textContent;
  element.replaceWith(text);
}

/** Opens the clicked link of a text. The browser's own navigation would leave the client. */
export function followLetterLink(event: MouseEvent) {
  const pressed = event.target instanceof Element ? event.target.closest('a, button') : null;
  if (!pressed) return;
  // With one of these keys, the browser opens the link in a new tab.
  const isNewTab = event.ctrlKey || event.metaKey || event.shiftKey;
  if (isNewTab && pressed.localName === 'a') return;
  event.preventDefault();
  event.stopPropagation();
  if (pressed.localName === 'a') followLink(pressed);
  else openPanel(pressed);
}

function followLink(link: Element) {
  const item = link.hasAttribute(NAV_ITEM_ID) && findNavItem(link);
  const address = item ? `#${item.url}` : (link.getAttribute('href')?.trim() ?? '');
  if (!address || address === '#') return;
  if (address.startsWith('#')) {
    const baseUrl = address.slice(1);
    const [path = ''] = baseUrl.split('?');
    const classic = { baseUrl: path, params: parseQueryString(baseUrl) };
    new BlendedUrl({ spa: { baseUrl }, classic }).routeWithSavedState();
  } else if (!isSafeAddress(address)) {
    console.error(`This address may not be opened: ${maskSecrets(address)}`);
  } else if (isOpenedOutside(link, address)) {
    SystemBrowser.open(address, Device.mobile ? '_system' : '_blank');
  } else {
    openPage(address);
  }
}

function isOpenedOutside(link: Element, address: string) {
  const target = link.getAttribute('target');
  return (target && target !== '_self') || Device.mobile || !isHttps(address);
}

function openPanel(button: Element) {
  const tab = button.getAttribute(PANEL_TAB) ?? '';
  if (Object.hasOwn(PANEL_TABS, tab)) supportPanelPort.value.openTab(tab as PanelTab);
}
