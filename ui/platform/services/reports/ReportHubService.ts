import { readRecords } from '../../core/collections/readRecords';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { LimitedCache } from './LimitedCache';

/** A category of the report library with its reports, as the service sends it. */
export interface HubCategoryRecord {
  id: string;
  label: string;
  reports?: { label: string; short_label?: string; show_url: string }[];
}

class ReportHubServiceClass extends DataService {
  private readonly cache = new LimitedCache<{ categories: HubCategoryRecord[] }>();

  loadCategories() {
    return this.cache.loadWithCache('report-library-by-categories', async () => {
      const answer = await this.read<{ categories?: HubCategoryRecord[] }>(
        '/ui/reports/hub/by-category',
        undefined,
        undefined,
        EXPLAINED_IN_PLACE,
      );
      // A response without categories is an error, and doesn't mean that there are no reports.
      if (!answer.categories) throw new Error('The library has not come.');
      return { categories: readRecords(answer.categories).filter(hasLabel).map(readReports) };
    });
  }
}

const hasLabel = ({ label }: { label?: string }) => Boolean(label);

const readReports = ({ reports, ...category }: HubCategoryRecord): HubCategoryRecord => ({
  ...category,
  reports: reports && readRecords(reports).filter((report) => report.show_url && hasLabel(report)),
});

export const ReportHubService = new ReportHubServiceClass();
