import { User } from '@tovu/runtime';

/** What a company has of the newer reports. Each is asked at every use, as a toggle may change. */
export const reportToggles = {
  /** The current look. */
  isModern: () => User.isToggleEnabled('REPORTS_UI_MODERNIZATION'),
  /** Pins are part of a column's format; people choose how dense their rows are. */
  hasFrozenFormats: () => User.isToggleEnabled('REPORTS_UI_MODERNIZATION_R102'),
  /** Columns can be dragged, and moved by their menu. */
  hasColumnMoves: () => User.isToggleEnabled('REPORTS_UI_MODERNIZATION_R104'),
  /** Columns can be dropped among the pinned ones; the newer menus. */
  hasPinnedDrops: () => User.isToggleEnabled('REPORTS_UI_MODERNIZATION_R105'),
  hasRowActions: () => reportToggles.isModern() && User.isToggleEnabled('REPORTS_ACTIONS_MENU'),
  hasColumnSettings: () => User.isToggleEnabled('REPORTS_EMPLOYEE_SUMMARY_COLUMN'),
};
