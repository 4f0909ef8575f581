import { isDefined } from '../../../runtime/objects/objectUtils';
import type {
  FormatEntry,
  ReportViewAttributes,
  ReportViewSettings,
} from '../../../services/reports/reportViewRecords';
import { FORMAT_ATTRIBUTES } from '../columns/columnFormats';
import { getFilterKey } from '../filters/reportFilterUtils';
import type { ReportState } from '../ReportState';
import { reportToggles } from '../reportToggles';
import { toBeSavedSelectors } from '../selectors/selectorsTransform';
import {
  buildColumnFormats,
  buildColumnSettings,
  externalizeSorting,
  getCommonSettings,
  getOwnPaging,
} from './sentSettings';

interface ViewToSave {
  reportState: ReportState;
  reportTopLevelAttrs?: Pick<ReportViewAttributes, 'settings'>;
}

/** What a view stores: what it stored before, and over that all that can be changed here. */
export function getViewSettings({
  reportState: state,
  reportTopLevelAttrs,
}: ViewToSave): ReportViewSettings {
  const stored = state.storedView?.settings;
  const paging = getOwnPaging(state);
  const runImmediately = reportTopLevelAttrs?.settings?.run_immediately;
  const isKept = findKeptColumns(state);
  const formats = buildColumnFormats(state.columns);
  const columnSettings = buildColumnSettings(state.columns);
  return {
    ...stored,
    ...getCommonSettings(state),
    fields: state.fields,
    formats: layOver(stored?.formats, formats, isKept, keepUnknownAttributes),
    ...(reportToggles.hasColumnSettings() && {
      column_settings: layOver(stored?.column_settings, columnSettings, isKept),
    }),
    orders: layOver(stored?.orders, externalizeSorting(state.sorting)),
    selectors: toBeSavedSelectors(state.selectors, stored?.selectors),
    page: paging && { number: 0, size: paging.rowsOnPage },
    groups: state.groups,
    filter_collapsed: !state.isFilterPanelVisible,
    ...(isDefined(runImmediately) && { run_immediately: runImmediately }),
  };
}

type ColumnEntry = Pick<FormatEntry, 'field_name' | 'index'>;

/** The entries with what the view stores beside them, and those that have to stay. */
function layOver<Entry extends ColumnEntry>(
  stored: readonly Entry[] = [],
  entries: readonly Entry[],
  isKept = (_name: string) => false,
  merge = (before: Entry | undefined, entry: Entry): Entry => ({ ...before, ...entry }),
) {
  const byKey = new Map(stored.map((entry) => [getFilterKey(entry), entry]));
  return [
    ...entries.map((entry) => merge(byKey.get(getFilterKey(entry)), entry)),
    ...stored.filter(({ field_name }) => isKept(field_name)),
  ];
}

function keepUnknownAttributes(before: FormatEntry | undefined, entry: FormatEntry): FormatEntry {
  const unknown = Object.entries(before?.format ?? {}).filter(
    ([name]) => !FORMAT_ATTRIBUTES.some((known) => known === name),
  );
  return { ...before, ...entry, format: { ...Object.fromEntries(unknown), ...entry.format } };
}

/** Nobody has taken away a column that wasn't in sight, or that the report no longer has. */
function findKeptColumns({ columns, storedView }: ReportState) {
  const known = new Set(storedView?.report.columns?.map(({ name }) => name));
  const wereShown = storedView?.settings.fields.filter((name) => known.has(name)) ?? [];
  const changeable = new Set([...wereShown, ...columns.map(({ name }) => name)]);
  return (name: string) => !changeable.has(name);
}
