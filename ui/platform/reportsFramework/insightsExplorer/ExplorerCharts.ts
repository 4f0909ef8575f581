import { ObservableValue } from '../../core/collections/ObservableValue';
import type { ChartChange, PivotChartRecord } from '../../orvantis/contract/chartRecords';
import type { ChartsViewSettings } from '../../orvantis/contract/explorerRecords';
import {
  createExplorerChart,
  deleteExplorerCharts,
  getExplorerCharts,
  updateExplorerChart,
  updateExplorerChartsView,
} from '../../orvantis/contract/InsightExplorerApi';
import { readCharts } from '../../orvantis/contract/readCharts';

type Charts = readonly PivotChartRecord[];

/**
 * The pivot explorer's charts for a view of a report. A change is visible at once, and is sent when all
 * earlier changes have been stored. If the service refuses a change, the chart is restored.
 */
export class ExplorerCharts {
  readonly shown = new ObservableValue<Charts>([]);
  private stored: Charts = [];
  /** Changes of the pivot explorer's charts that aren't stored yet, oldest first. */
  private changes: readonly ChartChange[] = [];
  private lastRequest: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly reportKey: string,
    private readonly settingsId: number,
  ) {}

  setStored(charts: Charts) {
    this.stored = charts;
    this.shown.next(this.changes.reduce(applyChange, charts));
  }

  /** Rejects with the reason if the service refuses one of the changes. */
  async update(changes: readonly ChartChange[], isReloaded = true) {
    this.changes = [...this.changes, ...changes];
    this.setStored(this.stored);
    await this.request(async () => {
      const answers = await Promise.allSettled(changes.map((change) => this.send(change)));
      this.changes = this.changes.filter((change) => !changes.includes(change));
      this.setStored(this.stored);
      const refused = answers.find((answer) => answer.status === 'rejected');
      if (refused) throw refused.reason;
    });
    // The changes are stored already, so they count as successful even if the charts can't be reloaded.
    if (isReloaded) await this.reload().catch(console.error);
  }

  private async send(change: ChartChange) {
    const chart = this.stored.find(({ id }) => id === change.id);
    if (!chart) throw new Error(`The chart ${change.id} is gone.`);
    await updateExplorerChart(this.reportKey, this.settingsId, { ...chart, ...change });
    this.stored = applyChange(this.stored, change);
  }

  /** Adds a chart behind the others. Resolves with the id of the new chart. */
  create(chart: PivotChartRecord) {
    return this.request(async () => {
      const orderIndex = Math.max(0, ...this.stored.map((other) => other.orderIndex ?? 0)) + 1;
      const record = { ...chart, orderIndex };
      const id = await createExplorerChart(this.reportKey, this.settingsId, record);
      this.setStored([...this.stored, { ...record, id }]);
      return id;
    });
  }

  /** Adds a chart, and hides the chart `id`, which stays in the view. Resolves with the new chart's id. */
  async createInPlaceOf(id: number, chart: PivotChartRecord) {
    await this.update([{ id, visible: false }], false);
    try {
      return await this.create(chart);
    } catch (failure) {
      await this.update([{ id, visible: true }], false).catch(console.error);
      throw failure;
    }
  }

  /** Stores the order of the view's charts, and which of them are visible. */
  arrange(chartsViewSettings: ChartsViewSettings['chartsViewSettings']) {
    return this.request(async () => {
      await updateExplorerChartsView(this.reportKey, this.settingsId, { chartsViewSettings });
      const arranged = this.stored.map((chart) => ({
        ...chart,
        ...chartsViewSettings.find(({ id }) => id === chart.id),
      }));
      this.setStored(arranged.sort((a, b) => (a.orderIndex ?? 0) - (b.orderIndex ?? 0)));
    });
  }

  remove(ids: readonly number[]) {
    return this.request(async () => {
      await deleteExplorerCharts(this.reportKey, this.settingsId, ids);
      this.setStored(this.stored.filter(({ id }) => id === undefined || !ids.includes(id)));
    });
  }

  /** Loads the stored charts. Changes that aren't stored yet stay visible. */
  reload() {
    return this.request(async () => {
      this.setStored(readCharts(await getExplorerCharts(this.reportKey, this.settingsId)));
      return this.shown.value;
    });
  }

  private request<Answer>(send: () => Promise<Answer>) {
    const answer = this.lastRequest.then(send);
    this.lastRequest = answer.catch(() => {});
    return answer;
  }
}

const applyChange = (charts: Charts, change: ChartChange): Charts =>
  charts.map((chart) => (chart.id === change.id ? { ...chart, ...change } : chart));
