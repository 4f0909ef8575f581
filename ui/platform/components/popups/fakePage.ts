import { afterEach, beforeEach } from 'vitest';
import { PORTAL_IDS } from '../../core/UiConstants';
import { PopupService } from './PopupService';
import { POPUP_PORTAL_ID, SIDE_PANEL_PORTAL_ID } from './stack/popupConstants';

/** Adds the containers for popups, lists and menus to the page of each test. */
export function setUpPopupPage() {
  const portals = [POPUP_PORTAL_ID, SIDE_PANEL_PORTAL_ID, PORTAL_IDS.CONTROL_PORTAL].map((id) => {
    const portal = document.createElement('div');
    portal.id = id;
    return portal;
  });
  beforeEach(() => document.body.append(...portals));
  afterEach(() => {
    PopupService.closeAll({ isCloseGlobalPanelPopups: true });
    for (const portal of portals) portal.remove();
  });
}

/** The ids of the popups in a container, from the lowest to the highest. */
export function listPopups(id = POPUP_PORTAL_ID) {
  const elements = [...document.querySelectorAll<HTMLElement>(`#${id} > :not(.destroying)`)];
  return elements
    .sort((a, b) => Number(a.style.zIndex) - Number(b.style.zIndex))
    .map((element) => element.id);
}
