import { GlobalPanelService } from '../../../ui/platform/components/globalPanel/GlobalPanelService';
import { isMobile } from '../../../ui/platform/core/dom/domUtils';
import {
  LEGACY_PAGE_EVENTS,
  LegacyPageEvents,
} from '../../../ui/platform/core/events/LegacyPageEvents';
import { Router } from '../../../ui/platform/core/router/Router';
import { loadChecklists } from '../data/checklists';
import { sitePages } from '../sitePages';

export function followPageEvents() {
  // Buttons on an agent's cards open a page through an event whose name contains the route.
  for (const route of Object.keys(sitePages)) {
    window.addEventListener(`open-page:${route}`, () => Router.navigate(route));
  }
  // On phones, closes an open panel, which would cover the page that one of its links has opened.
  Router.routeChange(() => {
    if (isMobile()) GlobalPanelService.close();
  });
  // Loads the checklists again, since they can also change in the help panel.
  LegacyPageEvents.subscribe(LEGACY_PAGE_EVENTS.CHECKLIST_UPDATED, () =>
    loadChecklists().catch(() => {}),
  );
}
