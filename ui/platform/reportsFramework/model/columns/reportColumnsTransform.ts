import { normalizeLabel } from '../../../services/reports/normalizeLabel';
import { ReportColumnDataType, type ServerDataType } from '../../../services/reports/reportTypes';
import type {
  ReportColumnFormat,
  ReportFilterOperatorOption,
  ServerColumn,
} from '../../../services/reports/reportViewRecords';
import { COLUMN_MAX_WIDTH, COLUMN_MIN_WIDTH } from '../reportConstants';
import type { ReportColumn } from '../reportRecords';
import { normalizeColumnAlignment } from './columnAlignment';
import { isVisibleColumn } from './columnVisibility';
import { groupRepeatableColumns } from './repeatableColumnsUtils';

/** The width of columns with checkboxes or actions, in px, as a text like the widths in formats. */
export const CONTROL_COLUMN_WIDTH = '40';
export const DEFAULT_COLUMN_FORMAT = { padding: ' ', export: true } satisfies ReportColumnFormat;

interface KnownColumn extends ServerColumn {
  /** Set if the client has already merged several columns, such as "Job 1" and "Job 2", into this one. */
  repeatableColumns?: ReportColumn[];
}

/** Converts the service's columns for the client. Those that repeat ("Job 1", "Job 2") become one. */
export function transformColumnsToUiFormat(columns: readonly KnownColumn[]) {
  const read = columns.map(transformSingleColumnToUiFormat);
  return [...groupRepeatableColumns(read).values()];
}

export function transformSingleColumnToUiFormat(column: KnownColumn): ReportColumn {
  const parts = column.repeatableColumns?.map(transformPart);
  return {
    ...internalizeColumnFormat(toUiDataType(normalizeColumnAlignment(column))),
    ...getClientFlags(column),
    label: normalizeLabel(column.label),
    ...(parts && { repeatableColumns: parts }),
  };
}

const transformPart = (part: ReportColumn): ReportColumn => ({
  ...internalizeColumnFormat(normalizeColumnAlignment(part)),
  ...getClientFlags(part),
  data_type: ReportColumnDataType.STRING,
});

const getClientFlags = (column: Pick<ServerColumn, 'control' | 'control_support'>) => ({
  isFixed: false,
  isVisible: isVisibleColumn(column),
});

/** Treats the column as text, since its cells are formatted. `server_data_type` is the real type. */
export const toUiDataType = (column: ServerColumn) => ({
  ...column,
  server_data_type: column.data_type,
  data_type: ReportColumnDataType.STRING,
});

type FormattedColumn = Pick<ServerColumn, 'format' | 'control'>;

export const internalizeColumnFormat = <Column extends FormattedColumn>(column: Column) => ({
  ...column,
  format: { ...DEFAULT_COLUMN_FORMAT, ...normalizeFormat(column) },
});

function normalizeFormat({ format, control }: FormattedColumn): ReportColumnFormat {
  const { width, label, ...rest } = format ?? {};
  const keptWidth = control ? CONTROL_COLUMN_WIDTH : limitWidth(width);
  return {
    ...rest,
    ...(label !== '' && label !== undefined && { label }),
    ...(keptWidth !== '' && keptWidth !== undefined && { width: keptWidth }),
  };
}

/** Limits a column's width. A width that is no number stays. */
function limitWidth(width: ReportColumnFormat['width']) {
  if (!width) return width;
  if (Number(width) > COLUMN_MAX_WIDTH) return COLUMN_MAX_WIDTH;
  return Number(width) < COLUMN_MIN_WIDTH ? COLUMN_MIN_WIDTH : width;
}

/** The columns that filter conditions and expressions can use, in the order of `fields`. */
export function transformColumns(fields: Readonly<Record<string, ServerColumn>>) {
  return Object.values(fields)
    .filter(({ filterable }) => filterable)
    .map(({ name, label, filter, data_type }) => ({
      name,
      label,
      dataType: ReportColumnDataType.STRING,
      serverDataType: data_type as ServerDataType | undefined,
      availableOperators: filter?.operators as ReportFilterOperatorOption[] | undefined,
    }));
}
