/*
 * Assembles the service on an HTTP server and returns the router that handles its requests. The
 * desk, the service and the agent's talks are created once and shared by the routes. Requests pass
 * the handlers in the order of their registration, so parsing, logging and compression come before
 * the routes that need them.
 */
import type { Server } from 'node:http';
import express, { Router } from 'express';
import { AgentTalks } from './agents/AgentTalks';
import { compressAnswers } from './compressAnswers';
import { nameForReader } from './data/readersLanguage';
import { Desk } from './desk/Desk';
import { deskRoutes } from './desk/deskRoutes';
import { classicPages } from './pages/classicPages';
import { documentationPages } from './pages/documentationPages';
import { answerError } from './refusals';
import { startSchedules } from './reports/schedules/runSchedules';
import { contentRoutes } from './routes/documentRoutes';
import { downloadRoutes } from './routes/exportRoutes';
import { publicLetterImages } from './routes/letterImageRoutes';
import { restRoutes } from './routes/restRoutes';
import { sandboxRoutes } from './routes/sandboxRoutes';
import { articleRoutes } from './routes/surveyRoutes';
import { Service } from './Service';

/** All that the client talks to: the REST interface, the socket and the classic pages. */
export function createService(server: Server) {
  const desk = new Desk();
  desk.listen(server);
  const service = new Service(server);
  const talks = new AgentTalks((account_id, event) =>
    service.sockets.publish(`/users/${account_id}/ai/events`, event),
  );
  startSchedules(service, server);
  // Talks are stopped first, so that none continues while the data is being replaced.
  const reset = () => {
    talks.stopAll();
    desk.reset();
    service.reset();
  };

  const router = Router();
  router.use(service.faults.strike);
  router.use('/sandbox/desk', deskRoutes(desk));
  router.use('/sandbox', sandboxRoutes(service, reset));
  // The body is parsed before the log records the request. With `strict` off, bare values such as
  // `true` are accepted as JSON too. compressAnswers replaces response.json, so it has to run
  // before restRoutes answers.
  router.use('/ta/rest', express.json({ strict: false }), service.log.record, compressAnswers);
  router.use('/ta', nameForReader);
  router.use('/ta/rest', restRoutes(service, talks));
  router.use('/ta/content', service.log.record, contentRoutes(service));
  router.use('/ta/exports', service.log.record, downloadRoutes(service));
  router.use('/letter-images', publicLetterImages(service));
  router.use(
    ['/ta/:page.home', '/ta/:page.login', '/ta/:page.jsp', '/ta/jspShared', '/ta/in-app'],
    service.log.record,
  );
  router.use(articleRoutes());
  router.use(documentationPages());
  router.use(classicPages(service));
  // Express passes errors on to handlers registered later, so this one must stay last.
  router.use(answerError);
  return router;
}
