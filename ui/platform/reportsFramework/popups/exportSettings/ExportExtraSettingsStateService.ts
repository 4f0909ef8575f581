import type { ReportColumn } from '../../model/reportRecords';
import {
  type ColumnExportRow,
  type ColumnFormatUpdate,
  exportColumnsUtils,
} from './exportColumnsUtils';

type Margin = number | null | undefined;

/** The part of a view's `extra_settings` that the user edits. The rest, such as the watermark, stays. */
export interface ExtraExportSettings {
  portrait_mode?: boolean;
  margin_top?: Margin;
  margin_right?: Margin;
  margin_bottom?: Margin;
  margin_left?: Margin;
  /** The font size of exported files, in points. A text once the user has selected a size. */
  font_size?: number | string;
  /** The group level whose groups begin on a new page; 0 for none. */
  page_break_group?: number;
  show_header?: boolean;
  column_names?: boolean;
  show_totals?: boolean;
  /** Whether empty cells of text files get the service's own symbol, and not `export_dash_as`. */
  default_dash?: boolean;
  export_dash_as?: string | null;
}

interface Dash {
  isDefault: boolean;
  isEmpty: boolean;
  custom?: string | null;
}

type PlainEntries = Pick<
  ExtraExportSettings,
  | 'portrait_mode'
  | 'font_size'
  | 'page_break_group'
  | 'show_header'
  | 'column_names'
  | 'show_totals'
>;
interface FormValues extends Required<PlainEntries> {
  margins: Record<'top' | 'right' | 'bottom' | 'left', Margin>;
  dash: Dash;
}

/** The export settings while the user edits them. */
export type ExtraExportSettingsForm = {
  [Name in keyof FormValues]: { value: FormValues[Name] | undefined };
} & { dash: { value: Dash; hasError: boolean }; margins: { value: FormValues['margins'] } };

export type ChangeExtraSetting = <Name extends keyof FormValues>(
  value: FormValues[Name],
  name: Name,
) => void;

export interface ExportExtraSettingsState {
  exportableColumns: readonly ReportColumn[];
  columnsTableData: readonly ColumnExportRow[];
  /** The names of the columns that are exported. */
  selectedRows: readonly string[];
  /** The names of the columns that the search has found. */
  filteredRows: readonly string[];
  extraExportSettings: ExtraExportSettingsForm;
}

export interface ExportExtraSettingsResult {
  extraExportSettings: Required<ExtraExportSettings> & Record<string, unknown>;
  columnsSettingsUpdates: ColumnFormatUpdate[];
}

/** Functions for the state of the popup for export settings. The state itself is never mutated. */
export const ExportExtraSettingsStateService = {
  buildInitialState({
    columns,
    extraExportSettings = {},
  }: {
    columns: readonly ReportColumn[];
    extraExportSettings?: ExtraExportSettings;
  }): ExportExtraSettingsState {
    const exportableColumns = exportColumnsUtils.getExportableColumns({ columns });
    return {
      exportableColumns,
      columnsTableData: exportColumnsUtils.columnsToTableData(exportableColumns),
      selectedRows: exportColumnsUtils.getSelectedColumns(exportableColumns),
      filteredRows: exportableColumns.map(({ name }) => name),
      extraExportSettings:
        ExportExtraSettingsStateService.convertInputSettingsToUI(extraExportSettings),
    };
  },

  convertInputSettingsToUI: (settings: ExtraExportSettings): ExtraExportSettingsForm => ({
    portrait_mode: { value: settings.portrait_mode },
    margins: {
      value: {
        top: settings.margin_top,
        right: settings.margin_right,
        bottom: settings.margin_bottom,
        left: settings.margin_left,
      },
    },
    font_size: { value: settings.font_size },
    page_break_group: { value: settings.page_break_group },
    column_names: { value: settings.column_names },
    show_header: { value: settings.show_header },
    show_totals: { value: settings.show_totals },
    dash: {
      value: {
        isDefault: settings.default_dash === true,
        isEmpty: settings.default_dash !== true && !settings.export_dash_as,
        custom: settings.export_dash_as,
      },
      hasError: false,
    },
  }),

  convertUISettingsToInput: ({ margins, dash, ...form }: ExtraExportSettingsForm) =>
    ({
      portrait_mode: form.portrait_mode.value,
      margin_top: margins.value.top,
      margin_right: margins.value.right,
      margin_bottom: margins.value.bottom,
      margin_left: margins.value.left,
      font_size: form.font_size.value,
      page_break_group: form.page_break_group.value,
      column_names: form.column_names.value,
      show_header: form.show_header.value,
      show_totals: form.show_totals.value,
      default_dash: dash.value.isDefault,
      export_dash_as: dash.value.custom,
    }) as ExportExtraSettingsResult['extraExportSettings'],

  /** Changes an export setting. A change of `dash`, the symbol for empty cells, also removes its error. */
  changeSetting<Name extends keyof FormValues>(
    state: ExportExtraSettingsState,
    value: FormValues[Name],
    name: Name,
  ): ExportExtraSettingsState {
    const entry = name === 'dash' ? { value, hasError: false } : { value };
    return {
      ...state,
      extraExportSettings: { ...state.extraExportSettings, [name]: entry },
    };
  },

  changeColumn: (
    state: ExportExtraSettingsState,
    rowName: string,
    columnName: keyof ColumnExportRow,
    value: unknown,
  ): ExportExtraSettingsState => ({
    ...state,
    columnsTableData: state.columnsTableData.map((row) =>
      row.name === rowName ? { ...row, [columnName]: value } : row,
    ),
  }),

  /** Rows that the search hides stay selected or unselected, whatever the table reports. */
  changeRowSelection(
    state: ExportExtraSettingsState,
    reported: readonly string[],
  ): ExportExtraSettingsState {
    const [before, shown] = [new Set(state.selectedRows), new Set(state.filteredRows)];
    const hidden = state.columnsTableData
      .map(({ name }) => name)
      .filter((name) => before.has(name) && !shown.has(name));
    const chosen = new Set(reported);
    return {
      ...state,
      selectedRows: [...hidden, ...state.filteredRows.filter((name) => chosen.has(name))],
    };
  },

  setValidationErrors(state: ExportExtraSettingsState): ExportExtraSettingsState {
    const { dash } = state.extraExportSettings;
    const { isDefault, isEmpty, custom } = dash.value;
    const hasError = !isDefault && !isEmpty && !custom;
    return {
      ...state,
      extraExportSettings: { ...state.extraExportSettings, dash: { ...dash, hasError } },
    };
  },

  isEverythingValid: ({ extraExportSettings }: ExportExtraSettingsState) =>
    !extraExportSettings.dash.hasError,

  convertToExternalFormat: (state: ExportExtraSettingsState): ExportExtraSettingsResult => ({
    extraExportSettings: ExportExtraSettingsStateService.convertUISettingsToInput(
      state.extraExportSettings,
    ),
    columnsSettingsUpdates: exportColumnsUtils.getSettingsUpdates({
      ...state,
      columns: state.exportableColumns,
    }),
  }),
};
