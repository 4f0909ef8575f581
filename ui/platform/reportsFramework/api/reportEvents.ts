/** Whether any row is chosen now. */
export interface HasSelectedRowsEvent {
  type: 'has-selected-rows';
  hasSelectedRows: boolean;
}

/** Another saved view is shown. */
export interface SettingsIdChangedEvent {
  type: 'settings-id-changed';
  settingsId: number;
}

/** What a report tells its host. */
export type ReportEvent = HasSelectedRowsEvent | SettingsIdChangedEvent;
