import { isMobile } from '../../../ui/platform/core/dom/domUtils';
import {
  LEGACY_PAGE_EVENTS,
  LegacyPageEvents,
} from '../../../ui/platform/core/events/LegacyPageEvents';
import { Router } from '../../../ui/platform/core/router/Router';
import { PORTAL_IDS } from '../../../ui/platform/core/UiConstants';
import { loadPart } from '../../../ui/platform/runtime/loaders/loadPart';
import { loadChecklists } from '../data/checklists';
import { sitePages } from '../sitePages';

export function followPageEvents() {
  // Buttons in the assistant's replies open a page through an event whose name contains the route.
  for (const route of Object.keys(sitePages)) {
    window.addEventListener(`open-page:${route}`, () => Router.navigate(route));
  }
  // On phones, closes an open panel, which would cover the page that one of its links has opened.
  Router.routeChange(() => {
    const panel = document.querySelector(PORTAL_IDS.GLOBAL_PANEL_PORTAL);
    if (isMobile() && panel?.hasChildNodes()) closePanel();
  });
  // Loads the checklists again, since they can also change in the help panel.
  LegacyPageEvents.subscribe(LEGACY_PAGE_EVENTS.CHECKLIST_UPDATED, () =>
    loadChecklists().catch(() => {}),
  );
}

/** Imports the panel's code on demand, to keep the first page small. An open panel has loaded it. */
async function closePanel() {
  const { GlobalPanelService } = await loadPart(
    import('../../../ui/platform/components/globalPanel/GlobalPanelService'),
  );
  GlobalPanelService.close();
}
