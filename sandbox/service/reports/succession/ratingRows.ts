import type { ChartQuestion, ChartRow, ReportRun } from '../engine/reportTypes';
import { getKind } from '../engine/valueKinds';
import { readIds } from '../selectors/people';
import { isAboutDays, listPlans, type Plan, RATED, RATINGS } from './plans';

const HISTORIES = ['EMHLINE', 'MHGLINE'];
const OF_PEOPLE = ['TALENTMATRIX', 'METRICPIE', 'METRICHBAR', 'METRICVBAR'];
/** The points for each rating, out of 100. */
const POINTS = [20, 50, 85];

/** The rows for charts of ratings: one for each employee, or for each succession plan of an employee. */
export function readRatings(
  asked: ChartQuestion,
  listed: readonly Plan[],
  run: ReportRun,
): ChartRow[] | undefined {
  const { chart_type = '', chart_fields = [] } = asked;
  if (![...HISTORIES, ...OF_PEOPLE].includes(chart_type)) return undefined;
  const { SuccessionProfile, ChartAccountList } = run.chosen;
  const profile = SuccessionProfile?.selectedProfile;
  const accounts = readIds(ChartAccountList?.accounts);
  const chosen = listed.filter(
    (plan) =>
      (!profile || plan.profile === profile) &&
      (!accounts.size || accounts.has(String(plan.account_id))),
  );
  const listHistory = () =>
    isAboutDays(asked) ? chosen : chosen.flatMap((plan) => listPlans(run, plan));
  const plans = HISTORIES.includes(chart_type) ? listHistory() : keepNewest(chosen);
  const [first = '', second = ''] = chart_fields.map(({ name }) => name);
  return plans.map((plan) => {
    const { id, account_id, person, created, ratings } = plan;
    const getRank = (name: string) => (ratings[name] ?? 0) + 1;
    const rated = Object.keys(RATED).map((name) => {
      const rating = ratings[name] ?? 0;
      const words = RATINGS[rating]?.[run.language] ?? '';
      return {
        [name]: words,
        [`${name}MetricsValues`]: POINTS[rating] ?? 0,
        [`${name}Metrics`]: words,
      };
    });
    return {
      EmplAccountId: account_id,
      EmplFullName: person,
      SuccessionPlanId: id,
      EmplSuccessionProfile: plan.profile,
      RowCount: 1,
      Created: getKind('date').show(created, run.locale),
      ...Object.assign({}, ...rated),
      // Adds the weight that sorts the ratings from low to high along both axes of the chart.
      ...(chart_type === 'TALENTMATRIX' && {
        HeatMapWeight: getRank(second) * 1000 + getRank(first),
      }),
    };
  });
}

/** Keeps only the latest succession plan of each employee. */
function keepNewest(plans: readonly Plan[]) {
  const newest = new Map<number, Plan>();
  for (const plan of plans) {
    const known = newest.get(plan.account_id);
    if (!known || known.created < plan.created) newest.set(plan.account_id, plan);
  }
  return [...newest.values()];
}
