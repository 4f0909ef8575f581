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

/** Draws what stands around the pages. A classic page around the client has its own. */
export function drawLayout() {
  followPlace();
  followPageEvents();
  followPagesOnTheirWay();
  keepFocus();
  // The portal that embeds the client gets it with each page.
  if (!isPortalEmbedded()) drawPanelButton();
  if (classicHost.isInClassicHost()) {
    document.body.classList.add('m-in-classic-host');
    // A frame for the help alone, which has no page.
    document.body.classList.toggle('m-only-help', location.hash.startsWith('#help/panel'));
    // As long as it is there, what sticks leaves room for it.
    document.getElementById('_head')?.remove();
    draw('site-title', <PhoneTitle />);
    return;
  }
  followMenuState();
  draw('_head', <SiteHeader />);
  draw('site-menu', <SiteMenu />);
  loadCounters();
  if (User._links?.close_account_view) draw('_loginAsNotice', <LoginAsNotice />);
}

/** The way back to a panel that waits, on all pages. */
async function drawPanelButton() {
  const Button = await pageButtons.collapsedPanel?.().catch(console.error);
  if (!Button) return;
  draw(
    PORTAL_IDS.EMBED_PANEL_BUTTON_PORTAL,
    <ThemeProvider>
      <Button />
    </ThemeProvider>,
  );
}

function draw(id: string, tree: ReactElement) {
  const place = document.getElementById(id);
  // The header's height is measured right after.
  if (place) render(tree, place, { sync: true });
}
