/*
 * Holds the layout, settings and data of one pivot table and derives from them what viewers and
 * charts show. `renderTable` fills it from stored settings and data. Later edits go through
 * `change`, which swaps in a new content object and asks for one drawing notification per
 * microtask. Viewers then call `getDrawing`, which rebuilds just the cached parts whose inputs
 * differ, and charts are compared with the inputs of their last update. Without data there is no
 * drawing, no chart data and no report change event, so `renderTable` has to come before these.
 */
import { Listeners } from '../../core/collections/Listeners';
import { areArraysEqualByValue } from '../../core/collections/listUtils';
import type { ChartDataRequest, ReceiveChartData } from '../contract/chartData';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import {
  PIVOT_EVENTS,
  type PivotEvent,
  type PivotMember,
  type TableApi,
  type TableDataModel,
  type TableFieldDescription,
  type TableOptions,
  type TableReport,
  type TableSliceField,
} from '../contract/TableApi';
import {
  DEFAULT_GRID_OPTIONS,
  type MetricFormat,
  type MetricKey,
  type PivotCondition,
  type PivotFieldFilter,
  type PivotSlice,
  type PivotSliceMeasure,
  type PivotSort,
  readGridOptions,
  type SavedTableView,
} from '../contract/tableRecords';
import { type AxisPlace, getPath } from '../engine/axis';
import { buildChartData } from '../engine/chartData';
import { type AxisFolding, FOLDED, toggleGroup, UNFOLDED } from '../engine/folding';
import { listMembers } from '../engine/memberOrder';
import { getMemberName, type PivotData } from '../engine/PivotData';
import { buildPivotTable, type PivotTable } from '../engine/PivotTable';
import { readFormula } from '../engine/readFormula';
import {
  ALL_FOLDED,
  cleanFilter,
  readFolding,
  readSorting,
  replaceWholeSplits,
} from '../engine/storedSlice';
import { MetricFormatService } from '../formats/MetricFormatService';
import { findByUniqueName, upsertInList } from '../rules/exploreUtils';
import { getActiveMeasures } from '../rules/measureUtils';
import { filterField, findSliceField } from '../rules/sliceFields';
import { createChartNames } from './chartNames';
import { createDrawing } from './createDrawing';
import type { DrawnTable, PivotAxis, TableDrawing } from './DrawnTable';
import {
  describeFields,
  describeFormula,
  describeMetric,
  describeSliceField,
  listFormulas,
} from './fieldDescriptions';
import { readMember } from './memberTexts';
import { PopupsService } from './PopupsService';
import { getPivotSettings } from './pivotSettings';
import { addCondition, addFormulas, defineMetric, keepPlaces, sortField } from './sliceChanges';
import { TableApiAdapterService } from './TableApiAdapterService';
import { TableEvents } from './TableEvents';
import { TableEventsService } from './TableEventsService';

/** The stored settings of the table, except for formats and height, which are in `dataModel`. */
interface TableContent {
  slice: PivotSlice;
  conditions: readonly PivotCondition[];
  options: TableOptions;
}

/** A cached result. It is valid while its inputs stay the same. */
interface Made<Result> {
  inputs: readonly unknown[];
  result: Result;
}

/**
 * Returns the previous object itself when the inputs are equal, so its `result` keeps its
 * identity. `inputs` must list what `make` depends on, because a value left out can change without
 * causing a new result.
 */
function makeOnce<Result>(
  made: Made<Result> | undefined,
  inputs: readonly unknown[],
  make: () => Result,
): Made<Result> {
  return made && areArraysEqualByValue(made.inputs, inputs) ? made : { inputs, result: make() };
}

interface ChartSubscription {
  request: ChartDataRequest;
  onUpdate: ReceiveChartData;
  /** The inputs of the chart's last update. */
  inputs: readonly unknown[];
}

/**
 * Shared by all tables and assigned again by `endTable`, so it must not be mutated. Changes to the
 * content build new objects instead.
 */
const EMPTY_CONTENT: TableContent = {
  slice: {},
  conditions: [],
  options: { grid: DEFAULT_GRID_OPTIONS },
};

const EMPTY_MODEL: TableDataModel = { formats: [], metaFields: {} };

