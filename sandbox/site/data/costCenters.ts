import { readList } from './siteService';

export interface CostCenter {
  id: number;
  display_name: string;
}

/** The index of the cost center tree on which hours are booked. */
export const PROJECTS = 2;

interface CostCenterQuery {
  q?: string;
  /** The id of a saved list of cost centers; empty for the whole tree. */
  list?: string;
  page?: number;
  size?: number;
}

export async function findCostCenters(
  index: number,
  { q = '', list, page = 1, size = 25 }: CostCenterQuery,
) {
  const answer = await readList<{ cost_centers: CostCenter[]; _total_count: number }>(
    '/ui/lookup/cost-center/search',
    { cost_centers: [{}], _total_count: 0 },
    { index, q: encodeURIComponent(q), sort: 'display_name', page, size, ...(list && { list }) },
  );
  return { costCenters: answer.cost_centers, total: answer._total_count };
}
