import { Router } from 'express';
import { getConditionData } from '../data/conditionData';
import { evaluateExpression, expressions, functions } from '../data/expressionCatalogue';
import { languageOf } from '../data/languages';
import { getLocalTime } from '../people';
import type { Service } from '../Service';

/** What the conditions of filters are made of, and the expressions in some of them. */
export function filterRoutes(service: Service) {
  const router = Router();
  router.get('/ui/advanced-filters/:type', (request, response) => {
    response.json(getConditionData(service, request, request.params.type));
  });
  router.get('/ui/lookup/expressions', (_request, response) => {
    response.json({ items: expressions });
  });
  router.get('/ui/lookup/functions', (_request, response) => {
    response.json({ items: functions });
  });
  router.put('/ui/expressions/execution', (request, response) => {
    response.json(
      evaluateExpression(
        String(request.body.expression),
        getLocalTime(service, request).toPlainDate(),
        languageOf(request),
      ),
    );
  });
  return router;
}
