/*
 * Turns a report's answer and view into the table's columns, and lists the columns that a text
 * search can use. The converters are made first, one for each cell type; buildColumns then picks
 * one for each cell as it is drawn. Cells are found by the key from getCellKey, the same one under
 * which readRows stored them, so both sides have to build it alike.
 */
import type { SearchOption } from '../../components/advanceTable/TableSearchBar';
import type {
  CellConverterDefinition,
  CellConverter as Converter,
  ReportCellValue,
  ReportContext,
} from '../../components/lookupsReportBased/common/reportContract';
import type { TableColumn } from '../../components/table/TableColumn';
import { COLUMN_ALIGNMENT } from '../../components/table/tableConstants';
import { CellConverter } from '../converters/CellConverter';
import { getCellKey, isBox, isTypedCell, type ReportRow } from './readReport';
import type { ReportAnswer, ReportView } from './reportRequests';

/** Draws the cells that nobody has brought a converter for. */
class LabelConverter extends CellConverter {
  override getTextualData(value: ReportCellValue) {
    const label = isTypedCell(value) ? value.properties?.label : value;
    // The number 0 becomes the text "0", while null, a missing cell or a label of another type
    // gives undefined.
    return typeof label === 'string' || typeof label === 'number' ? String(label) : undefined;
  }
}
const labels = new LabelConverter();

export type Converters = ReadonlyMap<string | undefined, Converter>;

/**
 * Each definition gets the base class and returns the class to instantiate. One instance then
 * serves all cells of its type.
 */
export const createConverters = (
  definitions: Readonly<Record<string, CellConverterDefinition>> = {},
): Converters =>
  new Map(
    Object.entries(definitions).map(([type, define]) => [type, new (define(CellConverter))()]),
  );

interface ColumnsSource {
  view: ReportView;
  answer?: ReportAnswer;
  rows: readonly ReportRow[];
  converters: Converters;
  context: ReportContext;
}

/** The columns of the answer. Of those for boxes and buttons, only what can be drawn. */
export function buildColumns({ view, answer, rows, converters, context }: ColumnsSource) {
  // Looked up by the plain name, so "pay_0" and "pay_1" share the settings of "pay".
  const known = new Map(view.report.columns.map((column) => [column.name, column]));
  const columns = (answer?.header?.columns ?? []).flatMap((sent): TableColumn<ReportRow>[] => {
    const name = getCellKey(sent);
    const { sortable, control, alignment } = known.get(sent.name) ?? {};
    const draw = ({ cells, option }: ReportRow) => {
      const value = cells[name];
      // Plain values and types without a converter both end up with the label converter.
      const own = isTypedCell(value) && converters.get(value.type);
      const row = { [name]: value, rowDescription: option?.name };
      return (own || labels).render(value, context, row, false, true);
    };
    // Boxes don't count here, so a control column with nothing but boxes and empty cells is left
    // out, as is one without rows.
    const isThere = (row: ReportRow) => !isBox(row.cells[name]) && Boolean(draw(row));
    if (control && !rows.some(isThere)) return [];
    return [
      {
        name,
        label: sent.label,
        isSortable: sortable,
        isWidthByContent: control,
        alignment: alignment === COLUMN_ALIGNMENT.RIGHT ? alignment : undefined,
        cellRender: ({ data }) => draw(data),
      },
    ];
  });
  // On phones there is room for one.
  return columns.map((column, place) => ({ ...column, isTransformOnMobile: place > 0 }));
}

/** The view's columns in which a text can be looked for. */
export function listSearchable({ settings, report }: ReportView): SearchOption[] {
  const shown = new Set(settings.fields);
  return report.columns
    .filter(({ name, filterable, filter }) => {
      const operators = filter?.operators;
      // A column that lists no operators counts as searchable, but one with an empty list doesn't.
      const isLikeOffered = !operators || operators.some((operator) => operator.name === 'like');
      return filterable && isLikeOffered && shown.has(name);
    })
    .map(({ name, label }) => ({ value: name, label: label ?? name }));
}
