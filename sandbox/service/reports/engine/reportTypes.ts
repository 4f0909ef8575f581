import type { Request } from 'express';
import type { Temporal } from 'temporal-polyfill';
import type { PivotChartRecord } from '../../../../ui/platform/orvantis/contract/chartRecords';
import type { ExploreHeader } from '../../../../ui/platform/orvantis/contract/explorerRecords';
import type { SavedTableView } from '../../../../ui/platform/orvantis/contract/tableRecords';
import type { ServerChartField } from '../../../../ui/platform/reportsFramework/reportCharts/model/ChartSettingTransformer';
import type { ChartSettingDto } from '../../../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import type {
  ReportCellValue,
  ReportExecutionResponse,
} from '../../../../ui/platform/services/reports/reportExecutionRecords';
import type { ServerDataType } from '../../../../ui/platform/services/reports/reportTypes';
import type {
  ReportChartType,
  ReportColumnFormat,
  ReportExecutionSettings,
  ReportSelector,
  ReportViewSettings,
  ServerColumn,
} from '../../../../ui/platform/services/reports/reportViewRecords';
import type { Language, Text } from '../../data/languages';
import type { LocaleId } from '../../data/locales';
import type { Service } from '../../Service';
import type { ReportSheet, SheetCell } from '../files/ReportSheet';

/** A value in a report's row, by which rows are compared and summed up. Cells show the value as text. */
export type Value = SheetCell['value'];

/** The context in which a report runs: the user, and what the user has selected. */
export interface ReportRun {
  service: Service;
  request: Request;
  company_id: number;
  language: Language;
  locale: LocaleId;
  today: Temporal.PlainDate;
  /** Parameters that the page with the report sets. */
  parameters: Record<string, unknown>;
  /** What the user has selected in the fields above the report, such as a period, by the fields' names. */
  chosen: Record<string, Record<string, unknown> | undefined>;
}

export type OwnSettings = Readonly<Record<string, unknown>>;

/** What users can set for a single column, such as which details it shows, in a form of its own. */
export interface ColumnForm<Row> {
  /** The name by which the client finds the form with the column's settings. */
  type: string;
  settings: OwnSettings;
  describe?: (language: Language) => OwnSettings;
  /** Writes the text of a cell as the user's settings for the column require. */
  write?: (row: Row, text: string, settings: OwnSettings) => string;
}

export interface ReportColumn<Row> {
  name: string;
  /** The column's header. A plain text is the same in all languages. */
  label: Text | string;
  /** By default, the column contains texts. */
  type?: ServerDataType;
  /** For columns that repeat, such as "Job 1" and "Job 2": the index of this one. */
  index?: number;
  /** Reads the column's value from a row. Days are YYYY-MM-DD, and times are minutes. */
  read: (row: Row) => Value;
  /** Set if cells show more than a text. */
  buildCell?: (row: Row, text: string) => ReportCellValue;
  isSummed?: boolean;
  form?: ColumnForm<Row>;
  /** Set if the column contains amounts of money. */
  getCurrency?: (row: Row) => string;
  alignment?: 'center' | 'right';
  /** Whether the column contains controls, such as checkboxes and buttons. */
  control?: boolean;
  /** Whether the column can't be used to sort, filter or group rows. */
  isOnlyShown?: boolean;
  /** Whether the column is missing until a user adds it to a view. */
  isExtra?: boolean;
  /** Whether users can't see the column. A view can still have filters on it. */
  isSecret?: boolean;
  /** All values that the column can contain, in the order in which the pivot explorer lists them. */
  listMembers?: (language: Language) => string[];
}

export interface ReportRowLink {
  label: string;
  route: string;
}

type DraftField = readonly [column: string, operation: string];

/** A chart that a report comes with. */
export interface ChartDraft
  extends Partial<Omit<ChartSettingDto, 'chart_title' | 'categories' | 'metrics'>> {
  title: Text;
  categories: readonly DraftField[];
  metrics: readonly DraftField[];
  /** Whether users can't change the chart, only copy it. */
  isDefined?: boolean;
  system?: boolean;
  report_chart_width?: number;
  report_chart_height?: number;
}

/** What the pivot explorer, with its table and charts, shows for a view that the report comes with. */
export interface ExplorerDraft {
  table?: SavedTableView;
  charts?: readonly PivotChartRecord[];
  header?: ExploreHeader;
}

/** What the pivot explorer shows for the report's built-in view. */
export interface ReportExplorerDraft extends ExplorerDraft {
  /** The text of links to the pivot explorer, such as "Hours by cost center, month and more". */
  label: Text;
  /**
   * The pivot explorer's header for the built-in view. It names the period that the pivot explorer covers,
   * which can be longer than the report's own.
   */
  describePeriod?: (run: ReportRun) => ExploreHeader;
}

