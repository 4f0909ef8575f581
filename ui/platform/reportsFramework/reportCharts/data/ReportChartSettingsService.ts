/*
 * Loads, creates, changes and deletes the charts of a report view, and runs a chart to get its
 * rows. Reading takes two steps: the list comes first, then each chart is read by its id and
 * joined with the view's columns, which the charts share through `fieldsCache`. Writing goes the
 * other way: form data and shown charts are reduced to what the service stores. Lists, columns and
 * rows are checked for their shape, so that a wrong answer rejects and doesn't look like an empty
 * report.
 */
import { localize } from '@tovu/i18n';
import { ROW_COUNT_METRIC_ID } from '../../../charts/chartTypeCatalog';
import { readRecords } from '../../../core/collections/readRecords';
import { Complaint } from '../../../core/http/Complaint';
import { isDefined } from '../../../runtime/objects/objectUtils';
import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { LimitedCache } from '../../../services/reports/LimitedCache';
import { getReportPath, getViewPath } from '../../../services/reports/reportAddresses';
import type {
  ReportCustomFilter,
  ReportSelector,
} from '../../../services/reports/reportViewRecords';
import { type FilterMap, getFilterEntry } from '../../model/filters/reportFilterUtils';
import { SYSTEM_DEFAULT_VIEW_ID } from '../../model/reportConstants';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
import { toBeSentSelectors } from '../../model/selectors/selectorsTransform';
import { buildColumnFormats } from '../../model/views/sentSettings';
import { ChartSettingTransformer, type ServerChartField } from '../model/ChartSettingTransformer';
import { getDrawnCategories } from '../model/chartConstants';
import type {
  ChartDataRow,
  ChartFields,
  ChartSettingDto,
  ChartSettingFormData,
  ReportChartSetting,
} from '../model/chartRecords';
import { hideSystemChartsWhenAmountExceedsLimit } from '../model/hideSystemCharts';
import '../model/texts';

type Id = number | string;

/** The view whose charts are requested, and the data that determines its columns. */
export interface ChartsOfView {
  reportId: string;
  /**
   * Without it, the methods use `SYSTEM_DEFAULT_VIEW_ID`.
   */
  settingsId?: Id;
  /**
   * Sent in the given order, but their order makes no difference to the cache.
   */
  fields?: readonly string[];
  columns?: readonly ReportColumn[];
}

/** The inputs that determine a chart's data. If they change, the data may have to be loaded again. */
export interface ChartRunInputs {
  /**
   * If it is missing or empty, the run uses the chart's own `report_id`.
   */
  reportId?: string;
  chartSetting: ReportChartSetting;
  selectors?: readonly ReportSelector[];
  fields?: readonly string[];
  filters?: FilterMap;
  customFilter?: ReportCustomFilter;
  columns?: readonly ReportColumn[];
  parameters?: Readonly<Record<string, unknown>>;
  /**
   * Sent only while `reportToggles.hasRowActions()` is true.
   */
  isRowActionsEnabled?: boolean;
  dashboard?: boolean;
}

/** The charts of a view in their new order, and the charts to delete. */
export interface ChartsUpdate {
  /**
   * The entries hold no position, so the order of this array is what tells the new order.
   */
  settings?: readonly { id: Id; visible?: boolean }[];
  removed?: readonly { id: Id }[];
}

/** A message of the service after an update, such as about charts that it hasn't deleted. */
export interface ChartsMessage {
  severity?: string;
  text: string;
}

/**
 * An answer counts as valid if it has at least one of these keys, even with null as its value.
 */
interface FieldsAnswer {
  category_fields?: ServerChartField[] | null;
  metric_fields?: ServerChartField[] | null;
}

/** By default, a request that creates something resolves with the whole response, not with its body. */
const WRITE = { ...EXPLAINED_IN_PLACE, fullResponse: false } as const;

/** Reads and writes the charts of reports. All charts of a page use the shared instance and its cache. */
export class ReportChartSettingsServiceClass extends DataService {
  /**
   * Holds the transformed columns, made with the `columns` of the caller that loaded them. A later
   * caller whose columns differ only in width or padding gets that same result.
   */
  private readonly fieldsCache = new LimitedCache<ChartFields>();

