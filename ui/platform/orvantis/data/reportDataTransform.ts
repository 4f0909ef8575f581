import { normalizeLabel } from '../../services/reports/normalizeLabel';
import type {
  ReportSettingsResponse,
  ReportViewSettings,
  ServerColumn,
} from '../../services/reports/reportViewRecords';
import { EXPLORE_EXECUTION_PAGE_SIZE, NULL_DIMENSION_VALUES } from '../contract/exploreSettings';
import type { PivotFieldEntry, PivotFieldMapping } from '../contract/fieldMapping';
import type { ExplorerExecutionRequest } from '../contract/InsightExplorerApi';
import { PivotData } from '../engine/PivotData';

const EXECUTED_SETTINGS = [
  'fields',
  'formats',
  'filters',
  'orders',
  'selectors',
  'parameters',
  'extra_settings',
  'view_mode',
] as (keyof ReportViewSettings)[];

/** The request for the rows of a report's view, without groups: the pivot explorer groups them itself. */
export const buildExecutionRequest = ({
  id,
  name,
  settings,
}: Pick<ReportSettingsResponse, 'id' | 'name' | 'settings'>): ExplorerExecutionRequest => ({
  id,
  name,
  ...Object.fromEntries(EXECUTED_SETTINGS.map((setting) => [setting, settings[setting]])),
  page: { number: 0, size: EXPLORE_EXECUTION_PAGE_SIZE },
  groups: null,
});

type Column = Pick<ServerColumn, 'name' | 'index'>;

/** If the report contains a column several times, each of them is a field of its own. */
const getUniqueName = ({ name, index }: Column) =>
  index === undefined || index === null ? name : `{${name}###${index}}`;

const DATE_TYPES: readonly unknown[] = ['date string', 'datetime'];

/** The fields in the order of the report, each date followed by a field for its year, month and day. */
export function buildFieldMapping(columns: readonly ServerColumn[] = []): PivotFieldMapping {
  const mapping: Record<string, PivotFieldEntry> = {};
  for (const column of columns) {
    const entry = toFieldEntry(column);
    if (!entry) continue;
    const { uniqueName, caption, type } = entry;
    mapping[uniqueName] = entry;
    if (!DATE_TYPES.includes(type)) continue;
    const parts = `${uniqueName}Split`;
    mapping[parts] = {
      uniqueName: parts,
      dataColumnName: uniqueName,
      type: 'date',
      caption,
      isExtraColumn: true,
    };
  }
  return mapping;
}

/** `undefined` if the service doesn't describe how the pivot explorer can use the column. */
function toFieldEntry(column: ServerColumn): PivotFieldEntry | undefined {
  const { name, index, format, insight_explorer_metadata: metadata } = column;
  if (!metadata?.type) return undefined;
  return {
    uniqueName: getUniqueName(column),
    ...(typeof index === 'number' && { index }),
    dataColumnName: name,
    type: metadata.type,
    caption: normalizeLabel(format?.label) || normalizeLabel(column.label),
    uniqueSortedValues: metadata.unique_sorted_values,
    columnDefaultFormatType: metadata.column_default_format_type,
    availableAggregations: metadata.aggregations ?? [],
    pivotType: column.pivot_type,
    pivotObjectId: column.pivot_object_id,
    pivotMetadata: column.pivot_metadata,
    customColumnFormat: { currencyCode: format?.currency_code },
  };
}

/** Stores the pages of a report's rows, whose values are in the order of `columns`. */
export function createPivotData(
  mapping: PivotFieldMapping,
  columns?: readonly (Column | null)[] | null,
) {
  const positions = new Map<string, number>();
  columns?.forEach((column, position) => {
    if (!column) return;
    const uniqueName = getUniqueName(column);
    if (!positions.has(uniqueName)) positions.set(uniqueName, position);
  });
  const fields = Object.values(mapping).flatMap((field) => {
    // Stores no values for a date's year, month and day, since these are read from the date itself.
    if (!field || field.isExtraColumn) return [];
    const { uniqueName, uniqueSortedValues } = field;
    return {
      uniqueName,
      position: positions.get(uniqueName),
      uniqueSortedValues: uniqueSortedValues ?? undefined,
    };
  });
  return new PivotData(fields, NULL_DIMENSION_VALUES);
}
