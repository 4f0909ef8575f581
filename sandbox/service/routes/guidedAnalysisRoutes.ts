/*
 * Offers the questions that fit a report, and passes a chosen question with the client's answers
 * on to be turned into a view.
 */
import { Router } from 'express';
import { answerQuestion, describeQuestions } from '../reports/guidedAnalysis/answerQuestion';
import type { Service } from '../Service';
import { readReport } from './reportRoutes';

const TEMPLATES = '/ui/reports/:key/templates';

/** Questions about a report that are answered with a view of it. */
export function guidedAnalysisRoutes(service: Service) {
  const router = Router();

  router.get(TEMPLATES, (request, response) => {
    const { key, run } = readReport(service, request);
    response.json(describeQuestions(key, run));
  });

  router.put(`${TEMPLATES}/:name/actions/generate-report-view`, (request, response) => {
    // `name` picks the question among those of the report, and the body holds the details for it.
    const { key, report, run } = readReport(service, request);
    response.json(answerQuestion(run, key, report, request.params.name, request.body));
  });
  return router;
}