  /**
   * The default replaces only `undefined`. Null, zero or an empty id reach `demand` and reject.
   */
  async getChartSettings(reportId: string, settingsId: Id = SYSTEM_DEFAULT_VIEW_ID) {
    demand(reportId, 'reportId is required to get chart settings');
    demand(settingsId, 'reportSettingsId is required to get chart settings');
    const charts = await this.read<(ReportChartSetting | null)[]>(
      getChartsPath(reportId, settingsId),
      undefined,
      undefined,
      EXPLAINED_IN_PLACE,
    );
    // An empty array is a view without charts, but another kind of answer is a failure and must
    // not look like one.
    if (!Array.isArray(charts)) throw new Error('the answer of a view’s charts is no list');
    // `readRecords` has to come first, because taking `id` from a null entry would throw. Charts
    // without an id are dropped, since their path can't be made: `[chart, null, {}, chart]` gives
    // two charts.
    return readRecords(charts).filter(({ id }) => isDefined(id));
  }

  async getChartSettingDetailById({
    reportId,
    reportSettingsId,
    chartSettingId,
    ...view
  }: Omit<ChartsOfView, 'settingsId'> & { reportSettingsId: Id; chartSettingId: Id }) {
    demand(reportId, 'reportId is required to get chart setting detail');
    demand(reportSettingsId, 'reportSettingsId is required to get chart setting detail');
    demand(chartSettingId, 'chart setting id is required to get chart setting detail');
    // Both requests start together, and if one fails, the whole call rejects. So a chart never
    // comes back without the columns that its labels are taken from.
    const [setting, chartFields] = await Promise.all([
      this.read<ReportChartSetting>(
        getChartsPath(reportId, reportSettingsId, chartSettingId),
        undefined,
        undefined,
        EXPLAINED_IN_PLACE,
      ),
      this.getChartFields({ ...view, reportId, settingsId: reportSettingsId }),
    ]);
    return ChartSettingTransformer.transformChartSetting({ setting, chartFields });
  }

  /** Creates a chart from the data of the chart form, or from a chart in the service's format. */
  async createReportChartSetting(
    reportId: string,
    settingsId: Id,
    chart: ChartSettingFormData | ChartSettingDto,
  ) {
    demand(reportId, 'reportId is required to create chart setting');
    demand(settingsId, 'reportSettingsId is required to get chart settings');
    demand(chart, 'chartSetting is required to create chart setting');
    const body = isFormData(chart) ? ChartSettingTransformer.toChartSettingDto(chart) : chart;
    const path = getChartsPath(reportId, settingsId);
    const created = await this.post<ReportChartSetting | null>(path, body, undefined, WRITE);
    // Checks the id and not just the record, because later changes of the chart need it for their
    // path.
    demand(created?.id, 'the answer of a new chart is no chart');
    return created;
  }

  /** Takes the form's data or a chart. The response has no labels: `transformChartSetting` adds them. */
  async updateReportChartSetting(
    reportId: string,
    settingsId: Id,
    chart: ChartSettingFormData | ReportChartSetting,
  ) {
    demand(reportId, 'reportId is required to update chart settings');
    demand(settingsId, 'reportSettingsId is required to update chart settings');
    // Covers a missing chart as well as one without an id, which would otherwise be sent to the
    // path of the whole list.
    demand(chart?.id, 'chartSetting is required to update chart setting');
    const body = isFormData(chart)
      ? ChartSettingTransformer.toChartSettingDto(chart)
      : toStoredChart(chart);
    const path = getChartsPath(reportId, settingsId, chart.id);
    return this.put<ReportChartSetting>(path, body, undefined, WRITE);
  }

  async massUpdateReportChartSettings(
    reportId: string,
    settingsId: Id,
    { settings, removed }: ChartsUpdate,
  ) {
    demand(reportId, 'reportId is required to update chart settings');
    demand(settingsId, 'reportSettingsId is required to update chart settings');
    // Entries are cut down to these keys, so that callers can pass whole charts, as
    // `deleteAllCharts` does. A list that isn't given stays `undefined`, which JSON leaves out,
    // while an empty list is sent.
    const messages = await this.put<ChartsMessage[] | null>(
      `${getViewPath(reportId, settingsId)}/chart/collection`,
      {
        settings: settings?.map(({ id, visible }) => ({ id, visible })),
        removed: removed?.map(({ id }) => ({ id })),
      },
      undefined,
      WRITE,
    );
    return messages ?? [];
  }

  /** `url` is the chart's own link for its deletion. */
  async deleteChartSetting(url?: string) {
    demand(url, 'url not found');
    const headers = { 'Content-Type': 'application/json' };
    return this.delete(url, undefined, headers, EXPLAINED_IN_PLACE);
  }

