import type {
  FormatEntry,
  OrderEntry,
  ReportColumnFormat,
  ReportExecutionSettings,
  ReportGroup,
} from '../../../services/reports/reportViewRecords';
import { FORMAT_ATTRIBUTES } from '../columns/columnFormats';
import { isVisibleColumn } from '../columns/columnVisibility';
import { repeatableColumnName } from '../columns/repeatableColumnsUtils';
import { indexStoredFormats } from '../columns/storedFormats';
import { getFilterEntry } from '../filters/reportFilterUtils';
import type { ReportState } from '../ReportState';
import type { ReportColumn, ReportSortItem } from '../reportRecords';
import { reportToggles } from '../reportToggles';
import { toBeSentSelectors } from '../selectors/selectorsTransform';

/** The settings with which a view runs, whether its rows are shown, counted or exported. */
export function settingsForExecution(state: ReportState): ReportExecutionSettings {
  const shown = new Set(state.columns.filter(isVisibleColumn).map(({ name }) => name));
  const paging = getOwnPaging(state);
  return {
    ...getCommonSettings(state),
    id: state.id,
    name: state.name,
    fields: [...new Set(state.fields)].filter((name) => shown.has(name)),
    formats: buildColumnFormats(state),
    ...(reportToggles.hasColumnSettings() && {
      column_settings: buildColumnSettings(state.columns),
    }),
    orders: externalizeSorting(state.sorting),
    selectors: toBeSentSelectors(state.selectors),
    page: paging && { number: paging.pageNumber - 1, size: paging.rowsOnPage },
    groups: state.groups?.length ? state.groups.map(withoutColumns) : null,
  };
}

/** The settings with which a view is exported, including the header and watermark that the page adds. */
export function settingsForExport(state: ReportState) {
  const { extra_settings, custom_extra_settings: own } = state;
  return settingsForExecution({
    ...state,
    extra_settings: {
      ...extra_settings,
      ...(own?.extra_export_header_data && {
        extra_export_header_data: own.extra_export_header_data,
      }),
      ...(own?.watermark && { watermark: own.watermark }),
    },
  });
}

/** The settings that are sent both to run and to save a view. */
export const getCommonSettings = (state: ReportState) => ({
  filters: Object.values(state.filters).map(getFilterEntry),
  custom_filter: state.custom_filter,
  extra_settings: state.extra_settings,
  parameters: state.parameters,
  view_mode: state.view_mode,
  ...(reportToggles.hasRowActions() && { show_actions_menu: state.show_actions_menu }),
});

/** The view's own paging. Responses set `paging` for every view, but sending it would cut rows off. */
export const getOwnPaging = ({ paging, storedView }: ReportState) =>
  !storedView || storedView.settings.page ? paging : undefined;

const withoutColumns = ({ columns: _, ...group }: ReportGroup): ReportGroup => group;

export const externalizeSorting = (sorting: readonly ReportSortItem[]): OrderEntry[] =>
  sorting.map(({ name, index, isDescending }) => ({
    field_name: name,
    index,
    is_descending: isDescending,
  }));

/** The formats of the columns. Columns that repeat, such as "Job 1" and "Job 2", have one format each. */
export function buildColumnFormats({
  columns,
  storedView,
}: {
  columns: readonly ReportColumn[];
  storedView?: ReportState['storedView'];
}): FormatEntry[] {
  const stored = indexStoredFormats(storedView);
  const toEntry = (name: string, format?: ReportColumnFormat | null, index?: number) => {
    if (!format) return [];
    const unknown = pickUnknown(stored.get(repeatableColumnName(name, index)));
    const sent = { ...unknown, ...externalizeFormat(format) };
    return [{ field_name: name, ...(index !== undefined && { index }), format: sent }];
  };
  const entries = columns.flatMap(({ name, format, repeatableColumns }): FormatEntry[] => {
    if (!repeatableColumns) return toEntry(name, format);
    return repeatableColumns.flatMap((part, place) =>
      toEntry(name, part.format, part.index ?? place),
    );
  });
  return reportToggles.hasFrozenFormats() ? numberFrozenColumns(entries) : entries;
}

/** Format attributes that the client doesn't know, so the user can't have removed them. */
const pickUnknown = (format: ReportColumnFormat = {}) =>
  Object.fromEntries(
    Object.entries(format).filter(([name]) => !FORMAT_ATTRIBUTES.some((known) => known === name)),
  );

function externalizeFormat(format: ReportColumnFormat): ReportColumnFormat {
  const { alignment, width } = format;
  return {
    ...format,
    ...(alignment && { alignment: alignment.charAt(0).toUpperCase() + alignment.slice(1) }),
    ...(width === '' && { width: 0 }),
  };
}

/** The service counts pinned columns from 0, in the order of the table. */
function numberFrozenColumns(entries: readonly FormatEntry[]) {
  let order = 0;
  return entries.map((entry) => {
    const { freeze } = entry.format;
    if (freeze?.side !== 'LEFT') return entry;
    const numbered = { ...entry.format, freeze: { ...freeze, order } };
    order += 1;
    return { ...entry, format: numbered };
  });
}

export const buildColumnSettings = (columns: readonly ReportColumn[]) =>
  columns.flatMap(({ name, column_settings }) =>
    column_settings?.settings ? { field_name: name, settings: column_settings.settings } : [],
  );
