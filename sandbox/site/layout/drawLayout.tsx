import { User } from '@tovu/runtime';
import type { ReactElement } from 'react';
import { classicHost } from '../../../ui/platform/core/navigation/classicHost';
import { render } from '../../../ui/platform/core/react/renderRoots';
import { loadCounters } from '../data/counters';
import { followPageEvents } from './followPageEvents';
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
  keepFocus();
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

function draw(id: string, tree: ReactElement) {
  const place = document.getElementById(id);
  // The header's height is measured right after.
  if (place) render(tree, place, { sync: true });
}
