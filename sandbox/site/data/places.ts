import { readList } from './siteService';

/** The companies and employers between which the user can switch. */
export interface Places {
  companies: { id: number; name: string }[];
  eins: { id: number; display_name: string }[];
}

export async function loadPlaces(): Promise<Places> {
  const [{ companies }, { eins }] = await Promise.all([
    readList<Pick<Places, 'companies'>>('/ui/lookup/companies', { companies: [{}] }),
    readList<Pick<Places, 'eins'>>('/ui/lookup/eins', { eins: [{}] }),
  ]);
  return { companies, eins };
}