  /** Callers with the same arguments share one request. The width and padding of columns don't matter. */
  async getChartFields({
    reportId,
    settingsId = SYSTEM_DEFAULT_VIEW_ID,
    fields = [],
    columns = [],
    forceReload = false,
  }: ChartsOfView & { forceReload?: boolean }) {
    demand(reportId, 'reportId is required to get chart fields');
    const formats = buildColumnFormats({ columns });
    // Used for the key only, while the request sends the full `formats`. EUR with width 100 and
    // EUR with width 180 give the same key, so making a column wider asks for nothing, but another
    // currency does.
    const looks = formats.map(({ format: { width, padding, ...format }, ...column }) => ({
      ...column,
      format,
    }));
    // Sorts a copy, as the array belongs to the caller. `['Team', 'Pay']` and `['Pay', 'Team']`
    // share a key, whereas the id 7 and the text '7' don't.
    const key = JSON.stringify([reportId, settingsId, [...fields].sort(), looks]);
    // The check of the answer is part of the load, so a wrong answer fails the load and is not
    // stored as columns.
    const load = async () => {
      const path = `${getViewPath(reportId, settingsId)}/chart/fields`;
      const answer = await this.post<FieldsAnswer | null>(
        path,
        { fields, formats },
        undefined,
        WRITE,
      );
      // Without this check, each chart would look as if the report no longer had the chart's columns.
      if (!answer || !('category_fields' in answer || 'metric_fields' in answer)) {
        throw new Error('the answer has no columns for charts');
      }
      return ChartSettingTransformer.transformChartFields({
        categories: answer.category_fields,
        metrics: answer.metric_fields,
        columns,
      });
    };
    return this.fieldsCache.loadWithCache(key, load, forceReload);
  }

  async getChartData({ reportId, ...inputs }: ChartRunInputs) {
    // `||` and not `??`, so that an empty text also falls back to the chart's report.
    const id = reportId || inputs.chartSetting.report_id;
    demand(id, 'reportId is required to get chart data');
    // The request is built before the checks, because they concern the fields that remain. A chart
    // with no category and only the row count has a metric, yet leaves `chart_fields` empty.
    const request = toExecutionRequest(inputs);
    if (!request.chart_fields.length) throw new Error('chart_fields cannot be empty');
    if (request.chart_fields.some(({ name }) => !name)) {
      // A `Complaint` with a localized text, unlike the plain errors around it, because users can
      // solve this themselves by editing the chart.
      throw new Complaint(localize('reports.chartColumnMissing'));
    }
    const path = `${getReportPath(id)}/chart/execution`;
    const rows: unknown = await this.post(path, request, undefined, WRITE);
    // A response without a list may come from a gateway, and not from the service.
    if (!Array.isArray(rows)) throw new Error('the answer of a chart is no list of rows');
    return readRecords<ChartDataRow>(rows);
  }

  async getRecommendedChartsSettings(
    {
      viewSettings,
      existingCharts = null,
      ...view
    }: ChartsOfView & {
      viewSettings: object;
      /** The existing charts, if the page around them stores them, and not the service. */
      existingCharts?: readonly ChartSettingDto[] | null;
    },
    limit = 1,
  ) {
    const charts = await this.post<ReportChartSetting[] | null>(
      `${getReportPath(view.reportId)}/settings/chart/advices?limit=${limit}`,
      { report_settings: viewSettings, chart_settings: existingCharts },
      undefined,
      WRITE,
    );
    // Waits for the advice, so that no columns are requested if that fails.
    const chartFields = await this.getChartFields(view);
    // Cuts the list here too, in case the answer has more charts than `limit`. A null answer gives
    // no charts.
    return (charts ?? [])
      .slice(0, limit)
      .map((setting) => ChartSettingTransformer.transformChartSetting({ setting, chartFields }));
  }

  async deleteAllCharts(reportId: string, settingsId: Id) {
    // The charts are listed first because the update needs their ids. One that is added between
    // the two requests stays.
    const removed = await this.getChartSettings(reportId, settingsId);
    await this.massUpdateReportChartSettings(reportId, settingsId, { removed });
  }

  /** Creates nothing, despite the name: loads the view's other charts, and adds them to the given ones. */
  async createChartSettings({
    chartSettings,
    ...view
  }: ChartsOfView & { chartSettings: readonly ReportChartSetting[] }) {
    // A given chart wins over the stored one with the same id. With 1 and 2 given and 1, 2 and 3
    // stored, only 3 is read in detail, and it goes to the end.
    const known = new Set(chartSettings.map(({ id }) => id));
    const all = await this.getChartSettings(view.reportId, view.settingsId);
    const added = await this.describeCharts(
      all.filter(({ id }) => !known.has(id)),
      view,
    );
    return [...chartSettings, ...added];
  }

