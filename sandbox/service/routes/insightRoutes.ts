import { Router } from 'express';
import { employeesOf } from '../people';
import type { Service } from '../Service';

/** What the company's people have in common, for those who plan. */
export function insightRoutes(service: Service) {
  const router = Router();

  /** How many people worked here at the end of each year, and how many had come in it. */
  router.get('/ui/insights/growth', (request, response) => {
    const years = employeesOf(service, service.sessions.require(request))
      .filter(({ isTerminated }) => !isTerminated)
      .map(({ hired_on }) => Number(hired_on.slice(0, 4)));
    const [first, last] = [Math.min(...years), Math.max(...years)];
    response.json({
      years: Array.from({ length: last - first + 1 }, (_, index) => first + index).map((year) => ({
        year,
        people: years.filter((other) => other <= year).length,
        joined: years.filter((other) => other === year).length,
      })),
    });
  });
  return router;
}
