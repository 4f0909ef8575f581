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
  // Buttons on an agent's cards tell by the name of an event which page they lead to.
  for (const route of Object.keys(sitePages)) {
    window.addEventListener(`open-page:${route}`, () => Router.navigate(route));
  }
  // On phones a panel would still cover the page to which one of its links has led.
  Router.routeChange(() => {
    if (isMobile()) GlobalPanelService.close();
  });
  // Help has a tick for the same steps.
  LegacyPageEvents.subscribe(LEGACY_PAGE_EVENTS.CHECKLIST_UPDATED, () =>
    loadChecklists().catch(() => {}),
  );
}
