import { Router } from '../../../core/router/Router';
import { SETTINGS_ID_PLACEHOLDER, SYSTEM_DEFAULT_VIEW_ID } from '../reportConstants';

/** Builds the address of a report's page: with a certain view, with charts, or with initial filters. */
export class ReportUrlBuilder {
  private settingsId: number | string = SETTINGS_ID_PLACEHOLDER;
  private showCharts = false;
  private initialReportColumnFilters?: string;
  private initialReportGlobalFilters?: string;

  constructor(private readonly showUrl?: string | null) {}

  /** Without an id, the report opens in its system view, not in the user's default view. */
  withSettingsId(id?: number | string | null) {
    this.settingsId = id || SYSTEM_DEFAULT_VIEW_ID;
    return this;
  }

  withShowCharts(showCharts: boolean) {
    this.showCharts = showCharts;
    return this;
  }

  withInitialColumnFilters(filters?: string) {
    this.initialReportColumnFilters = filters;
    return this;
  }

  withInitialGlobalFilters(filters?: string) {
    this.initialReportGlobalFilters = filters;
    return this;
  }

  build() {
    const { showUrl, settingsId, showCharts } = this;
    if (!showUrl) return 'home';
    const { initialReportColumnFilters, initialReportGlobalFilters } = this;
    const query = Object.entries({
      settingsId,
      showCharts,
      initialReportColumnFilters,
      initialReportGlobalFilters,
    })
      .filter(([, value]) => String(value ?? '').trim())
      .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`);
    return [showUrl, query.join('&')].join(showUrl.includes('?') ? '&' : '?');
  }

  navigateTo() {
    Router.navigate(this.build());
  }
}
