import { Router } from 'express';
import { employeesOf } from '../people';
import { getLeavingYear } from '../reports/turnover/turnoverReport';
import type { Service } from '../Service';

/** Figures about all employees, for planning. */
export function insightRoutes(service: Service) {
  const router = Router();

  /** How many people worked here at the end of each year, and how many joined and left during it. */
  router.get('/ui/insights/growth', (request, response) => {
    const people = employeesOf(service, service.sessions.require(request)).map((person) => ({
      from: Number(person.hired_on.slice(0, 4)),
      to: getLeavingYear(person) ?? Number.POSITIVE_INFINITY,
    }));
    const years = people.map(({ from }) => from);
    const [first, last] = [Math.min(...years), Math.max(...years)];
    response.json({
      years: Array.from({ length: last - first + 1 }, (_, index) => first + index).map((year) => ({
        year,
        people: people.filter(({ from, to }) => from <= year && to > year).length,
        joined: years.filter((other) => other === year).length,
        left: people.filter(({ to }) => to === year).length,
      })),
    });
  });

  /** The regions of a country with their states, for comparing the company with others there. */
  router.get(
    '/ui/analytics/benchmarks/external/v2/demographics/geographical',
    (request, response) => {
      const regions = REGIONS[String(request.query.country).trim().toUpperCase()] ?? {};
      response.json({
        Regions: Object.entries(regions).map(([region, states]) => ({
          ...toPlace(region),
          states: states.map(toPlace),
        })),
      });
    },
  );
  return router;
}

const toPlace = (value: string) => ({ value, label: value, default: false, isDefault: false });

/** States that belong to no region are filed under "ALL". */
const REGIONS: Record<string, Record<string, string[]> | undefined> = {
  'UNITED STATES': {
    ALL: ['PUERTO RICO'],
    NORTHEAST: ['MAINE', 'NEW JERSEY'],
    WEST: ['OREGON', 'WASHINGTON'],
  },
  AUSTRALIA: { ALL: ['NEW SOUTH WALES', 'VICTORIA', 'TASMANIA'] },
  CANADA: { ATLANTIC: ['NOVA SCOTIA'], PRAIRIES: ['ALBERTA', 'MANITOBA'] },
  'CÔTE D’IVOIRE & CO': { LAGUNES: ['ABIDJAN'] },
};
