import { randomUUID } from 'node:crypto';
import { type NextFunction, type Request, type Response, Router } from 'express';
import { fail, notFound } from '../refusals';
import type { Service } from '../Service';
import { bootstrapRoutes, demoRoutes } from './bootstrapRoutes';
import { deviceRoutes } from './deviceRoutes';
import { employeeRoutes } from './employeeRoutes';
import { insightRoutes } from './insightRoutes';
import { jobRoutes } from './jobRoutes';
import { lookupRoutes } from './lookupRoutes';
import { mobileRoutes } from './mobileRoutes';
import { navigationRoutes } from './navigationRoutes';
import { photoRoutes, publicPhotoRoutes } from './photoRoutes';
import { screenRoutes } from './screenRoutes';
import { settingsRoutes } from './settingsRoutes';
import { surveyRoutes } from './surveyRoutes';
import { timeOffRoutes } from './timeOffRoutes';
import { timeRoutes } from './timeRoutes';
import { todoRoutes } from './todoRoutes';

/** The REST interface, at "/ta/rest". */
export function restRoutes(service: Service) {
  const router = Router();
  router.use((_request, response, next) => {
    response.set({ RequestId: randomUUID(), 'Cache-Control': 'no-store' });
    next();
  });

  router.get('/v1/health', (_request, response) => {
    response.json({ healthy: true });
  });
  // Errors are reported from pages without a session too; the request log keeps them.
  router.post('/ui/stacktrace', (_request, response) => {
    response.json({});
  });
  router.use(publicPhotoRoutes(service));
  router.use(demoRoutes(service));

  router.use(checkSession(service));
  router.use(bootstrapRoutes(service));
  router.use(mobileRoutes(service));
  router.use(navigationRoutes(service));
  router.use(todoRoutes(service));
  router.use(timeRoutes(service));
  router.use(timeOffRoutes(service));
  router.use(settingsRoutes(service));
  router.use(employeeRoutes(service));
  router.use(photoRoutes(service));
  router.use(lookupRoutes(service));
  router.use(jobRoutes(service));
  router.use(insightRoutes(service));
  router.use(deviceRoutes(service));
  router.use(screenRoutes(service));
  router.use(surveyRoutes(service));
  router.use((request) => {
    throw notFound(`${request.method} ${request.path}`);
  });
  return router;
}

/** Lets only signed-in users through, and writes only with the token that the page was given. */
function checkSession({ sessions }: Service) {
  return (request: Request, _response: Response, next: NextFunction) => {
    const { token } = sessions.require(request);
    const isRead = ['GET', 'HEAD'].includes(request.method);
    if (!isRead && request.get('X-XSRF-TOKEN') !== token) {
      throw fail(403, 'INVALID_TOKEN', 'The request carries no valid XSRF token.');
    }
    next();
  };
}
