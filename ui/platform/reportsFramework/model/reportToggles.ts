import { User } from '@tovu/runtime';

/** Newer features of reports that a company may have. A toggle can change, so it is read at every use. */
export const reportToggles = {
  /** Whether reports have their modern look, not the classic one. */
  isModern: () => User.isToggleEnabled('REPORTS_UI_MODERNIZATION'),
  /** Whether users can pin columns, which the columns' formats store, and choose the density of rows. */
  hasFrozenFormats: () => User.isToggleEnabled('REPORTS_UI_MODERNIZATION_R102'),
  /** Whether columns can be dragged, and moved with their menu. */
  hasColumnMoves: () => User.isToggleEnabled('REPORTS_UI_MODERNIZATION_R104'),
  /** Whether columns can be dropped among pinned ones, and a report's menus have their newest look. */
  hasPinnedDrops: () => User.isToggleEnabled('REPORTS_UI_MODERNIZATION_R105'),
  hasRowActions: () => reportToggles.isModern() && User.isToggleEnabled('REPORTS_ACTIONS_MENU'),
  hasColumnSettings: () => User.isToggleEnabled('REPORTS_EMPLOYEE_SUMMARY_COLUMN'),
};