/** The pivot explorer's table without its rendering: its layout and settings, and the resulting data. */
export class ExplorerTable implements TableApi, DrawnTable {
  isTableInitialized = false;
  /**
   * The services receive a table whose later fields, such as `events`, aren't initialized yet.
   * Their constructors may store the reference but not call the table.
   */
  readonly tableApiAdapterService = new TableApiAdapterService(this);
  readonly tableEventsService = new TableEventsService(this);
  readonly popupsService = new PopupsService(this);
  /**
   * Set separately from the content, and kept when `renderTable` replaces one table with another.
   * Only `end` empties it.
   */
  private dataModel = EMPTY_MODEL;
  private data?: PivotData;
  private content = EMPTY_CONTENT;
  private readonly events = new TableEvents();
  /**
   * Unlike event handlers, viewers stay subscribed when a table ends, so they can show the next
   * one.
   */
  private readonly viewers = new Listeners();
  private charts: readonly ChartSubscription[] = [];
  private drawing?: TableDrawing;
  /** What is rendered of the table, except for the expanded groups, which change separately. */
  private unfolded?: Made<Omit<TableDrawing, 'folding'>>;
  private isDrawingAsked = false;

  /** The cached pivot table, which is calculated again when its inputs change. */
  private table?: Made<PivotTable>;
  private fieldList?: Made<readonly TableFieldDescription[]>;

  /** All fields and metrics of the table. The list stays the same until a field or formula changes. */
  get fields() {
    const { metaFields } = this.dataModel;
    const { measures = [] } = this.content.slice;
    // `updateStoreAfterGridDraw` compares this list by identity to decide whether to update the
    // store. A new array on each read would update the store after each drawing.
    this.fieldList = makeOnce(this.fieldList, [metaFields, measures], () => [
      ...describeFields(metaFields),
      ...listFormulas({ measures }).map(describeFormula),
    ]);
    return this.fieldList.result;
  }

  renderTable({
    tableViewData,
    reportData,
    isReadOnly,
  }: {
    tableViewData?: SavedTableView | null;
    reportData: PivotData;
    isReadOnly?: boolean;
  }) {
    // Drops the event handlers, reactions and charts of the previous table, so those for the new
    // one have to be registered after this call. The data model stays, and `compileReport` reads
    // its fields and formats, so it has to be set before.
    this.endTable();
    // Must precede `readReport`, which replaces whole splits only if there is data.
    this.data = reportData;
    this.isTableInitialized = true;
    const report = this.tableApiAdapterService.compileReport({ tableViewData });
    // Assigned directly rather than through `change`, so that filling the table emits no
    // `REPORT_CHANGE` and doesn't mark the page's content as dirty.
    this.content = this.readReport({ ...report, options: { ...report.options, isReadOnly } });
    this.draw();
    // Comes after `draw`, whose microtask is queued first. Handlers registered in the same task
    // therefore receive the drawing events before `REPORT_COMPLETE`.
    this.events.completeReport();
  }

  /** Removes the table with all its data and listeners. */
  end() {
    this.endTable();
    this.dataModel = EMPTY_MODEL;
    this.isTableInitialized = false;
    // The data is already gone, so this emits no drawing events. It still calls the viewers, for
    // which `getDrawing` now returns undefined.
    this.draw();
  }

  /**
   * Leaves the old `drawing` in place, so each caller must call `draw` afterwards, which discards
   * it and notifies the viewers.
   */
  private endTable() {
    this.events.clear();
    this.tableEventsService.clear();
    this.charts = [];
    this.data = undefined;
    this.content = EMPTY_CONTENT;
    this.table = undefined;
    this.unfolded = undefined;
  }

  refresh() {
    this.draw();
  }

  /**
   * Callers may edit the returned slice, conditions, formats and options, as these are copies.
   * Formulas are added to the mapping under their unique names, where `readReport` looks for them
   * when the report comes back through `setReport`.
   */
  getReport(): TableReport {
    const { slice, conditions, options } = this.content;
    const { metaFields, formats } = this.dataModel;
    const formulas = (slice.measures ?? []).flatMap(({ uniqueName, caption, formula }) =>
      formula ? [[uniqueName, { uniqueName, caption, formula }] as const] : [],
    );
    return {
      ...structuredClone({ slice, conditions: [...conditions], formats, options }),
      dataSource: { mapping: { ...metaFields, ...Object.fromEntries(formulas) } },
    };
  }

