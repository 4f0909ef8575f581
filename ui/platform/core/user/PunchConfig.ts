/** A time zone as it is stored in the user's records. */
export type AccountTimezone = {
  /** The time zone's name, such as "America/New_York". */
  name?: string;
  /** The offset from UTC in ms, positive east of Greenwich, on the day on which the record was stored. */
  current_offset?: number;
  display_name?: string;
  /** `current_offset` as a text, such as "-08:00"; calculated at each read. */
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
  /** The punch button's state: empty for an active button; "inactive" renders a secondary button. */
  state?: '' | 'inactive' | 'disabled';
  trackingId?: string;
  config?: { custom_punch_button_id?: number | string };
}

/** How the user may punch while the phone can't reach the service. */
export interface PunchConfig {
  punch_offline?: boolean;
  buttons?: PunchButton[];
  offline_punch_eins?: EinRecord[];
  /** The cost centers that the user has to choose, with one picker each; `index` counts from 0. */
  prompts?: { index: number; name: string }[];
  /** Whether a punch needs the phone's position. */
  check_distance?: boolean;
}