  /** All charts of a view. A chart that can't be loaded stays in the list, with a `loadFailure`. */
  async getChartSettingsValidated({
    maxChartsPerReport,
    ...view
  }: ChartsOfView & { maxChartsPerReport?: number }) {
    // If the list itself can't be loaded, the call rejects. Only the failures of single charts
    // become a `loadFailure`.
    const listed = await this.getChartSettings(view.reportId, view.settingsId);
    const chartSettings = await this.describeCharts(listed, view);
    return hideSystemChartsWhenAmountExceedsLimit({ chartSettings, maxChartsPerReport });
  }

  /**
   * Reads the details of the charts at the same time. The result keeps their order, whichever
   * answer comes first, and one failure doesn't affect the others, because each chart catches its
   * own.
   */
  private describeCharts(charts: readonly ReportChartSetting[], view: ChartsOfView) {
    // The view's id gets the name that `getChartSettingDetailById` expects. The default is needed
    // here, since that method has none and rejects without an id.
    const { settingsId: reportSettingsId = SYSTEM_DEFAULT_VIEW_ID, ...columns } = view;
    return Promise.all(
      charts.map(async (chart): Promise<ReportChartSetting> => {
        const request = { ...columns, reportSettingsId, chartSettingId: chart.id };
        try {
          return await this.getChartSettingDetailById(request);
        } catch (loadFailure) {
          // The chart as it was listed takes the place of the detailed one, so its id and title
          // remain available.
          return { ...chart, loadFailure };
        }
      }),
    );
  }
}

export const ReportChartSettingsService = new ReportChartSettingsServiceClass();

/**
 * Throws for each falsy value, so zero and an empty text fail like null and `undefined`. After the
 * call, TypeScript treats the value as present. In the async methods, the error becomes a
 * rejection.
 */
function demand<Value>(value: Value, message: string): asserts value is NonNullable<Value> {
  if (!value) throw new Error(message);
}

/**
 * Without a chart, this is the path of the view's list, which ends in `/chart/settings`; chart 2
 * adds `/2`. The id is encoded so that a slash in it can't add another part to the path.
 */
function getChartsPath(reportId: string, settingsId: Id, chartId?: Id) {
  const path = `${getViewPath(reportId, settingsId)}/chart/settings`;
  return chartId === undefined ? path : `${path}/${encodeURIComponent(chartId)}`;
}

/**
 * The form says `chartType` where the service says `chart_type`. Only the presence of the key
 * counts, whatever its value.
 */
const isFormData = (chart: ChartSettingFormData | ChartSettingDto): chart is ChartSettingFormData =>
  'chartType' in chart;

/** The chart without the fields that only the client has. */
function toStoredChart({
  errorMessage: _,
  sizeOptions: _sizes,
  loadFailure: _failure,
  ...chart
}: ReportChartSetting) {
  // Drops what else a column carries, such as the label that is added when a chart is read.
  const pick = ({ id, operation }: { id: string; operation: string | null }) => ({ id, operation });
  return {
    ...chart,
    chart_type: chart.chart_type.toUpperCase(),
    categories: chart.categories.map(pick),
    metrics: chart.metrics.map(pick),
  };
}

function toExecutionRequest({
  chartSetting,
  selectors = [],
  fields,
  filters = {},
  customFilter,
  columns = [],
  parameters,
  isRowActionsEnabled,
  dashboard = false,
}: ChartRunInputs) {
  // The number of rows is never requested as a field, so a chart that shows nothing else sends
  // only its categories.
  const metrics = chartSetting.metrics.filter(({ id }) => id !== ROW_COUNT_METRIC_ID);
  // Categories come before metrics. Of `Team`, `Day` and `Site`, only the first two are sent.
  const asked = [...getDrawnCategories(chartSetting), ...metrics];
  // Spreading `false` adds nothing, so `show_actions_menu` and `custom_filter` are left out when
  // they don't apply, and not sent as false. The page's selectors pass through
  // `toBeSentSelectors`, the chart's own are added unchanged.
  return {
    chart_fields: asked.map(({ id, operation }) => ({ name: id, operation })),
    selectors: [...toBeSentSelectors(selectors), ...(chartSetting.selectors ?? [])],
    fields,
    filters: Object.values(filters).map(getFilterEntry),
    formats: columns.map(({ name, format }) => ({ field_name: name, format })),
    ...(reportToggles.hasRowActions() && { show_actions_menu: isRowActionsEnabled }),
    chart_type: chartSetting.chart_type,
    ...(customFilter?.enabled && { custom_filter: customFilter }),
    dashboard,
    parameters: { ...parameters },
  };
}
