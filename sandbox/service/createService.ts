import type { Server } from 'node:http';
import express, { Router } from 'express';
import { compressAnswers } from './compressAnswers';
import { deskRoutes } from './desk/deskRoutes';
import { classicPages } from './pages/classicPages';
import { documentationPages } from './pages/documentationPages';
import { answerError } from './refusals';
import { contentRoutes } from './routes/documentRoutes';
import { downloadRoutes } from './routes/exportRoutes';
import { publicLetterImages } from './routes/letterImageRoutes';
import { restRoutes } from './routes/restRoutes';
import { sandboxRoutes } from './routes/sandboxRoutes';
import { articleRoutes } from './routes/surveyRoutes';
import { Service } from './Service';

/** All that the client talks to: the REST interface, the socket and the classic pages. */
export function createService(server: Server) {
  const service = new Service(server);
  const router = Router();
  router.use(service.faults.strike);
  router.use('/sandbox/desk', deskRoutes(service));
  router.use('/sandbox', sandboxRoutes(service));
  router.use('/ta/rest', express.json({ strict: false }), service.log.record, compressAnswers);
  router.use('/ta/rest', restRoutes(service));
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
  router.use(answerError);
  return router;
}