  setReport(report: TableReport) {
    this.dataModel = { ...this.dataModel, formats: structuredClone(report.formats) };
    const { isReadOnly } = this.content.options;
    // The current `isReadOnly` is only a default here: a report that has the property overrides
    // it, since the later spread wins.
    this.change(this.readReport({ ...report, options: { isReadOnly, ...report.options } }));
    this.events.completeReport();
  }

  private readReport({ slice, conditions, options, dataSource }: TableReport): TableContent {
    const stored = addFormulas(structuredClone(slice), dataSource.mapping);
    const read = this.data ? replaceWholeSplits(stored, this.data) : stored;
    // `keepPlaces` compares with the slice that is still current, so this has to run before the
    // new content is assigned.
    return {
      slice: keepPlaces(this.content.slice, read),
      conditions: conditions.reduce(addCondition, []),
      options: { ...options, grid: readGridOptions(options.grid) },
    };
  }

  getOptions() {
    return structuredClone(this.content.options);
  }

  setOptions(options: TableOptions) {
    // Replaces the options as a whole instead of merging them. To change one option, start from
    // the result of `getOptions`.
    this.change({ options: { ...options, grid: readGridOptions(options.grid) } });
  }

  getDataModel() {
    return this.dataModel;
  }

  setDataModelProp<Key extends keyof TableDataModel>(key: Key, value: TableDataModel[Key]) {
    this.dataModel = { ...this.dataModel, [key]: value };
    // A new height is stored without notifying viewers. Other keys redraw the table, but emit no
    // `REPORT_CHANGE`, unlike `setFormat`.
    if (key !== 'contentHeight') this.draw();
  }

  getAllMeasures() {
    // Copies each entry because the originals belong to the cached list, which other readers
    // share.
    return this.fields.map((field) => ({ ...field }));
  }

  getMeasures() {
    return getActiveMeasures(this.content.slice.measures).map((measure) =>
      describeMetric(measure, this.findField(measure.uniqueName)),
    );
  }

  getRows() {
    return this.describeArea('rows');
  }

  getColumns() {
    return this.describeArea('columns');
  }

  getReportFilters() {
    return this.describeArea('reportFilters');
  }

  private describeArea(area: 'rows' | 'columns' | 'reportFilters'): TableSliceField[] {
    const fields = this.content.slice[area] ?? [];
    return fields.map((field) =>
      structuredClone(describeSliceField(field, this.findField(field.uniqueName))),
    );
  }

  private findField(uniqueName: string) {
    return findByUniqueName(this.fields, uniqueName);
  }

  getMembers(uniqueName: string): PivotMember[] {
    const column = this.data?.getColumn(uniqueName);
    if (!column) return [];
    const { metaFields } = this.dataModel;
    const hierarchyCaption = this.findField(uniqueName)?.caption ?? uniqueName;
    // Whole dates keep their ISO format. The components that list them also format them.
    const isDate = /^date/.test(metaFields[uniqueName]?.type ?? '');
    return listMembers(column, getPivotSettings().compareTexts).map((member) => {
      const name = getMemberName(member);
      const caption = isDate ? name : String(readMember(uniqueName, member, metaFields));
      return { uniqueName: name, caption, hierarchyCaption };
    });
  }

  getFilter(uniqueName: string) {
    // The service may store null for a missing filter.
    return structuredClone(findSliceField(this.content.slice, uniqueName)?.filter) ?? undefined;
  }

  setFilter(uniqueName: string, filter: PivotFieldFilter) {
    this.setFilters([{ uniqueName, filter }]);
  }

  setFilters(filters: readonly { uniqueName: string; filter: PivotFieldFilter }[]) {
    // Applies each filter to the slice that the previous one produced, so that three filters cause
    // one `REPORT_CHANGE` instead of three.
    const slice = filters.reduce((changed, { uniqueName, filter }) => {
      const members = this.data?.getColumn(uniqueName)?.members ?? [];
      const kept = cleanFilter(structuredClone(filter), members.map(getMemberName));
      return filterField(changed, uniqueName, kept);
    }, this.content.slice);
    this.change({ slice });
  }

  getSort(uniqueName: string) {
    return findSliceField(this.content.slice, uniqueName)?.sort ?? 'asc';
  }

  setSort(uniqueName: string, sort: PivotSort) {
    this.change({ slice: sortField(this.content.slice, uniqueName, sort) });
  }

