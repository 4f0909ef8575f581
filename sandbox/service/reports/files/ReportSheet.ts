import type { ServerDataType } from '../../../../ui/platform/services/reports/reportTypes';
import type { ReportColumnFormat } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { LocaleId } from '../../data/locales';

/** All rows of a view, from which files of any type are created. */
export interface ReportSheet {
  title: string;
  locale: LocaleId;
  columns: SheetColumn[];
  rows: SheetRow[];
  /** The lines with the report's totals, one for each currency. */
  totals: SheetCell[][];
  /** The text below the rows, such as "Created on 01/02/2027". */
  footer: string;
}

export interface SheetColumn {
  label: string;
  type?: ServerDataType;
  format?: ReportColumnFormat;
  isRight: boolean;
  /** Whether the column is shown only in the headers of groups. Text files have no such headers. */
  isInHeads: boolean;
}

export interface SheetCell {
  /** The value behind `text`, such as a number or a day. Missing if the cell only has a text. */
  value?: string | number | boolean | null;
  text: string;
  currency?: string;
}

export interface SheetRow {
  cells: SheetCell[];
  /** The headers of the row's groups, the outermost first. */
  groups: string[];
  /** The lines with the totals of the groups that end with this row, the innermost first. */
  groupTotals: SheetCell[][];
}

/** Settings for exporting a view. */
export interface SheetSettings {
  portrait_mode: boolean;
  /** In inches. */
  margin_top: number;
  margin_right: number;
  margin_bottom: number;
  margin_left: number;
  /** In points. */
  font_size: number | string;
  /** How many levels of groups begin on a new page. */
  page_break_group: number;
  show_header: boolean;
  column_names: boolean;
  show_totals: boolean;
  default_dash: boolean;
  export_dash_as: string | null;
  /** An additional text in the header of each page. */
  extra_export_header_data?: string;
  watermark?: string;
}

/** The export settings of views in which no user has changed them. */
export const SHEET_SETTINGS: SheetSettings = {
  portrait_mode: false,
  font_size: 8,
  page_break_group: 0,
  margin_top: 0.5,
  margin_right: 0.5,
  margin_bottom: 0.5,
  margin_left: 0.5,
  show_header: true,
  column_names: true,
  show_totals: true,
  default_dash: false,
  export_dash_as: null,
};
