import { ThemeProvider, User } from '@tovu/runtime';
import type { ReactElement } from 'react';
import { pageButtons } from '../../../ui/platform/app/shell/views/pageButtons';
import { classicHost } from '../../../ui/platform/core/navigation/classicHost';
import { isPortalEmbedded } from '../../../ui/platform/core/navigation/portal/portalAddress';
import { render } from '../../../ui/platform/core/react/renderRoots';
import { PORTAL_IDS } from '../../../ui/platform/core/UiConstants';
import { loadCounters } from '../data/counters';
import { followPageEvents } from './followPageEvents';
import { followPagesOnTheirWay } from './followPagesOnTheirWay';
import { keepFocus } from './keepFocus';
import { LoginAsNotice } from './LoginAsNotice';
import { followMenuState } from './menuState';
import { PhoneTitle } from './PhoneTitle';
import { followPlace } from './place';
import { SiteHeader } from './SiteHeader';
import { SiteMenu } from './SiteMenu';

/** Renders the header and the menu around the pages. The classic site around the client has its own. */
export function renderLayout() {
  followPlace();
  followPageEvents();
  followPagesOnTheirWay();
  keepFocus();
  // In a website that embeds the client, each page itself renders the button for collapsed panels.
  if (!isPortalEmbedded()) renderPanelButton();
  if (classicHost.isInClassicHost()) {
    // Marks the frame of the help panel, which contains no page.
    document.body.classList.toggle('m-only-help', location.hash.startsWith('#help/panel'));
    // Removes the header, since sticky elements leave room for it as long as its element exists.
    document.getElementById('_head')?.remove();
    renderIntoPage('site-title', <PhoneTitle />);
    return;
  }
  followMenuState();
  renderIntoPage('_head', <SiteHeader />);
  renderIntoPage('site-menu', <SiteMenu />);
  loadCounters();
  if (User._links?.close_account_view) renderIntoPage('_loginAsNotice', <LoginAsNotice />);
}

/** On all pages, renders the button that expands a collapsed side panel, such as a checklist. */
async function renderPanelButton() {
  const Button = await pageButtons.collapsedPanel?.().catch(console.error);
  if (!Button) return;
  renderIntoPage(
    PORTAL_IDS.EMBED_PANEL_BUTTON_PORTAL,
    <ThemeProvider>
      <Button />
    </ThemeProvider>,
  );
}

function renderIntoPage(id: string, tree: ReactElement) {
  const place = document.getElementById(id);
  // Rendering is synchronous, because the header's height is measured right afterwards.
  if (place) render(tree, place, { sync: true });
}
