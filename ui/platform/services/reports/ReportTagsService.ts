import { isObject } from '../../runtime/objects/objectUtils';
import { DataService } from '../DataService';
import { LimitedCache } from './LimitedCache';

/** A placeholder that the user can insert into a text. The service replaces it with a value. */
export interface ReportTag {
  label: string;
  metadata: string;
}

export class ReportTagsServiceClass extends DataService {
  private readonly cache = new LimitedCache<ReportTag[]>();

  loadWithCache() {
    return this.cache.loadWithCache('report_tags', async () => {
      const tags = await this.read<unknown>('/ui/reports/tags');
      return Array.isArray(tags) ? tags.filter(isTag) : [];
    });
  }
}

const isTag = (tag: unknown): tag is ReportTag =>
  isObject(tag) && typeof tag.label === 'string' && typeof tag.metadata === 'string';

export const ReportTagsService = new ReportTagsServiceClass();