  addCalculatedMeasure(measure: PivotSliceMeasure) {
    this.change({ slice: defineMetric(this.content.slice, structuredClone(measure)) });
  }

  removeCalculatedMeasure(uniqueName: string) {
    const { slice } = this.content;
    const measures = slice.measures?.filter((measure) => measure.uniqueName !== uniqueName);
    this.change({ slice: { ...slice, measures } });
  }

  readFormula(formula: string) {
    return readFormula(formula);
  }

  addCondition(condition: PivotCondition) {
    this.change({ conditions: addCondition(this.content.conditions, condition) });
  }

  getAllConditions() {
    return structuredClone([...this.content.conditions]);
  }

  removeAllConditions() {
    this.change({ conditions: [] });
  }

  /** Sets the format of a metric, even if the metric is currently hidden. */
  setFormat(format: MetricFormat, uniqueName: string) {
    const stored = MetricFormatService.excludeDefaultSettings({ ...format, name: uniqueName });
    const formats = upsertInList(this.dataModel.formats, stored, ({ name }) => name === uniqueName);
    this.dataModel = { ...this.dataModel, formats };
    // The formats are in the data model, so the content has nothing to change. The empty change
    // still redraws the table and emits `REPORT_CHANGE`.
    this.change({});
  }

  /** Replaces the number formats. Metrics find their format by name, so `_measures` isn't needed. */
  setFormats(
    _measures: readonly PivotSliceMeasure[],
    formats: readonly MetricFormat[],
    metaFields: PivotFieldMapping,
  ) {
    this.dataModel = { ...this.dataModel, formats: [...formats], metaFields };
    this.change({});
  }

  getChartData(
    request: ChartDataRequest,
    onFirstData: ReceiveChartData,
    onUpdate: ReceiveChartData = () => {},
  ) {
    // Records the inputs at registration, so that `onUpdate` is first called when something
    // differs from what `onFirstData` received.
    const chart = { request, onUpdate, inputs: this.listChartInputs(request) };
    this.charts = [...this.charts, chart];
    if (this.data) onFirstData(...this.readChartData(request, this.data));
    return () => {
      // Creates a new list instead of altering the old one, so a chart that unsubscribes during
      // `updateCharts` doesn't disturb the running loop.
      this.charts = this.charts.filter((other) => other !== chart);
    };
  }

  /** A chart with its own fields and filters depends on the table's formulas, but not on its layout. */
  private listChartInputs({ slice }: ChartDataRequest) {
    const { rows, columns, measures, reportFilters, sorting } = this.content.slice;
    // Compares formulas by their text, so a newly built list with the same content doesn't count
    // as a change. Expanded groups aren't among the inputs, so opening a group updates no chart.
    const formulas = JSON.stringify(listFormulas(this.content.slice));
    const shown = slice ? [] : [rows, columns, measures, reportFilters, sorting];
    return [this.data, this.dataModel.metaFields, formulas, ...shown];
  }

  private readChartData(request: ChartDataRequest, data: PivotData) {
    const { slice } = this.content;
    const ownSlice = { ...slice, measures: getActiveMeasures(slice.measures) };
    // The request's own slice wins, then the result of `prepareSlice`, then the table's layout
    // with its active metrics. The calculated metrics come from the unfiltered slice.
    return buildChartData(
      { ...request, slice: request.slice ?? request.prepareSlice?.(ownSlice) ?? ownSlice },
      {
        data,
        settings: getPivotSettings(),
        names: createChartNames(this.fields, this.dataModel.metaFields),
        calculatedMetrics: listFormulas(slice),
      },
    );
  }

  private updateCharts() {
    for (const chart of this.charts) {
      const inputs = this.listChartInputs(chart.request);
      if (!this.data || areArraysEqualByValue(inputs, chart.inputs)) continue;
      // Stored before the callback, so a chart whose update throws doesn't receive the same state
      // again in the next round.
      chart.inputs = inputs;
      chart.onUpdate(...this.readChartData(chart.request, this.data));
    }
  }

  on(event: PivotEvent, handler: () => void) {
    this.events.on(event, handler);
  }

  off(event: PivotEvent, handler?: () => void) {
    this.events.off(event, handler);
  }

  readonly subscribe = (onChange: () => void) => this.viewers.add(onChange);

  /**
   * Returns the same object until `draw` discards it. As an arrow function, it can be passed on
   * without losing `this`.
   */
  readonly getDrawing = () => {
    if (!this.data) return undefined;
    this.drawing ??= this.createDrawing(this.data);
    return this.drawing;
  };

