import { copyFields } from '../objects/objectUtils';

/** Display settings derived from the user, filled each time the user is loaded. */
export interface ConfigRecord {
  features?: string[];
  manager?: unknown;
  locale?: string;
  /** Whether times are shown on a 12-hour clock. */
  ampm?: boolean;
  /** The user's decimal separator. */
  separator?: string;
  sep?: string;
  /** Whether total time is shown as decimal hours. */
  timeTotal?: boolean;
  /** Upper-case date pattern, such as "MM/DD/YYYY". */
  dateFormat?: string;
  shortYear?: boolean;
  /** The user's language as two letters, such as "en", but "ff" for the French of France. */
  lang?: string;
  /** The placeholder of an empty date field. */
  dateHolder?: string;
  /** The placeholder of an empty hours field. */
  bulkHolder?: string;
  am?: string;
  pm?: string;
  currency_symbol?: string;
  /** The separator between hours and minutes, or between hours and their decimals. */
  timeSep?: string;
  Permissions?: Record<string, unknown>;
  /** Whether the client runs in a frame of the classic site, so that links can open classic pages. */
  isBlendedUX?: boolean;
  /** Whether the client is embedded in another page, which sets this flag. */
  isEmbedMode?: boolean;
}

export interface ConfigClass extends ConfigRecord {}

export class ConfigClass {
  set(values: ConfigRecord) {
    copyFields(this, values);
  }
}

export const Config = new ConfigClass();
