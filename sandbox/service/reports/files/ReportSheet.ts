import type { ServerDataType } from '../../../../ui/platform/services/reports/reportTypes';
import type { ReportColumnFormat } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { LocaleId } from '../../data/locales';

/** All rows of a view, as files of any kind are made of them. */
export interface ReportSheet {
  title: string;
  locale: LocaleId;
  columns: SheetColumn[];
  rows: SheetRow[];
  /** One for each currency. */
  totals: SheetCell[][];
}

export interface SheetColumn {
  label: string;
  type?: ServerDataType;
  format?: ReportColumnFormat;
  isRight: boolean;
  /** Only the heads of groups show it in pages. Other files have no such heads. */
  isInHeads: boolean;
}

export interface SheetCell {
  /** Missing where nothing is to be seen. */
  value?: string | number | boolean | null;
  text: string;
  currency?: string;
}

export interface SheetRow {
  cells: SheetCell[];
  /** The head of each of its groups, the outermost first. */
  groups: string[];
}

/** How people want a view exported. */
export interface SheetSettings {
  portrait_mode: boolean;
  /** In inches. */
  margin_top: number;
  margin_right: number;
  margin_bottom: number;
  margin_left: number;
  /** In points. */
  font_size: number | string;
  /** So many levels of groups begin on a new page. */
  page_break_group: number;
  show_header: boolean;
  column_names: boolean;
  show_totals: boolean;
  default_dash: boolean;
  export_dash_as: string | null;
  /** Stands in the head of pages. */
  extra_export_header_data?: string;
  watermark?: string;
}

/** Those of a view in which nobody has changed any. */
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
