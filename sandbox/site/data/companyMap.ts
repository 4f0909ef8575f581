import type { SummaryCardLink } from '../../../ui/platform/components/hub/articleSlot';
import { readList } from './siteService';

/** Something by which the company's people can be listed. */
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

/** What the company consists of, and what the survey recommends to read about it. */
export async function loadCompanyMap(): Promise<CompanyMap> {
  const [jobs, employers, articles] = await Promise.all([
    readList<{ items: Named[] }>('/ui/lookup/cost-center/jobs', { items: [NAMED] }, BY_NAME),
    readList<{ eins: Named[] }>('/ui/lookup/eins', { eins: [NAMED] }, BY_NAME),
    // The settings don't depend on the survey.
    readList<{ articles: Article[] }>('/ui/gptw-articles', { articles: [{ label: '' }] }).catch(
      () => ({
        articles: [],
      }),
    ),
  ]);
  return { jobs: jobs.items, employers: employers.eins, articles: articles.articles };
}

const BY_NAME = { sort: 'display_name' };
