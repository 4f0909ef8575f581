export const KEY_CODES = {
  TAB: 9,
  ENTER: 13,
  ESCAPE: 27,
  SPACE: 32,
  BACKSPACE: 8,
  DELETE: 46,
  PAGE_UP: 33,
  PAGE_DOWN: 34,
  HOME: 36,
  END: 35,
  LEFT_ARROW: 37,
  UP_ARROW: 38,
  RIGHT_ARROW: 39,
  DOWN_ARROW: 40,
};

/** The keys for copying, selecting all and pasting. */
export const CLIPBOARD_SHORTCUT_KEYS = { KEY_C: 'c', KEY_A: 'a', KEY_V: 'v' };

/** The form of dates exchanged with the service. */
export const DATE_FORMAT = 'YYYY-MM-DD';

/** A window narrower than this, in px, is a phone's. */
export const MOBILE_BREAKPOINT = 640;
/** Windows at least this wide, in px, count as wide: no phone, no small tablet. */
export const WIDE_BREAKPOINT = 992;

export const PAGE_FOOTER_ID = '_page-footer';

/** The page's elements in which popups, tooltips and the like are rendered: ids, and two CSS selectors. */
export const PORTAL_IDS = {
  CONTROL_PORTAL: '_control_portal',
  POPOVER_PORTAL: '_popover_portal',
  TOOLTIP_PORTAL: '_tooltip_portal',
  SLIDE_BUTTON_PORTAL: '_slide-button_portal',
  SIDE_PANEL_PORTAL: '_sidePanel',
  POPUP_PORTAL: '_popup_portal',
  TOAST_PORTAL: '_toast_portal',
  GLOBAL_PANEL_PORTAL: '#_global-panel_portal',
  GLOBAL_PANEL_COLLAPSIBLE_PORTAL: '#_global-panel_portal_collapsible',
  EMBED_PANEL_BUTTON_PORTAL: '_embed_collapsible-panel-button',
};

export const POPUP_OPEN_EVENT = 'popup-open';
export const TOOLTIP_OPEN_EVENT = 'tooltip-open';
export const KEYBOARD_OPEN_EVENT = 'keyboard-open';
export const KEYBOARD_CLOSE_EVENT = 'keyboard-close';

export const OBJECT_SCROLLER_STATE_KEY = 'objectScrollerData';
export const OBJECT_SCROLLER_OBJECTS_KEY = 'objects';

export const RUNTIME_EVENTS = {
  LAYOUT_INIT: 'layout/init',
  USER_INIT: 'user/init',
  APP_DESTROY: 'app/destroy',
};

export const ERROR_KEYS = { CONNECTION_OFFLINE: 0, VIEW_NOT_FOUND: 'VIEW_NOT_FOUND' } as const;

export const MOUNT_HOOK_MODES = {
  PREVENTS_RENDER_UNTIL_RESOLVED: 'PREVENTS_RENDER_UNTIL_RESOLVED',
};

export const PREFERS_REDUCED_MOTION = matchMedia('(prefers-reduced-motion)').matches;