  private createDrawing(data: PivotData) {
    const { slice } = this.content;
    const { rows, columns, measures, reportFilters, sorting } = slice;
    const settings = getPivotSettings();
    // `expands` is left out on purpose: the folding is added to the result below, so toggling a
    // group reuses both the calculated table and the rest of the drawing.
    const inputs = [data, settings, rows, columns, measures, reportFilters, sorting];
    this.table = makeOnce(this.table, inputs, () =>
      buildPivotTable(data, slice, settings, readSorting(sorting)),
    );
    const { fields, dataModel } = this;
    const { conditions, options } = this.content;
    const { formats, metaFields } = dataModel;
    const table = this.table.result;
    // Includes the calculated table itself, so a recalculation also renews this part. A change of
    // conditions or formats renews only this part and keeps the calculation.
    const parts = [table, measures, conditions, options, formats, metaFields, fields];
    this.unfolded = makeOnce(this.unfolded, parts, () =>
      createDrawing({ ...this.content, data, table, dataModel, fields }),
    );
    return { ...this.unfolded.result, folding: readFolding(slice.expands) ?? ALL_FOLDED };
  }

  toggleGroup(axis: PivotAxis, place: AxisPlace) {
    const levels = this.getDrawing()?.table[axis];
    if (levels) this.fold(axis, (folding) => toggleGroup(folding, getPath(levels, place)));
  }

  setAllOpen(axis: PivotAxis, isOpen: boolean) {
    this.fold(axis, () => (isOpen ? UNFOLDED : FOLDED));
  }

  /**
   * Changes one axis and keeps the other. Stored folding that is missing counts as all folded. As
   * this goes through `change`, opening a group also emits `REPORT_CHANGE`.
   */
  private fold(axis: PivotAxis, change: (folding: AxisFolding) => AxisFolding) {
    const { slice } = this.content;
    const folding = readFolding(slice.expands) ?? ALL_FOLDED;
    this.change({ slice: { ...slice, expands: { ...folding, [axis]: change(folding[axis]) } } });
  }

  sortBy(axis: PivotAxis, metric: MetricKey, at: AxisPlace, direction?: 'asc' | 'desc') {
    // Rows are sorted by the values in one column and columns by those in one row, so `at` is a
    // place on the opposite axis.
    const levels = this.getDrawing()?.table[axis === 'rows' ? 'columns' : 'rows'];
    if (!levels || this.content.options.isReadOnly) return;
    const { slice } = this.content;
    const { uniqueName, aggregation } = metric;
    // Takes out the axis's previous sorting. With sorting for both axes, a call for `rows` without
    // a direction leaves just `columns`.
    const { [axis]: _, ...others } = readSorting(slice.sorting) ?? {};
    const sort = direction && {
      metric: { uniqueName, aggregation },
      path: getPath(levels, at),
      direction,
    };
    this.change({ slice: { ...slice, sorting: sort ? { ...others, [axis]: sort } : others } });
  }

  /** Changes what a save stores with the table, but doesn't save it. Emits an event. */
  private change(change: Partial<TableContent>) {
    this.content = { ...this.content, ...change };
    this.draw();
    // Handlers run synchronously, before viewers are notified, but `getDrawing` already gives them
    // the new state because `draw` has discarded the old drawing.
    if (this.data) this.events.emit(PIVOT_EVENTS.REPORT_CHANGE);
  }

  /** Notifies listeners once for all changes that happen together. `getDrawing` is up to date before that. */
  private draw() {
    // Must happen even if a notification is already waiting. After `setFilter` and `setSort` in
    // one task, the drawing is discarded twice but viewers are called once.
    this.drawing = undefined;
    if (this.isDrawingAsked) return;
    this.isDrawingAsked = true;
    queueMicrotask(() => {
      // Reset before the listeners run, so that a change made by one of them schedules another
      // round instead of being lost.
      this.isDrawingAsked = false;
      if (this.data) this.events.emit(PIVOT_EVENTS.BEFORE_GRID_DRAW);
      this.viewers.call();
      this.updateCharts();
      // Checks the data again, because a listener called above may have ended the table.
      if (this.data) this.events.emit(PIVOT_EVENTS.AFTER_GRID_DRAW);
    });
  }
}
