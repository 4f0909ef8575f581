/*
 * Loads the report library's categories, converts their records to the app's names, and finds or
 * opens them. Instances come from the asynchronous `load`, and the lookups then search that list
 * without asking the service again. Navigation finds a category by id and hands its first report's
 * address to the URL builder.
 */
import { Router } from '../../../core/router/Router';
import {
  type HubCategoryRecord,
  ReportHubService,
} from '../../../services/reports/ReportHubService';
import type { ReportNavigationView } from '../reportRecords';
import { ReportUrlBuilder } from './ReportUrlBuilder';

export interface ReportHubCategory {
  id: string;
  label: string;
  reports?: ReportNavigationView[];
}

/** The categories of the report library, each with its reports. */
export class ReportHubCategories {
  constructor(private readonly categories: readonly ReportHubCategory[]) {}

  static async load() {
    const { categories = [] } = await ReportHubService.loadCategories();
    return new ReportHubCategories(categories.map(readCategory));
  }

  findCategoryById({ categoryId }: { categoryId: string }) {
    return this.categories.find(({ id }) => id === categoryId);
  }

  /** The category of a report's page. */
  findCategoryByShowUrlRef({ ref }: { ref: string }) {
    return this.categories.find(({ reports }) =>
      reports?.some(({ showUrlRef }) => showUrlRef === ref),
    );
  }

  /** Opens the first report of a category. */
  navigateTo({ categoryId, replaceHistory }: { categoryId: string; replaceHistory?: boolean }) {
    // A missing list, as for an unknown id, is reported apart from an empty one. Both leave the
    // page as it is.
    const reports = this.findCategoryById({ categoryId })?.reports;
    if (!reports) {
      console.error('Unable to navigate to non existing category');
      return;
    }
    const [first] = reports;
    if (!first) {
      console.error('Unable to navigate to default report in the empty category');
      return;
    }
    const address = new ReportUrlBuilder(first.showUrl);
    if (replaceHistory) Router.replace({ to: address.build() });
    else address.navigateTo();
  }
}

/**
 * Pages are matched by the address without its query: 'reports/hours?a=1' gives 'reports/hours'.
 * An empty short label falls back to the label, and a report without an address gets null, which
 * matches no page.
 */
const readCategory = ({ reports, ...category }: HubCategoryRecord): ReportHubCategory => ({
  ...category,
  reports: reports?.map(({ label, short_label, show_url }) => ({
    label,
    shortLabel: short_label || label,
    showUrl: show_url,
    showUrlRef: show_url ? show_url.split('?', 1)[0] : null,
  })),
});
