import { isDefined } from '../../../runtime/objects/objectUtils';
import type {
  FormatEntry,
  ReportViewAttributes,
  ReportViewSettings,
} from '../../../services/reports/reportViewRecords';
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

/** The settings that a save stores: those stored before, updated with all that the client can change. */
export function getViewSettings({
  reportState: state,
  reportTopLevelAttrs,
}: ViewToSave): ReportViewSettings {
  const stored = state.storedView?.settings;
  const paging = getOwnPaging(state);
  const runImmediately = reportTopLevelAttrs?.settings?.run_immediately;
  const { isTakenAway, isInSight } = compareWithStored(state);
  const formats = buildColumnFormats(state);
  const columnSettings = buildColumnSettings(state.columns);
  return {
    ...stored,
    ...getCommonSettings(state),
    fields: state.fields,
    // Preserves the formats of repeated columns, such as "Job 3", that the loaded rows don't need.
    formats: mergeWithStored(stored?.formats, formats, (name) => !isTakenAway(name)),
    ...(reportToggles.hasColumnSettings() && {
      column_settings: mergeWithStored(
        stored?.column_settings,
        columnSettings,
        (name) => !isTakenAway(name) && !isInSight(name),
      ),
    }),
    orders: mergeWithStored(stored?.orders, externalizeSorting(state.sorting)),
    selectors: toBeSavedSelectors(state.selectors, stored?.selectors),
    page: paging && { number: 0, size: paging.rowsOnPage },
    groups: state.groups,
    filter_collapsed: !state.isFilterPanelVisible,
    ...(isDefined(runImmediately) && { run_immediately: runImmediately }),
  };
}

type ColumnEntry = Pick<FormatEntry, 'field_name' | 'index'>;

/** Merges entries about columns with their stored versions, and adds stored ones that `isKept` accepts. */
function mergeWithStored<Entry extends ColumnEntry>(
  stored: readonly Entry[] | null | undefined,
  entries: readonly Entry[],
  isKept = (_name: string) => false,
) {
  const before = new Map(stored?.map((entry) => [getFilterKey(entry), entry]));
  const written = new Set(entries.map(getFilterKey));
  const others = stored?.filter(
    (entry) => isKept(entry.field_name) && !written.has(getFilterKey(entry)),
  );
  return [
    ...entries.map((entry) => ({ ...before.get(getFilterKey(entry)), ...entry })),
    ...(others ?? []),
  ];
}

/** A column counts as removed only if the stored view showed it and the report still has it. */
function compareWithStored({ columns, storedView }: ReportState) {
  const known = new Set(storedView?.report.columns?.map(({ name }) => name));
  const wereShown = new Set(storedView?.settings.fields?.filter((name) => known.has(name)));
  const shown = new Set(columns.map(({ name }) => name));
  return {
    isInSight: (name: string) => shown.has(name),
    isTakenAway: (name: string) => wereShown.has(name) && !shown.has(name),
  };
}
