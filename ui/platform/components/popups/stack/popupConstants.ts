import { PORTAL_IDS } from '../../../core/UiConstants';

export const POPUP_PORTAL_ID = PORTAL_IDS.POPUP_PORTAL;
export const SIDE_PANEL_PORTAL_ID = PORTAL_IDS.SIDE_PANEL_PORTAL;

/** The z-index of the lowest popup; each one above it has one more. */
export const POPUP_BASE_Z_INDEX = 10009;

/** Which container of the page a popup goes into. */
export const POPUP_TYPE = { SIDE_PANEL: 'SIDE_PANEL', DEFAULT: 'DEFAULT' } as const;
export type PopupType = keyof typeof POPUP_TYPE;

export const POPUP_CLOSE_REASON = {
  DEFAULT: 'DEFAULT',
  BY_ESC: 'BY_ESC',
  BY_OUTSIDE_CLICK: 'BY_OUTSIDE_CLICK',
  FORCED: 'FORCED',
} as const;
type PopupCloseReason = keyof typeof POPUP_CLOSE_REASON;

/** Passed to callbacks when a popup closes: the reason, and the data with which it was closed. */
export interface CloseRecord {
  // biome-ignore lint/suspicious/noExplicitAny: each popup closes with its own data, whose type only its opener knows.
  data?: any;
  closeReason: PopupCloseReason;
}
