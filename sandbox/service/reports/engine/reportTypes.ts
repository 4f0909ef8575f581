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

/** What the engine compares and sums. Cells show it as text. */
export type Value = SheetCell['value'];

/** Who asks for a report, and for what. */
export interface ReportRun {
  service: Service;
  request: Request;
  company_id: number;
  language: Language;
  locale: LocaleId;
  today: Temporal.PlainDate;
  /** Set by the place that shows the report. */
  parameters: Record<string, unknown>;
  /** Chosen by people, by the names of the report's selectors. */
  chosen: Record<string, Record<string, unknown> | undefined>;
}

export type OwnSettings = Readonly<Record<string, unknown>>;

/** What people can set for one column alone, in a form that a module brings along. */
export interface ColumnForm<Row> {
  /** By this, the page knows the form. */
  type: string;
  settings: OwnSettings;
  describe?: (language: Language) => OwnSettings;
  /** What a cell reads with these settings. */
  write?: (row: Row, text: string, settings: OwnSettings) => string;
}

export interface ReportColumn<Row> {
  name: string;
  /** A plain one is the same in all languages. */
  label: Text | string;
  /** Texts, if missing. */
  type?: ServerDataType;
  /** Of one that comes several times under its name. */
  index?: number;
  /** Days are YYYY-MM-DD, and times are minutes. */
  read: (row: Row) => Value;
  /** For cells that are more than their text. */
  draw?: (row: Row, text: string) => ReportCellValue;
  isSummed?: boolean;
  form?: ColumnForm<Row>;
  /** The address of a picture in place of a sum. */
  drawTotal?: (rows: readonly Row[]) => string;
  /** Of an amount of money. */
  getCurrency?: (row: Row) => string;
  alignment?: 'center' | 'right';
  /** It holds boxes, buttons and the like. */
  control?: boolean;
  /** It can't be sorted, filtered or grouped by. */
  isOnlyShown?: boolean;
  /** Not part of the report until somebody adds it to a view. */
  isExtra?: boolean;
  /** People may not see it, but a view can have conditions on it. */
  isSecret?: boolean;
  /** All that it can hold, in an order of its own. */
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
  /** People can only copy it. */
  isDefined?: boolean;
  system?: boolean;
  report_chart_width?: number;
  report_chart_height?: number;
}

/** What the explorer shows of a view that a report comes with. */
export interface ExplorerDraft {
  table?: SavedTableView;
  charts?: readonly PivotChartRecord[];
  header?: ExploreHeader;
}

/** A view that the report comes with. */
export interface ViewDraft {
  /** Numbered if missing. */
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

/** What runs a chart: a view, and what is made of its rows. */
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

/** The charts of a report. Without them, it has none. */
export interface ChartFacts<Row> {
  /** Of its standard view. */
  standard?: readonly ChartDraft[];
  /** Besides the usual ones. */
  types?: readonly ReportChartType[];
  listSelectors?: (run: ReportRun) => ReportSelector[];
  /** Which of these types a column serves. */
  ownTypes?: Record<string, string[]>;
  /** What only such charts measure. */
  listMetrics?: (language: Language) => ServerChartField[];
  /** The rows of charts that show more than sums; nothing for other types. */
  readRatings?: (
    asked: ChartQuestion,
    rows: readonly Row[],
    run: ReportRun,
  ) => ChartRow[] | undefined;
}

interface ReportFacts {
  title: Text | string;
  /** Its data can be explored. This is what its standard view shows then. */
  explorer?: ExplorerDraft;
  listSelectors?: (run: ReportRun) => ReportSelector[];
  /** What its standard view begins with; its selectors are those of other views, too. */
  standard?: Partial<ReportViewSettings>;
  /** A lookup has these views, any other report more. */
  views?: ViewDraft[];
  /** Those that its standard view has, by name. */
  customColumns?: Record<string, ReportColumnFormat>;
  isLookup?: boolean;
  /** Any number of its columns can be pinned. */
  isPinnedFreely?: boolean;
}

/** What is known of a column without its rows. */
export type ColumnFacts = Omit<ReportColumn<never>, 'read' | 'draw' | 'drawTotal' | 'getCurrency'>;

export interface Report<Row> extends ReportFacts {
  charts?: ChartFacts<Row>;
  listColumns: (run: ReportRun) => ReportColumn<Row>[];
  /** The conditions are applied to them later. */
  listRows: (run: ReportRun, asked?: Asked) => readonly Row[];
  getKey: (row: Row) => string | number;
  /** What a screen reader calls a row; days are written in the reader's way. */
  describe: (row: Row, showDay: (day: string) => string) => string;
  /** What each row's menu offers. */
  listActions?: (row: Row, run: ReportRun) => ReportRowLink[];
  /** Why it can't be made. */
  fault?: string;
  /** Its rows are too many to be counted. */
  isUncounted?: boolean;
  /** Whether a column has a sum below each page ("page"), or each group of a column. Missing for always. */
  isTotalShown?: (place: string, column: string, run: ReportRun) => boolean;
  /** Further parts of the footer. */
  summarize?: (rows: readonly Row[], run: ReportRun) => Record<string, unknown>;
  /** For a report that no table shows: who draws it, and what that one gets. */
  layout?: { name: string; describe: (rows: readonly Row[], run: ReportRun) => object };
}

/** A report whatever its rows are. */
export interface OpenReport extends ReportFacts {
  /** Of a report that no table shows. */
  layoutName?: string;
  charts?: Omit<ChartFacts<never>, 'readRatings'>;
  listColumns: (run: ReportRun) => ColumnFacts[];
  /** One page, or what the report's own layout gets. */
  execute: (asked: Asked, run: ReportRun) => ReportExecutionResponse | object;
  /** The same page with plain values, which the explorer adds up and formats by itself. */
  explore: (asked: Asked, run: ReportRun) => ReportExecutionResponse;
  listExplorerColumns: (asked: Asked, run: ReportRun) => ServerColumn[];
  runChart: (asked: ChartQuestion, run: ReportRun) => ChartRow[];
  listChartFields: (asked: Asked, run: ReportRun) => ChartFields;
  listKeys: (asked: Asked, run: ReportRun) => (string | number)[];
  /** All rows, for files. */
  listSheet: (asked: Asked, run: ReportRun) => Omit<ReportSheet, 'title'>;
}

/** What runs a view. */
export type Asked = Partial<ReportExecutionSettings>;
