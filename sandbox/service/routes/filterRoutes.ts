/*
 * Supplies what a filter's editor needs: the data for a type of condition, the lists of
 * expressions and functions, and the result of a single expression.
 */
import { Router } from 'express';
import { getConditionData } from '../data/conditionData';
import { languageOf } from '../data/languages';
import { getLocalTime } from '../people';
import {
  evaluateExpression,
  expressions,
  functions,
} from '../reports/customColumns/expressionCatalogue';
import type { Service } from '../Service';

/** The data for the conditions of filters, and for the expressions in some conditions. */
export function filterRoutes(service: Service) {
  const router = Router();
  router.get('/ui/advanced-filters/:type', (request, response) => {
    const { company_id } = service.sessions.require(request);
    response.json(getConditionData(request.params.type, company_id, languageOf(request)));
  });
  router.get('/ui/lookup/expressions', (_request, response) => {
    response.json({ items: expressions });
  });
  router.get('/ui/lookup/functions', (_request, response) => {
    response.json({ items: functions });
  });
  router.put('/ui/expressions/execution', (request, response) => {
    // Expressions are evaluated against the current date at the user's place, not the server's.
    // Near midnight the two can differ by a day, and with them the result of an expression
    // relative to today.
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
