import type { SummaryCardLink } from '../../../ui/platform/components/hub/articleSlot';
import { readList } from './siteService';

/** A job or an employer, by which employees can be listed. */
interface Named {
  id: number;
  display_name: string;
}

type Article = Pick<SummaryCardLink, 'label' | 'tag' | 'thumbnail' | 'publishedAt'> & {
  id: number;
  ds_alias: string;
};

export interface CompanyMap {
  jobs: Named[];
  employers: Named[];
  articles: Article[];
}

const NAMED = { id: 0, display_name: '' };

/** Loads the links of the company's page: jobs, employers, and articles that a survey recommends. */
export async function loadCompanyMap(): Promise<CompanyMap> {
  const [jobs, employers, articles] = await Promise.all([
    readList<{ items: Named[] }>('/ui/lookup/cost-center/jobs', { items: [NAMED] }, BY_NAME),
    readList<{ eins: Named[] }>('/ui/lookup/eins', { eins: [NAMED] }, BY_NAME),
    // If the articles that the survey recommends can't be loaded, the page shows the rest.
    readList<{ articles: Article[] }>('/ui/gptw-articles', { articles: [{ label: '' }] }).catch(
      () => ({
        articles: [],
      }),
    ),
  ]);
  return { jobs: jobs.items, employers: employers.eins, articles: articles.articles };
}

const BY_NAME = { sort: 'display_name' };
