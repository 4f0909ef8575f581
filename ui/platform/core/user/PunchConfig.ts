/** A zone as the stored records carry it. */
export type AccountTimezone = {
  /** Such as "America/New_York". */
  name?: string;
  /** From UTC in ms, positive east of Greenwich: that of the day on which the record was stored. */
  current_offset?: number;
  display_name?: string;
  /** The same offset as a text, such as "-08:00"; computed on every read. */
  timestamp_offset?: string;
};

/** An employer that the user works for. */
export type EinRecord = {
  id?: number;
  display_name?: string;
  _account_timezone?: AccountTimezone;
};

export interface PunchButton {
  /** The kind of punch: "PUNCH_IN", "PUNCH_OUT", "CHANGE_CCS" or another of the service's. */
  type: string;
  label?: string;
  icon?: string;
  /** Empty when active; "inactive" draws a secondary button. */
  state?: '' | 'inactive' | 'disabled';
  trackingId?: string;
  config?: { custom_punch_button_id?: number | string };
}

/** How the user may punch while the phone can't reach the service. */
export interface PunchConfig {
  punch_offline?: boolean;
  buttons?: PunchButton[];
  offline_punch_eins?: EinRecord[];
  /** The cost centers to pick, one picker each; `index` counts from 0. */
  prompts?: { index: number; name: string }[];
  /** A punch needs the phone's position. */
  check_distance?: boolean;
}
