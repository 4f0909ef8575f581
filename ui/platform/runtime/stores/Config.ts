import { copyFields } from '../objects/objectUtils';

/** Display settings derived from the user, filled each time the user is loaded. */
export interface ConfigRecord {
  features?: string[];
  manager?: unknown;
  /** The user's locale code. */
  locale?: string;
  /** Times are shown on a 12-hour clock. */
  ampm?: boolean;
  /** The user's decimal separator. */
  separator?: string;
  sep?: string;
  /** Total time is shown as decimal hours. */
  timeTotal?: boolean;
  /** Upper-case date pattern, such as "MM/DD/YYYY". */
  dateFormat?: string;
  shortYear?: boolean;
  /** Two-letter language. */
  lang?: string;
  /** The placeholder of an empty date field. */
  dateHolder?: string;
  /** The placeholder of an empty hours field. */
  bulkHolder?: string;
  am?: string;
  pm?: string;
  currency_symbol?: string;
  /** What separates hours from minutes, or from their decimals. */
  timeSep?: string;
  Permissions?: Record<string, unknown>;
  /** Pages of the service's older site may stand between ours. */
  isBlendedUX?: boolean;
  /** Set by a page that embeds the client. */
  isEmbedMode?: boolean;
}

export interface ConfigClass extends ConfigRecord {}

export class ConfigClass {
  set(values: ConfigRecord) {
    copyFields(this, values);
  }
}

export const Config = new ConfigClass();
