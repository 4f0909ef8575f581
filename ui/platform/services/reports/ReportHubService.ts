import { readRecords } from '../../core/collections/readRecords';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { LimitedCache } from './LimitedCache';

/** Some reports of the library, as the service has them. */
export interface HubCategoryRecord {
  id: string;
  label: string;
  reports?: { label: string; short_label?: string; show_url: string }[];
}

class ReportHubServiceClass extends DataService {
  private readonly cache = new LimitedCache<{ categories: HubCategoryRecord[] }>();

  loadCategories() {
    return this.cache.loadWithCache('report-library-by-categories', async () => {
      const { categories } = await this.read<{ categories?: HubCategoryRecord[] }>(
        '/ui/reports/hub/by-category',
        undefined,
        undefined,
        EXPLAINED_IN_PLACE,
      );
      if (!categories) throw new Error('The service has answered without the library.');
      return {
        categories: readRecords(categories).map(({ reports, ...category }) => ({
          ...category,
          reports: readRecords(reports),
        })),
      };
    });
  }
}

export const ReportHubService = new ReportHubServiceClass();
