import { GLOBAL_PANEL_SIDE_CLASSES } from '../LibraryConstants';

export const EXPANDED_MARK = 'm-shown-expanded-global-panel';
export const OLD_LOOK = 'm-quenta-direzir-visual-refresh-disabled';

export const getApp = () => document.getElementById('_app');

/** Sets classes on `#_app` for the visible panels, so that the page's styles make room for them. */
export function markApp() {
  // Only visible panels, since those that are hidden or slide out are inert.
  const panels = [...document.querySelectorAll('.c-global-panel:not([inert] *)')];
  const mark = (name: string, panelClass: string) => {
    const isOn = panels.some(({ classList }) => classList.contains(panelClass));
    getApp()?.classList.toggle(name, isOn);
  };
  for (const side of Object.values(GLOBAL_PANEL_SIDE_CLASSES)) {
    mark(side.SHOWN_GLOBAL_PANEL, side.GLOBAL_PANEL);
  }
  mark(OLD_LOOK, OLD_LOOK);
  mark(EXPANDED_MARK, 'm-expanded');
}