/** A view that the report comes with. */
export interface ViewDraft {
  /** The view's id. Views without an id are numbered automatically. */
  id?: number;
  name: string;
  settings?: Partial<ReportViewSettings>;
  charts?: readonly ChartDraft[];
  explorer?: ExplorerDraft;
}

export interface ChartField {
  name: string;
  operation?: string | null;
}

/** A request for a chart's data: the settings of the view, and the fields of the chart. */
export interface ChartQuestion extends Asked {
  chart_fields?: ChartField[];
  chart_type?: string;
}

export type ChartRow = Record<string, string | number>;

/** The columns of a view that charts can be made of. */
interface ChartFields {
  category_fields: ServerChartField[];
  metric_fields: ServerChartField[];
}

/** What a report defines for its charts. A report without this has no charts. */
export interface ChartFacts<Row> {
  /** The charts of the report's built-in view. */
  standard?: readonly ChartDraft[];
  /** Chart types that only this report has. */
  types?: readonly ReportChartType[];
  listSelectors?: (run: ReportRun) => ReportSelector[];
  /** For each column, the report's own chart types that can show it. */
  ownTypes?: Record<string, string[]>;
  /** Metrics that only the report's own chart types have. */
  listMetrics?: (language: Language) => ServerChartField[];
  /** The rows for the report's own chart types. Returns `undefined` for the usual types. */
  readRatings?: (
    asked: ChartQuestion,
    rows: readonly Row[],
    run: ReportRun,
  ) => ChartRow[] | undefined;
}

interface ReportFacts {
  title: Text | string;
  /** What the pivot explorer shows for the report's built-in view. Without it, the report has none. */
  explorer?: ReportExplorerDraft;
  listSelectors?: (run: ReportRun) => ReportSelector[];
  /** The settings of the built-in view. Other views use its selectors and formats if they have none. */
  standard?: Partial<ReportViewSettings>;
  /** Further views that the report comes with. All reports except lookups also have some common ones. */
  views?: ViewDraft[];
  /** The custom columns of the report's built-in view, by name. */
  customColumns?: Record<string, ReportColumnFormat>;
  isLookup?: boolean;
  /** Whether users can pin any number of columns. */
  isPinnedFreely?: boolean;
}

/** The properties of a column that don't depend on its rows. */
export type ColumnFacts = Omit<ReportColumn<never>, 'read' | 'buildCell' | 'getCurrency'>;

export interface Report<Row> extends ReportFacts {
  charts?: ChartFacts<Row>;
  listColumns: (run: ReportRun) => ReportColumn<Row>[];
  /** Returns the rows before the view's filters are applied. */
  listRows: (run: ReportRun, asked?: Asked) => readonly Row[];
  getKey: (row: Row) => string | number;
  /** The name of a row for screen readers. `showDay` formats a day for the user. */
  describe: (row: Row, showDay: (day: string) => string) => string;
  /** The links in a row's menu. */
  listActions?: (row: Row, run: ReportRun) => ReportRowLink[];
  /** Why the report can't run. */
  fault?: string;
  /** Whether the report has too many rows to be counted. */
  isUncounted?: boolean;
  /** Whether a column has a total below each page ("page"), or each group of a column. By default it has. */
  isTotalShown?: (place: string, column: string, run: ReportRun) => boolean;
  /** Returns data for the response besides its rows and totals, such as the summary of a turnover report. */
  summarize?: (rows: readonly Row[], run: ReportRun) => Record<string, unknown>;
  /** For a report that isn't a table: the name of its layout, and the data for the layout. */
  layout?: { name: string; describe: (rows: readonly Row[], run: ReportRun) => object };
}

/** A report whose row type is hidden, so that all reports can be used in the same way. */
export interface OpenReport extends ReportFacts {
  /** The name of the layout, if the report isn't a table. */
  layoutName?: string;
  charts?: Omit<ChartFacts<never>, 'readRatings'>;
  listColumns: (run: ReportRun) => ColumnFacts[];
  /** Returns a page of rows, or the data for the report's own layout. */
  execute: (asked: Asked, run: ReportRun) => ReportExecutionResponse | object;
  /** Returns a page of rows with plain values, which the pivot explorer adds up and formats by itself. */
  explore: (asked: Asked, run: ReportRun) => ReportExecutionResponse;
  listExplorerColumns: (asked: Asked, run: ReportRun) => ServerColumn[];
  runChart: (asked: ChartQuestion, run: ReportRun) => ChartRow[];
  listChartFields: (asked: Asked, run: ReportRun) => ChartFields;
  listKeys: (asked: Asked, run: ReportRun) => (string | number)[];
  /** Returns all rows of a view, for exported files. */
  listSheet: (asked: Asked, run: ReportRun) => Omit<ReportSheet, 'title' | 'footer'>;
}

/** The settings with which a view runs, as requests contain them. */
export type Asked = Partial<ReportExecutionSettings>;
