import { read } from './siteService';

export interface CostCenter {
  id: number;
  display_name: string;
}

export async function findCostCenters(index: number, { q = '', page = 1, size = 25 }) {
  const answer = await read<{ cost_centers: CostCenter[]; _total_count: number }>(
    '/ui/lookup/cost-center/search',
    { cost_centers: [{}], _total_count: 0 },
    { index, q: encodeURIComponent(q), sort: 'display_name', page, size },
  );
  return { costCenters: answer.cost_centers, total: answer._total_count };
}
